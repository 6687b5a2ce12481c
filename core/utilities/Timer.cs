namespace core;

/// <summary>
/// The one clock: the machine's, running <see cref="Speed.factor"/> times as fast. Every time stamp, time-out and age in the
/// program comes from here.
/// </summary>
public class Timer
{
    public const long DAY_MS = 86400000;
    public const long YEAR_MS = 365 * DAY_MS;

    /// <summary>Milliseconds since 1970 in universal time.</summary>
    public virtual long millis() => (long)(Speed.now() - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>
    /// For durations within one run: only goes forward, also when somebody sets the machine's clock. Never to be stored.
    /// </summary>
    public virtual long steadyMillis() => (long)(Speed.steadyNow() - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>Milliseconds of the local wall clock.</summary>
    public virtual long localMills()
    {
        DateTime now = Speed.now();
        return (long)(now + TimeZoneInfo.Local.GetUtcOffset(now) - DateTime.UnixEpoch).TotalMilliseconds;
    }

    /// <summary>The number of the local day.</summary>
    public long today() => localMills() / DAY_MS;
}
