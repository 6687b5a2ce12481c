using engine;

namespace client;

/// <summary>The player sees either the room or a road. Each has its own light and sky.</summary>
public class RoadView(BackgroundManager backgroundManager, CameraAnimations cameraAnimations)
{
    public void show(Road road, Color sky)
    {
        cameraAnimations.deactivate();
        backgroundManager.turnOnLight(false);
        road.turnOnLight(sky);
    }

    /// <param name="road">Null if it was never opened.</param>
    public void hide(Road? road)
    {
        road?.turnOffLight();
        backgroundManager.turnOnLight(true);
    }
}
