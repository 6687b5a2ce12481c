using core;

namespace client;

/// <summary>What the tables of any server may play.</summary>
public class GlobalMissionPool(ClientLocalMissionPool localMissionPool)
{
    public LocalMission? findLocalMissionById(int missionId) => localMissionPool.findMission(missionId);
}
