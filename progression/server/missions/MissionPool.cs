namespace core;

/// <summary>All missions that a server knows.</summary>
public class MissionPool
{
    private const int MAX_SIZE = 10000;

    private readonly Dictionary<int, LocalMission> missions = [];
    private readonly Dictionary<string, int> questsMap = [];
    private readonly IdPool idPool = new(MAX_SIZE);

    /// <summary>A mission from the store keeps its id, a new one gets one.</summary>
    public void addMission(LocalMission mission)
    {
        lock (LocalMission.LOCKER)
        {
            if (missions.Count >= MAX_SIZE)
            {
                throw new InvalidOperationException("MissionPool is full");
            }
            MissionGeneralInfo info = mission.generalInfo;
            if (info.missionId < 0)
            {
                info.missionId = idPool.newId();
            }
            if (!missions.TryAdd(info.missionId, mission))
            {
                throw new InvalidOperationException($"Mission with id {info.missionId} already exists");
            }
            idPool.reserveId(info.missionId);
            if (mission.isQuest())
            {
                questsMap[info.questId] = info.missionId;
            }
        }
    }

    public LocalMission? mission(int missionId)
    {
        lock (LocalMission.LOCKER)
        {
            return missions.GetValueOrDefault(missionId);
        }
    }

    /// <summary>A level of a quest.</summary>
    public LocalMission? missionByQuestId(string questId)
    {
        lock (LocalMission.LOCKER)
        {
            return questsMap.TryGetValue(questId, out int missionId) ? missions[missionId] : null;
        }
    }

    /// <summary>Only missions of a day go; levels of quests stay for ever.</summary>
    public void removeMission(LocalMission mission)
    {
        lock (LocalMission.LOCKER)
        {
            missions.Remove(mission.generalInfo.missionId);
            idPool.removeId(mission.generalInfo.missionId);
        }
    }

    /// <summary>A copy, safe to walk while missions come and go.</summary>
    public List<LocalMission> allMissions()
    {
        lock (LocalMission.LOCKER)
        {
            return [.. missions.Values];
        }
    }
}
