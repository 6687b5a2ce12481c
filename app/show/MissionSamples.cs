using client;
using core;

namespace app;

/// <summary>Missions as they stand when a menu or panel shows them.</summary>
public static class MissionSamples
{
    private const int MISSION = 5;
    private const string ICONS = "menu/missions/icons/";
    private const string DAILY = "daily_mission_3";
    private const string QUEST = "pirate3";

    public static FinishedMission dailyWon => new(status(DAILY, (5, 5, "throw_R_cards"), (2, 2, "skip")), isWon: true, MISSION + 1, coins: 10);

    public static FinishedMission levelWon =>
        new(status(QUEST, (5, 5, "throw_R_cards"), (82, 75, "collect_points"), (2, 2, "skip")), isWon: true, MISSION + 1, coins: 50);

    /// <summary>With all its coins taken before, as the last level of its road.</summary>
    public static FinishedMission levelWonAgain => levelWon with { nextMissionId = -1, coins = 0 };

    public static FinishedMission levelLost => new(open(), isWon: false, -1, coins: 0);

    /// <summary>Brings the table in focus a mission.</summary>
    public static void play()
    {
        ShownClient.get<ActiveGame>().clientModel!.missionId = MISSION;
        ShownClient.get<ClientLocalMissionPool>().addMissionStatus(open());
    }

    private static LocalMissionStatus open() => status(QUEST, (3, 5, "throw_R_cards"), (40, 75, "collect_points"), (2, 2, "skip"));

    private static LocalMissionStatus status(string questId, params (int points, int target, string icon)[] objectives)
    {
        var mission = new LocalMission
        {
            generalInfo = new() { missionId = MISSION, questId = questId }, gameInfo = new() { gameType = ShownClient.get<ClientGame>().quickGames[0].gameType },
            missionConstraints = new() { maxMatchAttempts = questId == DAILY ? 0 : 3, matchAttempts = 2 },
            objectives = [.. objectives.Select(objective => new MissionObjective { points = objective.points, targetPoints = objective.target })],
        };
        var status = new LocalMissionStatus(mission, secondTry: false) { stars = 2 };
        status.objectives.AddRange(mission.objectives.Select((objective, number) => new LocalObjectiveStatus(objective, secondTry: false)
        {
            title = Loc.t("mission.name.105", objective.targetPoints), iconResource = ICONS + objectives[number].icon,
        }));
        return status;
    }
}
