/*
 * Registers the race's storage, logic, menus and message handling with the container.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>
/// RaceRetrySection is transient because it keeps the button and level of one menu; a shared one
/// would be bound to whichever menu initialized it last.
/// </summary>
public static class RaceParts
{
    public static void addTo(IServiceCollection services) => services
        .part<RaceStorage>()
        .part<RaceManager>("race_manager")
        .part<RaceController>()
        .part<RaceCard>()
        .part<RaceRankings>()
        .part<RaceRoadController>("race_road_controller")
        .part<RaceDragListener>("race_drag_listener")
        .part<RaceStartGameSubMenu>()
        .part<RaceRewardsSubMenu>()
        .AddTransient<RaceRetrySection>()
        .part<RaceStatusInGameMenu>()
        .part<RaceRoadMenu>()
        .part<RaceFinishedMenu>();
}
