namespace core;

/// <summary>The one clock. Every time stamp, time-out and age in the program comes from here.</summary>
public class Timer
{
    private volatile TimeCounter timeCounter = new DefaultTimeCounter();

    /// <summary>Milliseconds since 1970 in universal time.</summary>
    public virtual long millis() => timeCounter.millis();

    /// <summary>Milliseconds of the local wall clock, so that day numbers change at local midnight.</summary>
    public virtual long localMills() => timeCounter.localMillis();

    public void replaceTimeCounter(TimeCounter source) => timeCounter = source;
}
