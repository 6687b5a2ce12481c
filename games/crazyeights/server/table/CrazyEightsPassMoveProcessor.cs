/*
 * Ends a turn through game.pass, which accepts it only after a draw; unlike a draw it is counted.
 */
using core;

namespace crazyeights;

public class CrazyEightsPassMoveProcessor(CardServerGame table) : CrazyEightsMoveProcessor<CrazyEightsPassMove>(table)
{
    protected override void process(CrazyEightsPassMove move, int senderId)
    {
        if (checkSenderOfTheMove(move, senderId))
        {
            processDefaultMove(move, game.pass(move), senderId, isMoveCounted: true);
        }
    }
}
