using engine;

namespace client;

/// <summary>Lets the player come nearer to the table and look from higher: mouse wheel and arrow keys.</summary>
public class CameraInputController(MainCamera mainCamera) : FixedTickListener
{
    private const float DISTANCE_PER_TICK = 1;
    private const float DISTANCE_PER_WHEEL_STEP = 3;
    private const float ANGLE_PER_TICK = 0.1f;

    /// <summary>Only at a table.</summary>
    public bool positioningEnabled { get; set; }

    public void fixedTick()
    {
        if (!positioningEnabled)
        {
            return;
        }
        float wheel = Pointer.isOverMenu ? 0 : Pointer.takeWheel();
        float distance = (Keys.isDown(Key.DOWN) ? 1 : 0) - (Keys.isDown(Key.UP) ? 1 : 0);
        float angle = (Keys.isDown(Key.RIGHT) ? 1 : 0) - (Keys.isDown(Key.LEFT) ? 1 : 0);
        if (wheel != 0 || distance != 0 || angle != 0)
        {
            mainCamera.move(distance * DISTANCE_PER_TICK - wheel * DISTANCE_PER_WHEEL_STEP, angle * ANGLE_PER_TICK);
        }
    }
}
