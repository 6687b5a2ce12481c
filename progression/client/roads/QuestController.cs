using System.Globalization;
using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>
/// The road that is open: loads it, asks the local server for its levels and shows how far the player is with each. It stays
/// while the player is at a table or in other menus. Main thread only.
/// </summary>
public class QuestController(
    QuestCameraController questCameraController, RoadView roadView, ClientSender sender, ServerComponent localServer, ActiveGame activeGame,
    GameConfigs games, Timer timer)
    : MissionWatcher, OrientationChangeListener
{
    private const int DAILY_MISSIONS = 8;
    private const string DAILY_ROAD = "daily_missions_";

    /// <summary>Beside everything else in the world.</summary>
    private static readonly Vector3 PLACE = new(-1000, 0, 0);

    /// <summary>Of quests and races.</summary>
    public static readonly Color DEFAULT_COLOR = new(0.63671875f, 0.7578125f, 0.99609375f);

    /// <summary>From Sunday to Saturday.</summary>
    private static readonly Color[] DAYS =
    [
        new(0.4609375f, 0.25f, 0.3125f), new(0, 0.265625f, 0.73828125f), new(0.68359375f, 0.2578125f, 0.17578125f), DEFAULT_COLOR,
        new(0.328125f, 0.07421875f, 0.4375f), new(0.19921875f, 0.109375f, 0.54296875f), new(0.046875f, 0.07421875f, 0.1328125f),
    ];

    private readonly Dictionary<string, ClientQuest> quests = DAYS
        .Select((color, day) => new ClientQuest(DAILY_ROAD + day, "mission/day_" + day, LocalMission.DAILY_PREFIX, DAILY_MISSIONS, color))
        .ToDictionary(road => road.id);

    /// <summary>The number of each level by its mission.</summary>
    private readonly Dictionary<int, int> positions = [];
    private readonly Dictionary<int, LocalMissionStatus> missionStatuses = [];

    private Road? road;
    private Action? callbackAfterProcessStatus;
    private Action? callbackLoadFinished;
    private QuestConfig? shownConfig;

    /// <summary>Other quests may be downloaded while the road is there.</summary>
    private QuestConfig? openedWith;
    private bool updateNeeded;
    private bool isActive;
    private int pointReached;

    public ClientQuest? activeQuest { get; private set; }

    /// <summary>Local milliseconds at which the levels end; 0 until they are there.</summary>
    public long validUntil { get; private set; }

    /// <summary>The largest entry fee so far; 0 when the road is done.</summary>
    public int coinsRequiredForLastLevel { get; private set; }

    /// <summary>False while something lies over the road: levels still change, but the camera stays.</summary>
    public bool canMove { get; set; } = true;

    /// <summary>Nothing of the road is still being made.</summary>
    public bool isShown => road?.isShown == true;

    /// <summary>A quest that was played last time may be gone.</summary>
    public bool isThere(string questName) => quests.ContainsKey(questName) || questNamed(questName) != null;

    public static string dailyRoad(DayOfWeek day) => DAILY_ROAD + (int)day;

    /// <param name="callbackAfterProcessStatus">Whenever a later level than before has opened.</param>
    /// <param name="loadFinished">The road and its levels are there.</param>
    public void openQuest(string questName, Action callbackAfterProcessStatus, Action loadFinished)
    {
        (this.callbackAfterProcessStatus, callbackLoadFinished) = (callbackAfterProcessStatus, loadFinished);
        isActive = true;
        // other quests may have been downloaded
        updateNeeded |= shownConfig != localServer.questManager().questConfig;
        shownConfig = localServer.questManager().questConfig;
        // next week the same road has other missions
        updateNeeded |= validUntil > 0 && !MissionGeneralInfo.lasts(validUntil, timer.localMills());
        QuestConfig? config = localServer.questManager().questConfig;
        if (activeQuest?.id == questName && openedWith == config && !updateNeeded)
        {
            questCameraController.loadQuest(road!.scene, activeQuest.missionCount, 0);
            adjustCamera();
            loadFinished();
            return;
        }
        (openedWith, updateNeeded) = (config, false);
        road?.destroy();
        positions.Clear();
        missionStatuses.Clear();
        validUntil = 0;
        activeQuest = quests.GetValueOrDefault(questName) ?? describe(questName);
        road = new Road(activeQuest.prefab, PLACE);
        road.showStands(0, activeQuest.missionCount);
        sender.sendMessage(new FindLocalMissionsMsg
        {
            questPrefix = activeQuest.questPrefix, gameTypes = games.gameTypes(activeGame.activeGameType),
        }, ClientSender.LOCAL_SERVER);
    }

    public void loadMissions(List<LocalMission> missions)
    {
        if (activeQuest is not { } quest || road == null)
        {
            return;
        }
        positions.Clear();
        missionStatuses.Clear();
        (pointReached, coinsRequiredForLastLevel) = (0, 0);
        foreach (LocalMission mission in missions)
        {
            if (numberOf(mission, quest) is not { } number)
            {
                continue;
            }
            if (positions.Count == 0)
            {
                validUntil = mission.generalInfo.validUntil;
            }
            positions[mission.generalInfo.missionId] = number;
            RoadStand stand = road.stand(number);
            stand.setNumber(number + 1);
            scriptOf(stand.card).mission = mission;
            if (road.scene.find("chest" + number) is { } chest)
            {
                chest.setActive(mission.generalInfo.treasure != null);
                scriptOf(EngineUtil.findObject(chest, "base")).mission = scriptOf(EngineUtil.findObject(chest, "lid")).mission = mission;
            }
        }
        // an answer for another road: the next opening asks again
        updateNeeded |= positions.Count == 0;
        questCameraController.loadQuest(road.scene, quest.missionCount, 0);
        if (isActive)
        {
            questCameraController.adjustCameraToPoint(pointReached);
        }
        callbackLoadFinished?.Invoke();
    }

    public void processMissionData(LocalMissionStatus status)
    {
        if (!positions.TryGetValue(status.missionId, out int number) || road == null)
        {
            return;
        }
        showLevel(road.stand(number), status);
        if (road.scene.find("chest" + number) is { } chest)
        {
            showChest(chest, status);
        }
        // a change of a level that was there before, such as an opened chest, leaves the player where he is
        bool moves = missionStatuses.TryAdd(status.missionId, status);
        missionStatuses[status.missionId] = status;
        if (!status.isLocked && number > pointReached && canMove)
        {
            moves = true;
            pointReached = number;
            coinsRequiredForLastLevel = status.completed && number + 1 == activeQuest!.missionCount
                ? 0
                : Math.Max(coinsRequiredForLastLevel, status.mission.missionEntry());
            callbackAfterProcessStatus?.Invoke();
        }
        if (moves)
        {
            adjustCamera();
        }
    }

    /// <summary>The player sees it, and its camera follows his finger.</summary>
    public void setActive(bool active)
    {
        isActive = active;
        if (active && road != null)
        {
            roadView.show(road, activeQuest!.backgroundColor);
        }
        else
        {
            roadView.hide(road);
        }
    }

    /// <inheritdoc cref="QuestCameraController.walk"/>
    public void addCameraDistance(float diff)
    {
        if (isActive)
        {
            questCameraController.walk(diff);
        }
    }

    public void positionToLevel(int levelOrderNum)
    {
        pointReached = levelOrderNum;
        adjustCamera();
    }

    /// <summary>Only for now; the road still rests where it did.</summary>
    public void lookAtLevel(int levelOrderNum) => questCameraController.adjustCameraToPoint(levelOrderNum);

    public void orientationChange(Orientation orientation)
    {
        if (isActive)
        {
            questCameraController.repositionCamera();
        }
    }

    /// <summary>Once all levels are shown, so that a new road moves only once.</summary>
    private void adjustCamera()
    {
        if (isActive && missionStatuses.Count >= activeQuest?.missionCount)
        {
            questCameraController.adjustCameraToPoint(pointReached);
        }
    }

    private Quest? questNamed(string name) => localServer.questManager().questConfig?.findQuestByName(name);

    private ClientQuest describe(string questName)
    {
        Quest quest = questNamed(questName) ?? throw new ArgumentException($"there is no quest '{questName}'");
        return new ClientQuest(questName, "quest/" + quest.prefab, questName, quest.missions.Count, DEFAULT_COLOR);
    }

    /// <summary>Null for a level of another road.</summary>
    private static int? numberOf(LocalMission mission, ClientQuest quest)
    {
        string id = mission.generalInfo.questId;
        return id.StartsWith(quest.questPrefix, StringComparison.Ordinal)
            && int.TryParse(id.AsSpan(quest.questPrefix.Length), NumberStyles.None, CultureInfo.InvariantCulture, out int number)
            && number < quest.missionCount ? number : null;
    }

    private static void showLevel(RoadStand stand, LocalMissionStatus status)
    {
        string[] icons = status.isLocked ? [] : [.. status.objectives.Where(each => each.objective.hasVisibleIcon()).Select(each => each.iconResource)];
        stand.showIcons(icons);
        stand.showNumber(isBig: !status.isLocked && icons.Length == 0);
        stand.show(status.completed ? RoadStand.State.PASSED : status.isLocked ? RoadStand.State.LOCKED : RoadStand.State.CURRENT);
        stand.showStars(status.isLocked ? null : status.stars);
        scriptOf(stand.card).status = status;
    }

    private static void showChest(SceneObject chest, LocalMissionStatus status)
    {
        EngineUtil.findObject(chest, "coins").setActive(status is { completed: true, treasureTaken: false });
        SceneObject lid = EngineUtil.findObject(chest, "lid");
        lid.localEuler = new Vector3(status.completed ? 120 : 0, 0, 0);
        foreach (SceneObject part in new[] { lid, EngineUtil.findObject(chest, "base") })
        {
            (scriptOf(part).status, scriptOf(part).isChest) = (status, true);
        }
    }

    private static QuestCardScript scriptOf(SceneObject part) => part.get<QuestCardScript>() ?? part.add(new QuestCardScript());
}
