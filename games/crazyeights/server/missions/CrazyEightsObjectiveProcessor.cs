/*
 * Converts moves into points for the one kind of objective in its row. A played card is scored at
 * once for the whole team of the player; wins and collected points are scored per seat when the
 * game finishes. Each kind counts in just one of the two pointsFor methods and gives 0 in the
 * other, so nothing is counted twice.
 */
using core;

namespace crazyeights;

/// <summary>Counts for an objective what the person at the table does, and his partners.</summary>
public class CrazyEightsObjectiveProcessor(CrazyEightsObjective row) : MissionObjectiveProcessor
{
    public override int type() => row.type;

    public override MissionProcessingResult process(MissionObjective objective, CardServerGameModel serverGameModel, Move move)
    {
        switch (move)
        {
            case CrazyEightsDropCardMove drop:
                notifyPointsForAllTeam(objective, serverGameModel, drop.place, pointsFor(drop, objective));
                break;
            case FinishGameMove:
                for (int seat = 0; seat < serverGameModel.numPlayers(); seat++)
                {
                    notifyPointsToUserOnPlace(objective, serverGameModel, seat, pointsFor(seat, serverGameModel.status().result));
                }
                break;
        }
        return new MissionProcessingResult();
    }

    /// <summary>
    /// False when the move carries no CrazyEightsStatus to compare.
    /// </summary>
    public static bool changesColor(CrazyEightsDropCardMove drop) =>
        drop.status is CrazyEightsStatus status && status.prevColor != status.currentColor;

    /// <summary>
    /// AttackCards counts cards really drawn, so draws of 2 and 4 give 6, and the shield number is
    /// left out. ChangeColorLessThan counts like ChangeColor; the limit is not checked here.
    /// </summary>
    private int pointsFor(CrazyEightsDropCardMove drop, MissionObjective objective) => row.kind switch
    {
        ObjectiveKind.ColorCards when objective is MissionColorObjective colored =>
            one(CrazyEightsCard.hasColor(drop.card, colored.color)),
        ObjectiveKind.ChangeColor or ObjectiveKind.ChangeColorLessThan => one(changesColor(drop)),
        ObjectiveKind.ChangeDirection => one(CrazyEightsCard.isReverse(drop.card)),
        ObjectiveKind.Skip => one(isOpponentSkipped(drop)),
        ObjectiveKind.WildCards => one(CrazyEightsCard.isWildCard(drop.card) || CrazyEightsCard.isCardSuperWild(drop.card)),
        ObjectiveKind.AttackCards => drop.draws.Sum(draw => draw.cards.Count),
        _ => 0,
    };

    /// <summary>
    /// A negative result counts as 0, so a lost game takes no points away.
    /// </summary>
    private int pointsFor(int seat, CardModelResult result) => row.kind switch
    {
        ObjectiveKind.Win => one(result.findLastGameTeamWinner() == result.findTeam(seat)),
        ObjectiveKind.CollectPoints or ObjectiveKind.CollectLessThanPoints =>
            Math.Max(0, result.teamLastGamePoints(result.findTeam(seat))),
        _ => 0,
    };

    private static int one(bool counts) => counts ? 1 : 0;

    private static bool isOpponentSkipped(CrazyEightsDropCardMove drop)
    {
        CardStatus status = drop.status!;
        // The seat two steps on, with numPlayers added to keep the remainder from going negative:
        // with four seats, place 1 and direction -1 this is (1 - 2 + 4) % 4 = 3. With two seats it
        // is the player himself.
        int afterNext = (drop.place + 2 * status.direction + status.numPlayers) % status.numPlayers;
        // The turn alone is not proof of a skip, so the card must also be one that skips or
        // stacks. The status has to be set on the move by now.
        return status.playerOnTurn == afterNext
            && (CrazyEightsCard.isSkip(drop.card) || CrazyEightsCard.isStackingCard(drop.card));
    }
}
