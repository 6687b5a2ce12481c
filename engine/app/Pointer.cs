using System.Numerics;

namespace engine;

/// <summary>The mouse or the first finger in this frame: screen pixels, y up, from the bottom left.</summary>
public static class Pointer
{
    public static Vector2 position { get; internal set; }
    public static bool isDown { get; internal set; }

    /// <summary>Went down with this frame.</summary>
    public static bool pressed { get; internal set; }

    /// <summary>Came up with this frame.</summary>
    public static bool released { get; internal set; }

    /// <summary>A menu took the current press; what lies behind it must not react.</summary>
    public static bool isOverMenu { get; internal set; }
}
