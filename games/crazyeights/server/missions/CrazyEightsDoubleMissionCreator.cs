using core;

namespace crazyeights;

/// <summary>Makes missions with two objectives.</summary>
public class CrazyEightsDoubleMissionCreator(MissionObjectiveProcessorPool pool, string gameType, CrazyEightsObjective[] rows)
    : GameMissionCreator(pool, gameType)
{
    private static readonly ObjectiveKind[] kinds =
    [
        ObjectiveKind.Win, ObjectiveKind.CollectPoints, ObjectiveKind.AttackCards, ObjectiveKind.ChangeColor,
        ObjectiveKind.ColorCards, ObjectiveKind.Skip,
    ];

    /// <summary>Each kind with all that follow it, but not wins with points, which come together.</summary>
    private readonly List<(int first, int second)> pairs =
    [
        .. from first in kinds
           from second in kinds.SkipWhile(kind => kind != first).Skip(first == ObjectiveKind.Win ? 2 : 1)
           select (typeOf(rows, first), typeOf(rows, second)),
    ];

    public override bool isDouble() => true;

    public override bool supportsDifficulty(float difficulty) => true;

    public override LocalMission createDoubleMission(
        float difficulty, long validUntil, IReadOnlyDictionary<int, MissionCreator> singleCreators) =>
        doubleMissionWithObjectives(validUntil, difficulty, numPlayers(difficulty), gameType, pairs, singleCreators);

    private static int typeOf(CrazyEightsObjective[] rows, ObjectiveKind kind) => Array.Find(rows, row => row.kind == kind)!.type;
}
