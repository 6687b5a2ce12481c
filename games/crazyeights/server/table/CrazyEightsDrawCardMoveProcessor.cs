/*
 * Draws through game.drawCard with helpWithDraws as the shuffler; the mission is updated only for
 * an accepted move, which isn't counted.
 */
using core;

namespace crazyeights;

public class CrazyEightsDrawCardMoveProcessor(CardServerGame table) : CrazyEightsMoveProcessor<CrazyEightsDrawCardMove>(table)
{
    protected override void process(CrazyEightsDrawCardMove move, int senderId)
    {
        if (checkSenderOfTheMove(move, senderId)
            && processDefaultMove(move, game.drawCard(move, helpWithDraws), senderId, isMoveCounted: false))
        {
            processMission(move);
        }
    }
}
