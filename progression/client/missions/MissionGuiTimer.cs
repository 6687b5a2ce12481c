using engine;

namespace client;

/// <summary>The stopwatch of a timed mission. It stands while the program does.</summary>
public class MissionGuiTimer
{
    private long accumulated;
    private long startedAt;
    private bool running;

    private static long now => (long)(Application.seconds * 1000);

    public void start()
    {
        if (!running)
        {
            (running, startedAt) = (true, now);
        }
    }

    /// <param name="most">Milliseconds; what is more isn't counted.</param>
    public void stop(long most = long.MaxValue) => (running, accumulated) = (false, Math.Min(totalElapsed(), most));

    /// <summary>A running one goes on.</summary>
    public void reset() => accumulated = 0;

    /// <summary>Milliseconds.</summary>
    public long totalElapsed() => accumulated + (running ? now - startedAt : 0);

    /// <summary>As missions remember them: 0 only when it has never run.</summary>
    public int elapsedSeconds => totalElapsed() == 0 ? 0 : Math.Max(1, (int)MathF.Round(totalElapsed() / 1000f));
}
