/*
 * Offers missions that combine two different objectives of one game. The pairs are built once per
 * creator from the list of kinds and the game's own rows, then handed to the base class with the
 * table size that CrazyEightsMissionCreator works out.
 */
using core;

namespace crazyeights;

/// <summary>Makes missions with two objectives.</summary>
/// <param name="objectives">All of this game.</param>
public class CrazyEightsDoubleMissionCreator(MissionObjectiveProcessorPool pool, string gameType, CrazyEightsObjective[] objectives)
    : MissionCreator(pool)
{
    /// <summary>
    /// The order matters: Win must stay directly before CollectPoints, because pairs skips two
    /// entries after Win to keep them apart. The six kinds give 4 + 4 + 3 + 2 + 1 = 14 pairs.
    /// </summary>
    private static readonly ObjectiveKind[] kinds =
    [
        ObjectiveKind.Win, ObjectiveKind.CollectPoints, ObjectiveKind.AttackCards, ObjectiveKind.ChangeColor,
        ObjectiveKind.ColorCards, ObjectiveKind.Skip,
    ];

    /// <summary>Each kind with all that follow it, but not wins with points, which come together.</summary>
    private readonly (int first, int second)[] pairs =
    [
        .. from first in kinds
           from second in kinds.SkipWhile(kind => kind != first).Skip(first == ObjectiveKind.Win ? 2 : 1)
           select (typeOf(objectives, first), typeOf(objectives, second)),
    ];

    public override bool isDouble() => true;
    public override bool supportsDifficulty(float difficulty) => true;

    public override LocalMission createDoubleMission(
        float difficulty, long validUntil, IReadOnlyDictionary<int, MissionCreator> singleCreators) => doubleMissionWithObjectives(
        validUntil, difficulty, CrazyEightsMissionCreator.numPlayers(gameType, difficulty), gameType, pairs, singleCreators);

    /// <summary>
    /// Every kind listed above needs a row in objectives, or building the pairs fails on null.
    /// </summary>
    private static int typeOf(CrazyEightsObjective[] objectives, ObjectiveKind kind) =>
        Array.Find(objectives, objective => objective.kind == kind)!.type;
}
