/*
 * Builds missions with one objective from a row of numbers. Each creator is bound to one Row,
 * which fixes the type of the objective, the range of its target and whether it needs a suit or
 * solo play. createObjective fills in the type, a target drawn for the difficulty and, where the
 * row asks for it, a random suit. A key in ROWS is not always the type of the objective that comes
 * out: both keys for exact tricks lead to TEAM_COLLECT_POINTS.
 */
using core;

namespace spades;

/// <summary>Makes missions with one objective.</summary>
public class SpadesMissionCreator(MissionObjectiveProcessorPool pool, SpadesMissionCreator.Row row) : MissionCreator(pool)
{
    /// <summary>
    /// Exclusive upper limit: a difficulty of 1.0 is accepted, 1.1 is not.
    /// SpadesDoubleMissionCreator depends on it too.
    /// </summary>
    internal const float TOO_DIFFICULT = 1.1f;

    /// <summary>By the number that missions are drawn by. Exact tricks are for quests only: a day has points for the team instead.</summary>
    public static readonly Dictionary<int, Row> ROWS = new()
    {
        [SpadesObjectives.WIN_HANDS] = new(SpadesObjectives.WIN_HANDS, 3, 15),
        [SpadesObjectives.AVOID_WINNING_HANDS] = new(SpadesObjectives.AVOID_WINNING_HANDS, 3, 25),
        [SpadesObjectives.COLLECT_POINTS] = new(SpadesObjectives.COLLECT_POINTS, 20, 170, isSolo: true),
        [SpadesObjectives.TAKE_SUIT] = new(SpadesObjectives.TAKE_SUIT, 3, 17, hasSuit: true),
        [SpadesObjectives.BREAK_THE_SPADES] = new(SpadesObjectives.BREAK_THE_SPADES, 1, 3),
        [SpadesObjectives.WIN_EXACT_HANDS] = new(SpadesObjectives.TEAM_COLLECT_POINTS, 20, 250),
        [SpadesObjectives.WIN_ROUND] = new(SpadesObjectives.WIN_ROUND, 1, 4, isSolo: true),
        [SpadesObjectives.TEAM_WIN_HANDS] = new(SpadesObjectives.TEAM_WIN_HANDS, 5, 20),
        [SpadesObjectives.TEAM_COLLECT_POINTS] = new(SpadesObjectives.TEAM_COLLECT_POINTS, 20, 250),
        [SpadesObjectives.TEAM_WIN_EXACT_HANDS] = new(SpadesObjectives.TEAM_COLLECT_POINTS, 20, 250),
        [SpadesObjectives.TEAM_TAKE_SUIT] = new(SpadesObjectives.TEAM_TAKE_SUIT, 5, 25, hasSuit: true),
        [SpadesObjectives.TEAM_BREAK_THE_SPADES] = new(SpadesObjectives.TEAM_BREAK_THE_SPADES, 1, 3),
        [SpadesObjectives.TEAM_AVOID_WIN_HANDS] = new(SpadesObjectives.TEAM_AVOID_WIN_HANDS, 4, 20),
        [SpadesObjectives.TEAM_WIN_ROUND] = new(SpadesObjectives.TEAM_WIN_ROUND, 1, 4),
    };

    public override bool supportsDifficulty(float difficulty) => difficulty < TOO_DIFFICULT;
    /// <summary>
    /// Solo are only COLLECT_POINTS and WIN_ROUND, which score a seat for itself.
    /// </summary>
    public override string additionalInfo() => row.isSolo ? SpadesModelConfig.SOLO : "";

    public override LocalMission createMission(float difficulty, long validUntil) =>
        createSingleMission(SpadesModelConfig.TYPE, SpadesModelConfig.SEATS, difficulty, validUntil);

    public override MissionObjective createObjective(float difficulty)
    {
        string[] suits = SpadesModelUtil.SUITS;
        // An objective with a suit has to be a MissionColorObjective: TricksProcessor reads the
        // suit from that class and counts no cards for a plain objective.
        MissionObjective objective = row.hasSuit
            ? new MissionColorObjective { color = suits[Random.Shared.Next(suits.Length)] }
            : new MissionObjective();
        (objective.objectiveType, objective.targetPoints) = (row.type, generateRandomNumber(difficulty, row.least, row.most));
        return objective;
    }

    /// <summary>An objective, how much of it the easiest and the hardest mission want, and whether everybody plays alone.</summary>
    public record Row(int type, int least, int most, bool isSolo = false, bool hasSuit = false);
}
