/*
 * Teaches the first drop: it asks CrazyEightsTurn for the best card, finds that card in the shown
 * hand and lets the helper hand drag it.
 */
using engine;

namespace client;

/// <summary>Drags the card that a strong player would play, until the player has played one himself.</summary>
public class CrazyEightsDropCardAssistant(AssistantServices services, HintPanel panel, TableHand hand, CrazyEightsTurn turn)
    : WorldSpaceAssistant(NAME, services, panel, hand)
{
    private const string NAME = "crazy_eights_drop_card";
    private const float ABOVE = 500;

    protected override long waitBeforeDisplay() => 2000;

    /// <summary>
    /// No check of the turn is needed, as hasValidDrop is true only on the player's own turn.
    /// </summary>
    protected override bool available() =>
        !used && !services.userActions.hasUserTakenAction(NAME) && turn.hasValidDrop && services.userJourney.isAtTable;

    protected override long display()
    {
        // No best card, or one that isn't among the shown cards, ends the hint with 0 before
        // anything moves.
        if (turn.bestCard() is not { } best || activeGame.guiModel?.playerCards(activeGame.seatOnPlace).findCardByHash(best) is not { } card)
        {
            return 0;
        }
        hand.dropCard(card.root);
        describe(card.root, ABOVE, Loc.t("assistant.throw_card"));
        return 4000;
    }
}
