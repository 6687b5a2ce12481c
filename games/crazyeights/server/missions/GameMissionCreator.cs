using core;
using crazy2vs2;

namespace crazyeights;

/// <summary>Makes daily missions of one game; the harder ones have larger tables.</summary>
public abstract class GameMissionCreator(MissionObjectiveProcessorPool pool, string gameType) : MissionCreator(pool)
{
    private const int LEAST_SEATS = 2;
    private const int MOST_SEATS = 4;

    protected string gameType { get; } = gameType;

    protected int numPlayers(float difficulty) => gameType == Crazy2vs2ModelConfig.TYPE
        ? generateTeamNumPlayers(difficulty)
        : generateRandomNumber(difficulty, LEAST_SEATS, MOST_SEATS);
}
