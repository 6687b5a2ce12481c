using System.Numerics;

namespace engine;

/// <summary>An eye in the scene; it looks along its object's forward axis.</summary>
public sealed class Camera : Component
{
    public const float NEAR = 0.3f;

    /// <summary>The sea behind a room reaches to the horizon.</summary>
    public const float FAR = 4000;

    /// <summary>The camera the window shows.</summary>
    public static Camera? main { get; set; }

    /// <summary>Vertical, in degrees.</summary>
    public float fieldOfView { get; set; } = 60;

    public Color clearColor { get; set; } = Color.BLACK;

    /// <summary>Screen pixels (y up, from the bottom left) and the depth in front of the camera.</summary>
    public Vector3 worldToScreen(Vector3 point)
    {
        Vector3 local = owner.toLocal(point);
        float perUnit = Screen.height / 2f / slope / MathF.Max(local.Z, 0.0001f);
        return new Vector3(Screen.width / 2f + local.X * perUnit, Screen.height / 2f + local.Y * perUnit, local.Z);
    }

    /// <summary>The point under this pixel, z units in front of the camera.</summary>
    public Vector3 screenToWorld(Vector3 screen)
    {
        float perPixel = unitsPerPixel(screen.Z);
        return owner.toWorld(new Vector3(
            (screen.X - Screen.width / 2f) * perPixel, (screen.Y - Screen.height / 2f) * perPixel, screen.Z));
    }

    /// <summary>How large one pixel of the screen is at this depth in front of the camera.</summary>
    public float unitsPerPixel(float depth) => slope * depth * 2 / Screen.height;

    private float slope => MathF.Tan(fieldOfView * MathF.PI / 360);
}
