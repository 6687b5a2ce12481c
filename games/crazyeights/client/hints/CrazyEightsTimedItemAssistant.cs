/*
 * Makes a booster's button pulse when its entry in ALL says that the moment suits it. Each
 * instance serves one entry and reads the state of the turn from CrazyEightsTurn.
 */
using engine;

namespace client;

/// <summary>Lets a booster pulse at the moment it is made for.</summary>
public class CrazyEightsTimedItemAssistant(CrazyEightsTimedItemAssistant.Help help, AssistantServices services, CrazyEightsTurn turn)
    : IconButtonAssistant(help.name, services)
{
    private const int PAUSE_MS = 120000;

    /// <summary>
    /// Draw two, for example: an opponent with one card is enough, one with three counts only if
    /// the player has no valid drop.
    /// </summary>
    public static readonly Help[] ALL =
    [
        new("crazy_eights_spy", "spy_button", turn => turn.canChangeColor && turn.opponentsHaveFewCards(4)),
        new("crazy_eights_super_wild_color", "super_wild_color_button", turn => !turn.hasValidDrop),
        new("crazy_eights_super_wild_draw_two", "super_wild_two_button",
            turn => turn.opponentsHaveFewCards(1) || (turn.opponentsHaveFewCards(3) && !turn.hasValidDrop)),
    ];

    public record Help(string name, string button, Func<CrazyEightsTurn, bool> isNeeded);

    private SceneObject? button => MenuButtonAssistant.findButton(activeGame.gameType + "_in_game", help.button);

    protected override long waitBeforeDisplay() => 2000;

    /// <summary>
    /// isOwn must come before isNeeded: off turn hasValidDrop is false, which alone would satisfy
    /// the rule for the colour booster.
    /// </summary>
    protected override bool available() => !isShownWithin(PAUSE_MS) && turn.isOwn && help.isNeeded(turn)
        && MenuButtonAssistant.canBePressed(button) && services.userJourney.isAtTable;

    protected override long display()
    {
        highlight(button!);
        return 3000;
    }
}
