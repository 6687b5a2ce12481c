/*
 * Compares the tricks of the running deal with a target, for a seat alone or together with its
 * partner. The counts come from the SpadesModelResult of the table. After a move each seat gets
 * its current count as match points, and FinishGameMove turns an exact hit into a mission point.
 */
using core;

namespace spades;

/// <summary>Gives a point for each deal in which exactly as many tricks were taken as asked.</summary>
public class ExactTricksProcessor(int objectiveType) : SpadesObjectiveProcessor(objectiveType)
{
    public static readonly int[] TYPES = [SpadesObjectives.WIN_EXACT_HANDS, SpadesObjectives.TEAM_WIN_EXACT_HANDS];

    public override MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move)
    {
        if (objective is not MissionMatchPointsObjective exact)
        {
            return new MissionProcessingResult();
        }
        for (int seat = 0; seat < SEATS; seat++)
        {
            int takes = takesOf(seat, objective, resultOf(serverGameModel));
            if (move is FinishGameMove && takes == exact.targetMatchPoints)
            {
                notifyPointsToUserOnPlace(exact, serverGameModel, seat, 1);
            }
            // The count goes back to 0 at both ends of a deal, so tricks are not carried into the
            // next.
            setMatchPointsToUserOnPlace(exact, serverGameModel, seat, move is StartGameMove or FinishGameMove ? 0 : takes);
        }
        // Reaching the target is not enough to stop, as a further trick can still spoil it: with a
        // target of 3 only 4 ends the deal.
        return new MissionProcessingResult { finishGame = exact.matchPoints > exact.targetMatchPoints };
    }

    private static int takesOf(int seat, MissionObjective objective, SpadesModelResult result) => result.getCurrentTakes(seat)
        + (objective.objectiveType == SpadesObjectives.TEAM_WIN_EXACT_HANDS ? result.getCurrentTakes(partnerOf(seat)) : 0);
}
