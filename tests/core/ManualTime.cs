namespace tests;

/// <summary>A clock that only moves when the test says so.</summary>
public class ManualTime : core.Timer
{
    public long now { get; set; } = 1_700_000_000_000;

    /// <summary>Of the wall clock before universal time, in milliseconds.</summary>
    public long localAhead { get; set; }

    /// <summary>Somebody has set the machine's clock by so many milliseconds.</summary>
    public long clockSet { get; set; }

    public override long millis() => now + clockSet;
    public override long steadyMillis() => now;
    public override long localMills() => millis() + localAhead;
}
