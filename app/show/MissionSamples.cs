/*
 * Builds sample states of one mission, won, lost or in play, from the first quest in the loaded
 * configuration. All three start in status, which fills a LocalMission, sets the points of its
 * objectives and has LocalMissionCalculators work out the result. A win or loss then goes to the
 * registered MissionWatcher services, while play puts the status into the pool, which needs a
 * table in focus.
 */
using client;
using core;

namespace app;

/// <summary>A level of the edition's first quest as the menus over a table show it.</summary>
public static class MissionSamples
{
    private const int MISSION = 1;

    public static void win(bool isDaily = false, int coins = 50, int next = MISSION + 1) =>
        tell(new FinishedMission(status(isDaily, isWon: true), isWon: true, next, coins));

    public static void lose() => tell(new FinishedMission(status(isDaily: false, isWon: false), isWon: false, -1, coins: 0));

    /// <summary>The table in focus plays it.</summary>
    public static void play()
    {
        // The status added next carries the same id, so that the table and the pool speak of one
        // mission.
        ShownClient.get<ActiveGame>().clientModel!.missionId = MISSION;
        ShownClient.get<ClientLocalMissionPool>().addMissionStatus(status(isDaily: false, isWon: false));
    }

    /// <summary>Those of the level that asks for most.</summary>
    public static List<MissionObjective> objectives(int most) =>
        [.. ShownClient.get<ServerComponent>().questManager().questConfig?.quests[0].missions.MaxBy(each => each.objectives.Count)?.objectives.Take(most) ?? []];

    private static void tell(FinishedMission result)
    {
        foreach (MissionWatcher menu in ShownClient.getAll<MissionWatcher>())
        {
            menu.missionFinished(result);
        }
    }

    private static LocalMissionStatus status(bool isDaily, bool isWon)
    {
        var mission = new LocalMission
        {
            generalInfo = new() { missionId = MISSION, questId = isDaily ? LocalMission.DAILY_PREFIX + 3 : "level3" },
            gameInfo = new() { gameType = ShownClient.get<GameConfigs>().mainGame },
            missionConstraints = isDaily ? new() : new() { maxMatchAttempts = 3, matchAttempts = 2 },
            objectives = objectives(isDaily ? 2 : 3),
        };
        foreach (MissionObjective objective in mission.objectives)
        {
            // A less-than objective stays at 0 either way; of the others, a target of 10 gives 10
            // points when won and 5 otherwise.
            objective.points = objective is MissionLessThanObjective ? 0 : isWon ? objective.targetPoints : objective.targetPoints / 2;
        }
        return ShownClient.get<LocalMissionCalculators>().processResult(mission, secondTry: false);
    }
}
