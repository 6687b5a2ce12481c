using System.Text.RegularExpressions;
using client;
using core;

namespace app;

/// <summary>
/// A road in any state: on "road_pirate_5_4" five levels are won, and it is seen from the stand of the fourth. "day_0" to "day_6"
/// are the roads from Sunday to Saturday; "_start" opens the panel of the next level.
/// </summary>
public static partial class ShownRoad
{
    /// <summary>False when the name is none of a road.</summary>
    public static bool show(string name, GameConfigs games, KeyValueStore store)
    {
        Match match = namePattern().Match(name);
        if (!match.Success)
        {
            return false;
        }
        ShownClient.start(games, store);
        string road = match.Groups["road"].Value;
        if (!road.StartsWith("day_", StringComparison.Ordinal) && ShownClient.get<ServerComponent>().questManager().questConfig?.findQuestByName(road) == null)
        {
            return false;
        }
        open(road, int.Parse(match.Groups["won"].Value));
        ShownClient.get<QuestController>().positionToLevel(int.Parse(match.Groups["at"].Value) - 1);
        if (match.Groups["panel"].Success)
        {
            openPanel();
        }
        ShownClient.settle(longest: 1);
        return true;
    }

    /// <summary>The name of the edition's last quest.</summary>
    public static string last => ShownClient.get<ServerComponent>().questManager().questConfig!.quests[^1].name;

    /// <param name="road">The name of a quest, or "day_0" to "day_6".</param>
    /// <param name="won">So many levels; the next one is open.</param>
    public static void open(string road, int won)
    {
        bool isDaily = road.StartsWith("day_", StringComparison.Ordinal);
        string id = isDaily ? QuestController.dailyRoad((DayOfWeek)(road[^1] - '0')) : road;
        var activeGame = ShownClient.get<ActiveGame>();
        (activeGame.activeSection, var controller) = (isDaily ? "daily_missions" : "quest", ShownClient.get<QuestController>());
        ShownClient.get<MenuManager>().activate(GameMovesProcedureMessage.openMenu("quest_road", id));
        ShownClient.settle(() => controller.activeQuest?.id == id);
        List<LocalMission> levels = isDaily ? missionsOfDay() : ShownClient.get<ServerComponent>().questManager().questConfig!.findQuestByName(road)!.missions;
        for (int number = 0; number < levels.Count; number++)
        {
            levels[number].generalInfo.missionId = number + 1;
            win(levels[number], number < won ? number : null);
        }
        ShownClient.get<ClientLocalMissions>().process(new FindLocalMissionsMsg { missions = levels }, 0);
        ShownClient.settle(() => ShownClient.get<ClientLocalMissionPool>().findMissionStatus(levels.Count) != null);
    }

    /// <summary>In the list the first one is done, the second one begun; an only one is begun.</summary>
    public static void tellQuests()
    {
        QuestConfig quests = ShownClient.get<ServerComponent>().questManager().questConfig!;
        ShownClient.get<ClientLocalMissions>().process(new QuestsSummaryMsg
        {
            summary = [.. quests.quests.Select((quest, number) => new QuestSummary
            {
                questName = quest.name, totalLevels = quest.missions.Count, isDependencyPassed = number < 3,
                passedLevels = number switch { 0 when quests.quests.Count > 1 => quest.missions.Count, < 2 => 7, _ => 0 },
            })],
        }, 0);
    }

    public static void openPanel()
    {
        var pool = ShownClient.get<ClientLocalMissionPool>();
        int next = 1;
        while (pool.findMissionStatus(next + 1) is { isLocked: false })
        {
            next++;
        }
        ShownClient.get<QuestRoadMenu>().activateStartMissionMenu(pool.findMission(next)!, pool.findMissionStatus(next)!);
    }

    /// <summary>Some took the player longer than others.</summary>
    private static void win(LocalMission level, int? number)
    {
        foreach (MissionObjective objective in level.objectives)
        {
            objective.points = number == null || objective is MissionLessThanObjective ? 0 : objective.targetPoints;
        }
        MissionConstraints used = level.missionConstraints;
        (used.matchAttempts, used.moveAttempts) = (1 + number % 3 ?? 0, 3 + number % 3 * 9 ?? 0);
    }

    private static List<LocalMission> missionsOfDay()
    {
        var games = ShownClient.get<GameConfigs>();
        var factory = new MissionsFactory(ShownClient.get<core.Timer>());
        LocalServerInitializer.initialize(games.rules, new SerializersPool(), factory);
        return factory.createMissions(games.gameTypes(games.mainGame));
    }

    [GeneratedRegex("^road_(?<road>day_[0-6]|[a-z_]+)_(?<won>[0-9]+)_(?<at>[0-9]+)(_(?<panel>start))?$")]
    private static partial Regex namePattern();
}
