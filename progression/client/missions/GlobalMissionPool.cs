using core;

namespace client;

/// <summary>What the tables of any server may play. Any thread.</summary>
public class GlobalMissionPool(ClientLocalMissionPool localMissionPool, ClientTournamentPool tournamentPool)
{
    public LocalMission? findLocalMissionById(int missionId) => localMissionPool.findMission(missionId);
    public TournamentState? findTournamentById(int missionId) => tournamentPool.findTournament(missionId);
}
