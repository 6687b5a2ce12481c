/*
 * Registers the services for missions, their tables and their results with the container, so that
 * their constructors can ask for one another.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>Missions: their tables, what is shown of them there, and their results.</summary>
public static class MissionParts
{
    /// <summary>
    /// MissionResultPanel is transient: whoever asks for it gets an instance of its own, and what
    /// one panel holds isn't seen in another.
    /// </summary>
    public static void addTo(IServiceCollection services) => services
        .part<ClientLocalMissionPool>()
        .part<GlobalMissionPool>()
        .part<LocalMissionCalculators>()
        .part<LocalMissionRewards>()
        .part<MissionEntry>()
        .part<LocalMissionUpdateProcessor>()
        .part<MissionTables>()
        .part<ClientLocalMissions>("client_missions")
        .part<QuestMissionStatusInGameMenu>()
        .part<DailyMissionStatusInGameMenu>()
        .part<MissionTable>()
        .AddTransient<MissionResultPanel>()
        .part<QuestFinishedMenu>()
        .part<DailyMissionCompletedMenu>()
        .part<ObjectivesHelpMenu>();
}
