/*
 * Offers missions of two objectives, drawn from a fixed table of pairs. The table is built once by
 * the static pairs method. createDoubleMission passes it on together with the creators of single
 * missions, which are found by number.
 */
using core;

namespace spades;

/// <summary>Makes missions with two objectives.</summary>
public class SpadesDoubleMissionCreator(MissionObjectiveProcessorPool pool) : MissionCreator(pool)
{
    /// <summary>Numbers by which single missions are drawn, that go well together.</summary>
    public static readonly (int first, int second)[] OBJECTIVE_PAIRS =
    [
        .. pairs(655, 653, 661, 658, 657, 651, 659, 650, 660, 662, 663),
        .. pairs(654, 653, 661, 658, 657, 651, 659, 662, 663),
        .. pairs(653, 657, 658, 651, 659, 650, 660, 652, 663),
        .. pairs(652, 657, 658, 651, 659, 663),
        .. pairs(657, 651, 659, 650, 660, 661, 662, 663),
        .. pairs(658, 651, 659, 650, 660, 663),
        .. pairs(650, 651, 659, 661, 662, 663),
        .. pairs(660, 651, 659, 663),
        .. pairs(661, 662),
    ];

    public override bool isDouble() => true;
    /// <summary>
    /// The same exclusive limit as for single missions, so both kinds stop at the same difficulty.
    /// </summary>
    public override bool supportsDifficulty(float difficulty) => difficulty < SpadesMissionCreator.TOO_DIFFICULT;

    public override LocalMission createDoubleMission(
        float difficulty, long validUntil, IReadOnlyDictionary<int, MissionCreator> singleCreators) => doubleMissionWithObjectives(
        validUntil, difficulty, SpadesModelConfig.SEATS, SpadesModelConfig.TYPE, OBJECTIVE_PAIRS, singleCreators);

    /// <summary>
    /// Keeps the order and adds no reversed pair: pairs(652, 657, 658) gives (652, 657) and (652,
    /// 658).
    /// </summary>
    private static IEnumerable<(int, int)> pairs(int first, params int[] seconds) => seconds.Select(second => (first, second));
}
