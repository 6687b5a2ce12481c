/*
 * Lets the table hand tap the picture of a randomly chosen other player and puts a text beside it.
 * When it is due and how long it waits come from whoever creates it, so one class serves several
 * hints.
 */
using engine;

namespace client;

/// <summary>Touches the picture of another player, behind which there is more to do.</summary>
public class PlayerPictureAssistant(
    string name, string text, long wait, Func<bool> isDue, AssistantServices services, HintPanel panel, TableHand hand)
    : WorldSpaceAssistant(name, services, panel, hand)
{
    private const float ABOVE = 170;

    /// <summary>
    /// Empty while the player has no seat or there is no table, which also keeps available() false.
    /// </summary>
    private IEnumerable<GuiPlayerInfo> others => activeGame is { seatOnPlace: >= 0 and var own, guiModel: { } table }
        ? table.playerInfos.Where(plate => plate.place != own && plate.isTouchable)
        : [];

    protected override long waitBeforeDisplay() => wait;

    protected override bool available() => !used && isDue() && others.Any() && services.userJourney.isAtTable;

    protected override long display()
    {
        // Needs at least one picture to choose from; process() has asked available() just before
        // it starts the hint.
        GuiPlayerInfo[] touchable = [.. others];
        SceneObject picture = touchable[Random.Shared.Next(touchable.Length)].playerImage;
        hand.click(picture);
        describe(picture, ABOVE, Loc.t(text));
        return 2700;
    }
}
