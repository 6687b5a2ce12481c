/*
 * Lets CardHelp exchange cards of the dealt hands through the beforeShowing hook.
 */
using core;

namespace crazyeights;

public class CrazyEightsDealCardsMoveProcessor(CardServerGame table) : DealCardsMoveProcessor(table)
{
    protected override void beforeShowing(DealCardsMove move) => new CardHelp(table).shuffleAfterDeal();
}
