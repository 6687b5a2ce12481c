namespace engine;

/// <summary>What happens to the program as a whole. Everything here is called on the main thread.</summary>
public static class Application
{
    /// <summary>Ticks a second of <see cref="fixedTick"/>, whatever the frame rate.</summary>
    public const int TICKS_PER_SECOND = 50;
    public const int FRAMES_PER_SECOND = 60;

    public static readonly Signal frame = new();
    public static readonly Signal fixedTick = new();

    /// <summary>After all frame listeners, before drawing.</summary>
    public static readonly Signal lateFrame = new();

    /// <summary>True when the window is minimised, false when it is restored. Losing the focus is no pause.</summary>
    public static readonly Signal<bool> paused = new();
    public static readonly Signal<bool> focused = new();

    /// <summary>A link that was opened while the program runs.</summary>
    public static readonly Signal<string> linkOpened = new();
    public static readonly Signal quitting = new();

    /// <summary>Seconds since the program started, at the speed of its clocks.</summary>
    public static double seconds { get; internal set; }

    /// <summary>Seconds between the last two frames.</summary>
    public static float frameSeconds { get; internal set; }

    /// <summary>The link that started the program, or nothing.</summary>
    public static string launchUrl { get; set; } = "";

    public static string productName { get; set; } = "Crazy Eights";

    /// <summary>Three numbers with dots.</summary>
    public static string version { get; set; } = "1.0.0";

    internal static bool quitRequested { get; private set; }

    /// <summary>Ends the program after the current frame.</summary>
    public static void quit() => quitRequested = true;
}
