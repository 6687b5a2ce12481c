/*
 * Builds missions for the one objective that its row describes. The base class gets the table size
 * from numPlayers, while createObjective fills in type and target from the row.
 */
using core;
using crazy2vs2;

namespace crazyeights;

/// <summary>Makes missions with one objective; the harder ones have larger tables.</summary>
public class CrazyEightsMissionCreator(MissionObjectiveProcessorPool pool, string gameType, CrazyEightsObjective row) : MissionCreator(pool)
{
    private const int LEAST_SEATS = 2;
    private const int MOST_SEATS = 4;

    /// <summary>
    /// The limit itself is already too hard: a row with 0.8 is refused at 0.8.
    /// </summary>
    public override bool supportsDifficulty(float difficulty) => difficulty < row.tooDifficult;

    public override LocalMission createMission(float difficulty, long validUntil) =>
        createSingleMission(gameType, numPlayers(gameType, difficulty), difficulty, validUntil);

    /// <summary>
    /// Static because CrazyEightsDoubleMissionCreator needs the same table sizes; team games have
    /// their own rule.
    /// </summary>
    public static int numPlayers(string gameType, float difficulty) => gameType == Crazy2vs2ModelConfig.TYPE
        ? generateTeamNumPlayers(difficulty)
        : generateRandomNumber(difficulty, LEAST_SEATS, MOST_SEATS);

    public override MissionObjective createObjective(float difficulty)
    {
        // ColorCards needs the subclass, since the processor and MissionMoves read the wanted
        // colour from it.
        MissionObjective objective = row.kind == ObjectiveKind.ColorCards
            ? new MissionColorObjective { color = ComputerMoves.oneOf(CrazyEightsCard.STRING_COLORS) }
            : new MissionObjective();
        (objective.objectiveType, objective.targetPoints) = (row.type, generateRandomNumber(difficulty, row.least, row.most));
        return objective;
    }
}
