using System.Diagnostics;

namespace engine;

/// <summary>What happens to the program as a whole. Everything here is called on the main thread, unless it says otherwise.</summary>
public static class Application
{
    /// <summary>Ticks a second of <see cref="fixedTick"/>, whatever the frame rate.</summary>
    public const int TICKS_PER_SECOND = 50;
    public const int FRAMES_PER_SECOND = 60;

    /// <summary>A longer frame counts as this much: when the program stood still, so did its time.</summary>
    private const double LONGEST_FRAME_SECONDS = 0.1;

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

    /// <summary>Held by the main thread while it changes things: whoever takes it sees only what belongs together.</summary>
    internal static readonly Lock step = new();

    private static double untilTick = 1.0 / TICKS_PER_SECOND;
    private static volatile bool quitRequested;

    /// <summary>How many times as fast as the wall clock the program's time passes.</summary>
    public static double speed { get; set; } = 1;

    /// <summary>Seconds since the program started, at the speed of its clocks.</summary>
    public static double seconds { get; private set; }

    /// <summary>The same at the player's own speed, for what his fingers do.</summary>
    public static double playerSeconds { get; private set; }

    /// <summary>Seconds between the last two frames.</summary>
    public static float frameSeconds { get; private set; }

    /// <summary>The link that started the program, or nothing.</summary>
    public static string launchUrl { get; set; } = "";

    /// <summary>Where the program keeps its files; empty when it must not keep any.</summary>
    public static string dataFolder { get; set; } = "";

    /// <summary>Three numbers with dots.</summary>
    public static string version { get; set; } = "1.0.0";

    /// <summary>Does the window have the keyboard? Whoever starts to listen to <see cref="focused"/> late asks this first.</summary>
    public static bool hasFocus { get; internal set; }

    internal static bool isQuitting => quitRequested;

    /// <summary>Ends the program after the current frame. Any thread may ask.</summary>
    public static void quit() => quitRequested = true;

    /// <summary>One frame up to its drawing, with what was planned as <see cref="Input"/>; a test passes its time with this.</summary>
    public static void advance(double wallSeconds) => advance(wallSeconds, new InputFrame(Pointer.position));

    /// <summary>Runs without a window until somebody quits; its frames follow the speed, too.</summary>
    public static void runHeadless()
    {
        long last = Stopwatch.GetTimestamp();
        while (!isQuitting)
        {
            double spent = Stopwatch.GetElapsedTime(last).TotalSeconds;
            // never less than a moment, or a fast program would keep a core busy with waiting
            Thread.Sleep((int)Math.Max(1, 1000 * (1 / speed / FRAMES_PER_SECOND - spent)));
            double passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
            last = Stopwatch.GetTimestamp();
            advance(passed);
        }
        end();
    }

    /// <summary>The last chance to save anything.</summary>
    internal static void end()
    {
        lock (step)
        {
            quitting.invoke();
        }
    }

    internal static void advance(double wallSeconds, InputFrame fromDevices)
    {
        lock (step)
        {
            advanceWhole(wallSeconds, fromDevices);
        }
    }

    private static void advanceWhole(double wallSeconds, InputFrame fromDevices)
    {
        double felt = Math.Clamp(wallSeconds, 0, LONGEST_FRAME_SECONDS);
        double passed = felt * speed;
        playerSeconds += felt;
        seconds += passed;
        frameSeconds = (float)passed;
        Input.read(fromDevices);
        MenuView.handleInput();
        for (untilTick -= passed; untilTick <= 0; untilTick += 1.0 / TICKS_PER_SECOND)
        {
            fixedTick.invoke();
        }
        Tweens.advance(frameSeconds);
        frame.invoke();
        lateFrame.invoke();
    }
}
