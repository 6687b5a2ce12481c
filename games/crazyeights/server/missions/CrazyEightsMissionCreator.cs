using core;
using crazy2vs2;

namespace crazyeights;

/// <summary>Makes missions with one objective; the harder ones have larger tables.</summary>
public class CrazyEightsMissionCreator(MissionObjectiveProcessorPool pool, string gameType, CrazyEightsObjective row)
    : SingleMissionCreator(pool, gameType)
{
    private const int LEAST_SEATS = 2;
    private const int MOST_SEATS = 4;
    private const int LEAST_OF_A_TEAM = 2;
    private const int MOST_OF_A_TEAM = 3;

    public ObjectiveKind kind => row.kind;
    public override int objectiveType => row.type;

    public override bool supportsDifficulty(float difficulty) => difficulty < row.tooDifficult;

    public override int numPlayers(float difficulty) => gameType == Crazy2vs2ModelConfig.TYPE
        ? 2 * generateRandomNumber(difficulty, LEAST_OF_A_TEAM, MOST_OF_A_TEAM)
        : generateRandomNumber(difficulty, LEAST_SEATS, MOST_SEATS);

    public override MissionObjective createObjective(float difficulty)
    {
        MissionObjective objective = row.kind == ObjectiveKind.ColorCards
            ? new MissionColorObjective { color = ComputerMoves.oneOf(CrazyEightsCard.STRING_COLORS) }
            : new MissionObjective();
        (objective.objectiveType, objective.targetPoints) = (row.type, generateRandomNumber(difficulty, row.least, row.most));
        return objective;
    }
}
