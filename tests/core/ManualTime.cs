namespace tests;

/// <summary>A clock that only moves when the test says so.</summary>
public class ManualTime : core.Timer
{
    public long now { get; set; } = 1_700_000_000_000;

    /// <summary>Of the wall clock before universal time, in milliseconds.</summary>
    public long localAhead { get; set; }

    public override long millis() => now;
    public override long steadyMillis() => millis();
    public override long localMills() => now + localAhead;
}
