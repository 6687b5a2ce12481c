/*
 * Tracks the colour changes of the running game in the objective's match points and turns them
 * into a mission point when the game ends on the exact target. Start and finish both clear the
 * count, so no changes carry over into the next game.
 */
using core;

namespace crazyeights;

/// <summary>Gives a point for each game in which the colour was changed exactly as often as asked.</summary>
public class ChangeColorExactCEObjectiveProcessor(CrazyEightsObjective row) : MissionObjectiveProcessor
{
    public override int type() => row.type;

    public override MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move)
    {
        if (objective is not MissionMatchPointsObjective exact)
        {
            return new MissionProcessingResult();
        }
        if (move is CrazyEightsDropCardMove drop && CrazyEightsObjectiveProcessor.changesColor(drop))
        {
            setMatchPointsToUserOnPlace(exact, serverGameModel, drop.place, exact.matchPoints + 1);
        }
        else if (move is StartGameMove or FinishGameMove)
        {
            // Worked out before the loop, which resets the match points it depends on.
            int gained = move is FinishGameMove && exact.matchPoints == exact.targetMatchPoints ? 1 : 0;
            for (int seat = 0; seat < serverGameModel.numPlayers(); seat++)
            {
                notifyPointsToUserOnPlace(exact, serverGameModel, seat, gained);
                setMatchPointsToUserOnPlace(exact, serverGameModel, seat, 0);
            }
        }
        // One change too many can't be undone, so the game need not go on: with a target of 3, a
        // count of 4 ends it.
        return new MissionProcessingResult { finishGame = exact.matchPoints > exact.targetMatchPoints };
    }
}
