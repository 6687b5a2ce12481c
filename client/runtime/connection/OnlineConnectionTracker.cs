namespace client;

/// <summary>How long the connection to the remote server is kept for those who asked for it.</summary>
public class OnlineConnectionTracker(ActiveGame activeGame, Timer timer)
{
    private readonly Lock gate = new();
    private long connectionStartedAt;
    private long keepItMillis;

    /// <summary>The later end counts. Less than no time keeps it open until somebody sets one.</summary>
    public void startConnection(int keepItSeconds)
    {
        lock (gate)
        {
            (long now, long wanted) = (timer.steadyMillis(), keepItSeconds * 1000L);
            if (connectionStartedAt + keepItMillis < now + wanted)
            {
                (connectionStartedAt, keepItMillis) = (now, wanted);
            }
        }
    }

    public bool checkConnectionForClosing()
    {
        lock (gate)
        {
            return !activeGame.isOnlineSection && keepItMillis >= 0 && connectionStartedAt + keepItMillis < timer.steadyMillis();
        }
    }
}
