namespace engine;

/// <summary>The keyboard in this frame.</summary>
public static class Keys
{
    private static Key down;
    private static Key pressedNow;

    /// <summary>What was written since the last frame, as the input method gives it.</summary>
    public static string typed { get; private set; } = "";

    /// <summary>At any time since the last frame.</summary>
    public static bool isDown(Key key) => (down & key) != 0;

    /// <summary>Went down with this frame, or repeats because it is held.</summary>
    public static bool pressed(Key key) => (pressedNow & key) != 0;

    internal static void read(InputFrame frame) => (down, pressedNow, typed) = (frame.keysDown, frame.keysPressed, frame.typed);
}
