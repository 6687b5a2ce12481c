/*
 * Turns the score of a finished deal into mission points; other moves bring none. For each seat
 * process reads what SpadesModelResult holds and lets pointsFor translate it, so the deal must be
 * scored before the FinishGameMove gets here. Points objectives bring the amount itself, round
 * objectives 1 for a win.
 */
using core;

namespace spades;

/// <summary>Counts what a finished deal brought.</summary>
public class RoundProcessor(int objectiveType) : SpadesObjectiveProcessor(objectiveType)
{
    public static readonly int[] TYPES =
    [
        SpadesObjectives.COLLECT_POINTS, SpadesObjectives.WIN_ROUND, SpadesObjectives.TEAM_COLLECT_POINTS, SpadesObjectives.TEAM_WIN_ROUND,
    ];

    public override MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move)
    {
        if (move is FinishGameMove)
        {
            for (int seat = 0; seat < SEATS; seat++)
            {
                notifyPointsToUserOnPlace(objective, serverGameModel, seat, pointsFor(seat, objective, resultOf(serverGameModel)));
            }
        }
        return new MissionProcessingResult();
    }

    private static int pointsFor(int seat, MissionObjective objective, SpadesModelResult result)
    {
        // Round points leave out the penalty for bags, while isLastGameWinner compares points that
        // include it. A deal that ends at -40 counts as 0 and takes no progress away.
        int[] points = result.currentRound.roundPoints;
        int ofTeam = points[result.findTeam(seat)];
        return objective.objectiveType switch
        {
            SpadesObjectives.COLLECT_POINTS => Math.Max(0, points[seat]),
            SpadesObjectives.TEAM_COLLECT_POINTS => Math.Max(0, ofTeam),
            SpadesObjectives.WIN_ROUND => result.isLastGameWinner(seat) ? 1 : 0,
            SpadesObjectives.TEAM_WIN_ROUND => ofTeam > points[result.findTeam(SpadesGameUtil.getNextPlayerOnTurn(seat))] ? 1 : 0,
            _ => 0,
        };
    }
}
