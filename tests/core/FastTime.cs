using System.Diagnostics;
using core;

namespace tests;

/// <summary>A clock that runs many times as fast as the machine's.</summary>
public class FastTime(int factor) : TimeCounter
{
    private const long START = 1_700_000_000_000;

    private readonly Stopwatch watch = Stopwatch.StartNew();

    public static core.Timer create(int factor)
    {
        var timer = new core.Timer();
        timer.replaceTimeCounter(new FastTime(factor));
        return timer;
    }

    public long millis() => START + (long)(watch.Elapsed.TotalMilliseconds * factor);
    public long localMillis() => millis();
}
