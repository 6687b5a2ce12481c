namespace core;

/// <summary>How long a connection has been failing: its first failure is told, then it has a while to come back.</summary>
public class FailureClock(Timer timer)
{
    private const int MAX_DISCONNECT_MS = 30000;
    private const long NEVER = -1;

    private readonly Lock gate = new();
    private long disconnectedOn = NEVER;
    private bool initialDisconnectThrown;

    /// <summary>Something came through.</summary>
    public void end()
    {
        lock (gate)
        {
            disconnectedOn = NEVER;
        }
    }

    /// <summary>True when this is the first failure; the reader tells it when it fails too.</summary>
    public bool start()
    {
        lock (gate)
        {
            if (disconnectedOn != NEVER)
            {
                return false;
            }
            (initialDisconnectThrown, disconnectedOn) = (false, timer.steadyMillis());
            return true;
        }
    }

    /// <summary>Starts it anew, for a failure that everybody knows of and somebody is mending.</summary>
    public void startTold()
    {
        lock (gate)
        {
            (initialDisconnectThrown, disconnectedOn) = (true, timer.steadyMillis());
        }
    }

    /// <summary>Throws at the first failure, and again when the connection has had its time to come back.</summary>
    public void readingFailed(bool isAlive, Exception? cause)
    {
        lock (gate)
        {
            if (start() || !initialDisconnectThrown)
            {
                initialDisconnectThrown = true;
                throw isAlive ? new InitialDisconnectException(cause) : new DisconnectedException(cause);
            }
        }
        checkTime(cause);
    }

    /// <summary>Throws when the failure has lasted too long.</summary>
    public void checkTime(Exception? cause = null)
    {
        lock (gate)
        {
            if (disconnectedOn != NEVER && timer.steadyMillis() > disconnectedOn + MAX_DISCONNECT_MS)
            {
                throw new DisconnectedException(cause);
            }
        }
    }
}
