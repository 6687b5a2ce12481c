using System.Diagnostics;
using System.Numerics;
using app;
using client;
using engine;
using static Raylib_cs.Raylib;

/// <summary>Shows a full table in a window, as a player sees it, and tells how long its frames take.</summary>
public static class TableFrames
{
    public const float FRAME_SECONDS = 1f / Application.FRAMES_PER_SECOND;

    private const int WIDTH = 1280;
    private const int HEIGHT = 720;
    private const int QUIET_FRAMES = 10;
    private const int MEASURED_FRAMES = 200;
    private const float CAMERA_STEP = 0.05f;
    private const float CARD_SECONDS = 0.4f;

    public static void measure()
    {
        open();
        report("camera at rest", 0);
        report("camera moving", CAMERA_STEP);
        moveCards();
        report("cards moving", 0);
    }

    /// <summary>All cards in the player's hand go up and down from now on.</summary>
    public static void moveCards()
    {
        foreach (GuiCard card in ShownClient.get<ActiveGame>().guiModel!.playerCards(0).cards)
        {
            Tweens.moveLocal(card.root, card.root.localPosition + Vector3.UnitY, CARD_SECONDS).pingPong(int.MaxValue);
        }
    }

    /// <summary>Comes back when every shape and picture has reached the graphics card.</summary>
    public static void open() => open(() => ShownTable.show(ShownTable.FULLEST, tests.Editions.CRAZY_EIGHTS, new tests.MemoryStore()));

    /// <inheritdoc cref="open()"/>
    public static void open(Action show)
    {
        Resources.source = Games.artOf("crazy_eights");
        if (GameWindow.open("Frames", WIDTH, HEIGHT) is { } reason)
        {
            throw new InvalidOperationException(reason);
        }
        show();
        for (int quiet = 0; quiet < QUIET_FRAMES; quiet = Workshop.isBusy ? 0 : quiet + 1)
        {
            showFrame();
        }
    }

    private static void report(string what, float step)
    {
        long start = Stopwatch.GetTimestamp();
        TimeSpan worked = Environment.CpuUsage.TotalTime;
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < MEASURED_FRAMES; frame++)
        {
            Camera.main!.owner.move(Vector3.UnitX * step);
            showFrame();
        }
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds / MEASURED_FRAMES;
        double ofAllCores = (Environment.CpuUsage.TotalTime - worked).TotalMilliseconds / MEASURED_FRAMES;
        allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / MEASURED_FRAMES;
        // on a busy machine only the work tells how quick an idle one would be
        Console.WriteLine($"{what}: {milliseconds:0.0} ms a frame, {1000 / milliseconds:0} frames a second, "
            + $"{ofAllCores:0.0} ms of work on all cores, {allocated} bytes a frame");
    }

    public static void showFrame()
    {
        Application.advance(FRAME_SECONDS);
        if (GameWindow.drawChanges())
        {
            EndDrawing();
        }
    }
}
