using System.Numerics;

namespace engine;

/// <summary>The mouse or the first finger in this frame: screen pixels, y up, from the bottom left.</summary>
public static class Pointer
{
    private static float wheel;
    private static float wheelBefore;

    public static Vector2 position { get; internal set; }
    public static bool isDown { get; internal set; }

    /// <summary>Went down with this frame.</summary>
    public static bool pressed { get; internal set; }

    /// <summary>Came up with this frame.</summary>
    public static bool released { get; internal set; }

    /// <summary>A menu took the current press; what lies behind it must not react.</summary>
    public static bool isOverMenu { get; internal set; }

    /// <summary>Steps of the mouse wheel, up is positive. Whoever takes them uses them up; untaken ones are soon forgotten.</summary>
    public static float takeWheel()
    {
        float steps = wheel + wheelBefore;
        (wheel, wheelBefore) = (0, 0);
        return steps;
    }

    internal static void read(InputFrame frame)
    {
        position = frame.position;
        (pressed, released, isDown) = (frame.isDown && !isDown, !frame.isDown && isDown, frame.isDown);
        // a frame without a fixed tick must not swallow the wheel
        (wheelBefore, wheel) = (wheel, frame.wheel);
    }
}
