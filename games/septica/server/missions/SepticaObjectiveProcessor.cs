/*
 * Reports progress of one objective kind to the seats. Tricks are counted as soon as a move names
 * a taker; the other kinds wait for FinishGameMove and are worked out from the points of the ended
 * game, once from the view of each seat.
 */
using core;

namespace septica;

/// <summary>Counts for an objective the tricks and games of the person at the table.</summary>
public class SepticaObjectiveProcessor(SepticaObjective row) : MissionObjectiveProcessor
{
    public override int type() => row.type;

    public override MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move)
    {
        if (row.kind == ObjectiveKind.TakeHands && move is SepticaMove { moveCardsToTakenBox: >= 0 and var taker })
        {
            notifyPointsToUserOnPlace(objective, serverGameModel, taker, 1);
        }
        else if (move is FinishGameMove)
        {
            int[] points = serverGameModel.status().result.lastGamePoints;
            for (int seat = 0; seat < SepticaStatus.SEATS; seat++)
            {
                notifyPointsToUserOnPlace(objective, serverGameModel, seat, pointsFor(points[seat], points[1 - seat], objective));
            }
        }
        return new MissionProcessingResult();
    }

    /// <summary>
    /// After 5 to 3, the seat with 5 gets 5 for WinPoints, 1 for WinGames and 3 for
    /// AvoidWinningPoints. TakeHands falls to 0 here, as its tricks were counted during play.
    /// </summary>
    private int pointsFor(int own, int other, MissionObjective objective) => row.kind switch
    {
        ObjectiveKind.WinPoints => own,
        ObjectiveKind.WinGames => own > other ? 1 : 0,
        ObjectiveKind.PlayDraw => own == other ? 1 : 0,
        ObjectiveKind.AvoidWinningPoints => other,
        ObjectiveKind.WinExactPoints => own == objective.targetPoints ? 1 : 0,
        _ => 0,
    };
}
