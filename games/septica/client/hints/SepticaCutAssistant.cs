namespace client;

/// <summary>Tells what cuts, the first time that the player can do so.</summary>
public class SepticaCutAssistant(AssistantServices services, HintPanel panel, TableHand hand, SepticaTurn turn)
    : WorldSpaceAssistant("septica_cut", services, panel, hand)
{
    private const float ABOVE = 330;

    protected override long waitBeforeDisplay() => 1000;

    protected override bool available() => !used && turn.cuttingCard != null && services.userJourney.isAtTable;

    protected override long display()
    {
        if (turn.cuttingCard is not { } cutting || activeGame.guiModel is not { } shown
            || shown.playerCards(activeGame.seatOnPlace).findCardByHash(cutting) is not { } card)
        {
            return 0;
        }
        hand.dropCard(card.root);
        describe(shown.table, ABOVE, Loc.t("rules.cut"));
        return 6000;
    }
}
