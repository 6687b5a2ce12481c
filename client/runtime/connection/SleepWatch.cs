using core;

namespace client;

/// <summary>
/// Notices that the program has stood still, most likely because the computer slept: then a server may have given it up. Several
/// threads look at their work again and again, and any of them may wake first.
/// </summary>
public class SleepWatch(Timer timer)
{
    private const int ASLEEP_MS = 30000;

    /// <summary>The network may wake so much later.</summary>
    private const int WAKING_MS = 15000;

    private readonly Lock gate = new();
    private long lastLook = timer.steadyMillis();
    private long awakeSince = -WAKING_MS;

    public void look()
    {
        lock (gate)
        {
            long now = timer.steadyMillis();
            awakeSince = now - lastLook > ASLEEP_MS ? now : awakeSince;
            lastLook = now;
        }
    }

    /// <summary>He slept until shortly before that time, or has slept since.</summary>
    public bool hasJustSlept(long when)
    {
        look();
        lock (gate)
        {
            return when - awakeSince <= WAKING_MS;
        }
    }
}
