/*
 * Registers the parts around the tables in one chain, so that the container can build them and
 * hand them to each other's constructors.
 */
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>The tables and how the player looks at them and touches them.</summary>
public static class TableParts
{
    /// <summary>
    /// ClientWorker needs ClientGames in its constructor, and TableCreator fetches
    /// GuiProcessorHelper with GetRequiredService, which throws if it is not registered.
    /// </summary>
    public static void addTo(IServiceCollection services) => services
        .part<ClientGames>()
        .part<ClientWorker>()
        .part<GuiProcessorHelper>()
        .part<AnimalsRepo>()
        .part<GuiExtraCardsBox>()
        .part<AudioManager>()
        .part<BackgroundManager>()
        .part<MainCamera>("main_camera")
        .part<CameraSnapshotTaker>("camera_snapshot_taker")
        .part<CameraInputController>("camera_input_controller")
        .part<PlayerTimerAnimations>("player_timer_animations")
        .part<CameraAnimations>("camera_animations")
        .part<GameCameraRotater>("game_camera_rotater")
        .part<ClickedObject>()
        .part<DragCardListener>("drop_card_listener")
        .part<PlayerTouchListener>("player_touch_listener");
}
