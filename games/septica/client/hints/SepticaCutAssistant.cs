namespace client;

/// <summary>Tells what cuts, the first time that the player can do so.</summary>
public class SepticaCutAssistant(AssistantServices services, HintPanel panel, TableHand hand, SepticaTurn turn)
    : WorldSpaceAssistant("septica_cut", services, panel, hand)
{
    protected override long waitBeforeDisplay() => 1000;

    protected override bool available() => !used && turn.cuttingCard != null && services.userJourney.isAtTable;

    protected override long display() => dropOwnCard(turn.cuttingCard, Loc.t("rules.cut")) ? 6000 : 0;
}
