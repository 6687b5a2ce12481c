using System.Numerics;

namespace engine;

/// <summary>Plays the player: what is planned here reaches buttons and table as if it came from mouse and keyboard.</summary>
public static class Input
{
    private static readonly Queue<InputFrame> PLANNED = [];
    private static Vector2 lastPosition;
    private static Key heldBefore;

    /// <summary>True until the last planned frame has been seen by everybody.</summary>
    public static bool isPlaying { get; private set; }

    /// <summary>One frame each; the real devices are not asked meanwhile.</summary>
    public static void plan(params ReadOnlySpan<InputFrame> frames)
    {
        foreach (InputFrame frame in frames)
        {
            PLANNED.Enqueue(frame);
        }
        isPlaying = true;
    }

    public static void tap(Vector2 at) => plan(new InputFrame(at), new InputFrame(at, true), new InputFrame(at));

    public static void drag(Vector2 from, Vector2 to, int frames = 10)
    {
        plan(new InputFrame(from));
        for (int i = 0; i <= frames; i++)
        {
            plan(new InputFrame(Vector2.Lerp(from, to, (float)i / frames), true));
        }
        plan(new InputFrame(to));
    }

    public static void type(string text) => plan(new InputFrame(lastPosition) { typed = text });

    public static void press(Key key) =>
        plan(new InputFrame(lastPosition) { keysDown = key, keysPressed = key }, new InputFrame(lastPosition));

    /// <summary>A tap in the middle of the widget reaches it or something in it.</summary>
    public static bool reaches(SceneObject widget) => HitTest.isReachable(widget);

    /// <summary>A press there is one for the menus, not for the scene behind them.</summary>
    public static bool meetsMenu(Vector2 at) => HitTest.find(at) != null;

    /// <summary>Called once a frame, before anybody reads <see cref="Pointer"/> or <see cref="Keys"/>.</summary>
    internal static void read(InputFrame fromDevices)
    {
        isPlaying = PLANNED.TryDequeue(out InputFrame planned);
        InputFrame frame = isPlaying ? planned : fromDevices;
        lastPosition = frame.position;
        Pointer.read(frame);
        // a quick Ctrl+A is over before the frame begins
        Keys.read(frame with { keysDown = frame.keysDown | frame.keysPressed | heldBefore });
        heldBefore = frame.keysDown;
    }
}
