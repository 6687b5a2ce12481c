/*
 * Runs the card exchange of CardHelp on the dealt hands before they are shown.
 */
using core;

namespace spades;

public class SpadesDealCardsMoveProcessor(CardServerGame table) : DealCardsMoveProcessor(table)
{
    protected override void beforeShowing(DealCardsMove move) => new CardHelp(table).shuffleAfterDeal();
}
