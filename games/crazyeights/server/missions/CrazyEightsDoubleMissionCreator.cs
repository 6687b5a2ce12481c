using core;

namespace crazyeights;

/// <summary>Makes missions with two objectives.</summary>
public class CrazyEightsDoubleMissionCreator(
    MissionObjectiveProcessorPool pool, string gameType, IReadOnlyList<CrazyEightsMissionCreator> singles) : MissionCreator(pool, gameType)
{
    private static readonly ObjectiveKind[] kinds =
    [
        ObjectiveKind.Win, ObjectiveKind.CollectPoints, ObjectiveKind.AttackCards, ObjectiveKind.ChangeColor,
        ObjectiveKind.ColorCards, ObjectiveKind.Skip,
    ];

    /// <summary>Each kind with all that follow it, but not wins with points, which come together.</summary>
    private static readonly (ObjectiveKind first, ObjectiveKind second)[] pairs =
    [
        .. from first in kinds
           from second in kinds.SkipWhile(kind => kind != first).Skip(first == ObjectiveKind.Win ? 2 : 1)
           select (first, second),
    ];

    public override int numPlayers(float difficulty) => singles[0].numPlayers(difficulty);

    public override LocalMission createMission(float difficulty, long validUntil)
    {
        (ObjectiveKind first, ObjectiveKind second) = pairs[Random.Shared.Next(pairs.Length)];
        return mission(difficulty, validUntil, objective(first), objective(second));

        MissionObjective objective(ObjectiveKind kind) => singles.First(single => single.kind == kind).createObjective(difficulty);
    }
}
