/*
 * Points a hand at the first card that can be taken and describes it. The target is searched anew
 * on each read, so available() and display() both look at the table as it is at that moment.
 */
namespace client;

/// <summary>Shows which card can be tapped, until the player has taken one himself.</summary>
public class ZorvaneDropCardAssistant(AssistantServices services, HintPanel panel, TableHand hand)
    : WorldSpaceAssistant(NAME, services, panel, hand)
{
    private const string NAME = "zorvane_drop_card";
    private const float ABOVE = 500;

    private GuiCard? target => activeGame is { clientModel: ZorvaneClientModel table, guiModel: { } shown } && table.validCards() is [var first, ..]
        ? shown.bottomCards().findCardByHash(first)
        : null;

    protected override long waitBeforeDisplay() => 2000;

    protected override bool available() => !used && !services.userActions.hasUserTakenAction(NAME)
        && activeGame.clientModel?.status?.waitingForMove() == true && target is { droppable: true } && services.userJourney.isAtTable;

    protected override long display()
    {
        // The card may have gone since available() found it; then nothing is pointed at and the
        // display time is 0.
        if (target is not { } card)
        {
            return 0;
        }
        hand.click(card.root);
        describe(card.root, ABOVE, Loc.t("assistant.zorvane.take_card"));
        return 4000;
    }
}
