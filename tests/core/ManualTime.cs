using core;

namespace tests;

/// <summary>A clock that only moves when the test says so.</summary>
public class ManualTime : TimeCounter
{
    public long now { get; set; } = 1_700_000_000_000;

    /// <summary>Of the wall clock before universal time, in milliseconds.</summary>
    public long localAhead { get; set; }

    public static (core.Timer timer, ManualTime time) create()
    {
        var time = new ManualTime();
        var timer = new core.Timer();
        timer.replaceTimeCounter(time);
        return (timer, time);
    }

    public long millis() => now;
    public long localMillis() => now + localAhead;
}
