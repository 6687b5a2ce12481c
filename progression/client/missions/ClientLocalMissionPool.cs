using System.Collections.Concurrent;
using core;

namespace client;

/// <summary>The local missions as the server told last, and how far the player is with each. Main thread only, but for the missions.</summary>
public class ClientLocalMissionPool(Timer timer)
{
    private volatile ConcurrentDictionary<int, LocalMission> missions = [];
    private readonly Dictionary<int, LocalMissionStatus> missionStatuses = [];

    /// <summary>They replace all that were known.</summary>
    public void addMissions(List<LocalMission> missions)
    {
        ConcurrentDictionary<int, LocalMission> news = [];
        missions.ForEach(mission => news[mission.generalInfo.missionId] = mission);
        this.missions = news;
        missionStatuses.Clear();
    }

    public void addMission(LocalMission mission) => missions[mission.generalInfo.missionId] = mission;
    public void addMissionStatus(LocalMissionStatus status) => missionStatuses[status.missionId] = status;

    public LocalMission? findMission(int missionId) => missions.GetValueOrDefault(missionId);
    public LocalMissionStatus? findMissionStatus(int missionId) => missionStatuses.GetValueOrDefault(missionId);

    /// <summary>Those of today, in order.</summary>
    public List<LocalMission> findAllDailyMissions(List<string> gameTypes) =>
        inOrder(mission => mission.generalInfo.questPrefix == LocalMission.DAILY_PREFIX && isOpen(mission, gameTypes));

    /// <summary>The levels of a quest, in order.</summary>
    public List<LocalMission> findAllQuestMissions(string questPrefix) =>
        inOrder(mission => mission.generalInfo.questPrefix == questPrefix);

    public bool isFirstMission(int missionId) => findMission(missionId)?.generalInfo.questOrderNumber == 0;

    /// <param name="gameTypes">Those that share their daily missions with this one.</param>
    public LocalMissionStatus? findNextMissionStatus(int missionId, List<string> gameTypes) => findNeighbour(missionId, gameTypes, 1);

    /// <inheritdoc cref="findNextMissionStatus"/>
    public LocalMissionStatus? findPrevMissionStatus(int missionId, List<string> gameTypes) => findNeighbour(missionId, gameTypes, -1);

    /// <summary>A level of the same road; null until its status is known.</summary>
    public LocalMissionStatus? findMissionStatusWithOrderNum(LocalMission? mission, List<string> gameTypes, int order) =>
        mission == null ? null : missionStatuses.Values.FirstOrDefault(status =>
            status.mission.generalInfo.questPrefix == mission.generalInfo.questPrefix
            && status.mission.generalInfo.questOrderNumber == order
            && (mission.isQuest() || isOpen(status.mission, gameTypes)));

    private LocalMissionStatus? findNeighbour(int missionId, List<string> gameTypes, int distance) =>
        findMission(missionId) is { } mission
            ? findMissionStatusWithOrderNum(mission, gameTypes, mission.generalInfo.questOrderNumber + distance)
            : null;

    private bool isOpen(LocalMission mission, List<string> gameTypes) =>
        gameTypes.Contains(mission.gameInfo.gameType) && mission.generalInfo.validUntil > timer.localMills();

    private List<LocalMission> inOrder(Func<LocalMission, bool> isWanted) =>
        [.. missions.Values.Where(isWanted).OrderBy(mission => mission.generalInfo.questOrderNumber)];
}
