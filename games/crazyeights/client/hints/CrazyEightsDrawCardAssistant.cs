/*
 * Points the player to the draw button when it is his turn and nothing in his hand can be played.
 * Newcomers get a text and a tapping hand, others a slight pulse.
 */
using engine;

namespace client;

/// <summary>No card fits: shows where to draw one. Who knows the button only sees it pulse.</summary>
public class CrazyEightsDrawCardAssistant(AssistantServices services, HintPanel panel, CrazyEightsTurn turn)
    : MenuButtonAssistant(NAME, services, panel)
{
    private const string NAME = "crazy_eights_draw_card";
    private const int PAUSE_MS = 4000;

    private SceneObject? button => findButton(activeGame.gameType + "_in_game", "draw_card_button");
    private bool isKnown => used || services.userActions.hasUserTakenAction(NAME);

    protected override long waitBeforeDisplay() => 1500;

    /// <summary>
    /// The turn must be checked as well: hasValidDrop is also false when the player is not on turn.
    /// display relies on the button found here.
    /// </summary>
    protected override bool available() =>
        turn.isOwn && button != null && !turn.hasValidDrop && !isShownWithin(PAUSE_MS) && services.userJourney.isAtTable;

    protected override long display()
    {
        if (isKnown)
        {
            IconButtonAssistant.pulse(button!, 1.1f);
            return 2000;
        }
        panel.setDescription(middleOf(button!) + units(120, 220), Loc.t("assistant.draw_card"));
        panel.tapButton(middleOf(button!));
        return 4000;
    }
}
