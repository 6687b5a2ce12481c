/*
 * Registers the classes behind the roads in one chain, two of them with a name, so that the
 * container can build them.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>The roads of quests and of the day's missions.</summary>
public static class RoadParts
{
    public static void addTo(IServiceCollection services) => services
        .part<QuestCameraController>()
        .part<RoadView>()
        .part<RoadMenuHandler>()
        .part<QuestDragListener>("quest_drag_listener")
        .part<QuestController>("quest_controller")
        .part<QuestRoadMenu>()
        .part<QuestListMenu>();
}
