using core;

namespace client;

/// <summary>Turns what the server counts for a mission into what the player sees.</summary>
public class LocalMissionCalculators(IEnumerable<LocalObjectiveCalculator> objectiveCalculators, ActiveGame activeGame, GameConfigs games)
{
    /// <summary>Breaks ties between two numbers of stars upwards.</summary>
    private const float UPWARDS = 0.01f;

    private readonly Dictionary<int, LocalObjectiveCalculator> objectiveCalculators =
        objectiveCalculators.ToDictionary(calculator => calculator.objectiveType);

    public LocalMissionStatus processResult(LocalMission mission, bool secondTry)
    {
        var status = new LocalMissionStatus(mission, secondTry, games.typeOf(mission.gameInfo.gameType));
        foreach (MissionObjective objective in mission.objectives)
        {
            status.objectives.Add(objectiveCalculators.TryGetValue(objective.objectiveType, out LocalObjectiveCalculator? calculator)
                ? calculator.processObjective(status, objective, secondTry)
                : throw new KeyNotFoundException($"nobody shows objectives of type {objective.objectiveType}"));
        }
        status.stars = stars(status.objectives);
        status.failed = status.objectives.Exists(objective => objective.failed) || isTimeOver(status);
        return status;
    }

    /// <summary>Only the clock of its table knows; that of the last try tells nothing about the next one.</summary>
    private bool isTimeOver(LocalMissionStatus status) =>
        status.mission.missionConstraints is var limits && limits.hasTimeLimit() && !status.completed
        && activeGame.missionId == status.missionId && activeGame is { clientModel.userHasLeft: false, guiModel: { } table }
        && table.timer.totalElapsed() > limits.timeLimitWithExtension() * 1000L;

    /// <summary>The mean; none at all while an objective is open.</summary>
    private static int stars(List<LocalObjectiveStatus> objectives) =>
        objectives.Count == 0 || objectives.Exists(objective => !objective.completed || objective.stars == 0)
            ? 0
            : (int)MathF.Round(objectives.Sum(objective => objective.stars + UPWARDS) / objectives.Count);
}
