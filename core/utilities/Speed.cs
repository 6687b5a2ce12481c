namespace core;

/// <summary>How fast time passes in this process; set once, before anything else runs.</summary>
public static class Speed
{
    private static readonly DateTime START = DateTime.UtcNow;
    private static readonly TimeSpan STARTED_AT = SteadyClock.elapsed();

    public static double factor { get; set; } = 1;

    /// <summary>Universal time; at factor 1 it follows the machine's clock, changes of it included.</summary>
    public static DateTime now() =>
        factor == 1 ? DateTime.UtcNow : steadyNow();

    /// <summary>The same at the start, but it only goes forward, whatever happens to the machine's clock.</summary>
    public static DateTime steadyNow() => START + (SteadyClock.elapsed() - STARTED_AT) * factor;

    /// <summary>A pause of this many milliseconds of game time; never nothing, or idle workers would take every core.</summary>
    public static int realMillis(long millis) => (int)Math.Max(1, millis / factor);
}
