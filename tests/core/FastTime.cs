using System.Diagnostics;

namespace tests;

/// <summary>A clock that runs many times as fast as the machine's.</summary>
public class FastTime(int factor) : core.Timer
{
    private const long START = 1_700_000_000_000;

    private readonly Stopwatch watch = Stopwatch.StartNew();

    public override long millis() => START + (long)(watch.Elapsed.TotalMilliseconds * factor);
    public override long steadyMillis() => millis();

    /// <summary>It stays the same day: at this pace midnight would fall into some answer.</summary>
    public override long localMills() => START;
}
