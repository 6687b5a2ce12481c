namespace core;

/// <summary>The machine's clock, running <see cref="Speed.factor"/> times as fast.</summary>
public class DefaultTimeCounter : TimeCounter
{
    public long millis() => (long)(Speed.now() - DateTime.UnixEpoch).TotalMilliseconds;

    public long localMillis()
    {
        DateTime now = Speed.now();
        return (long)(now + TimeZoneInfo.Local.GetUtcOffset(now) - DateTime.UnixEpoch).TotalMilliseconds;
    }
}
