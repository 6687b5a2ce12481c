namespace core;

/// <summary>Answers pings and sends some.</summary>
public class ConnectionChecker(ConnectionPool connectionPool, ConnectionWriters writers, Timer timer) : Looper(1, "ping-")
{
    private const int PAUSE_MS = 5000;

    /// <summary>
    /// From one ping to the next on the clock of the connections, which may be slower than that of the pauses: ten without an
    /// answer end a conversation.
    /// </summary>
    private const int LEAST_MS = 4500;

    private long pingedAt = timer.steadyMillis() - LEAST_MS;

    protected override void doWork()
    {
        bool isDue = timer.steadyMillis() - pingedAt >= LEAST_MS;
        pingedAt = isDue ? timer.steadyMillis() : pingedAt;
        for (int pos = 0; pos < connectionPool.size; pos++)
        {
            if (connectionPool.connection(pos) is not { } connection)
            {
                continue;
            }
            for (int unanswered = connection.receivedPings; unanswered > 0; unanswered--)
            {
                writers.sendMessage(VirtualConnection.PONG, pos);
            }
            // nobody hears them on a broken transport, and ten without an answer end a conversation that may still be taken up
            if (isDue && !connection.isClosed)
            {
                writers.sendMessage(VirtualConnection.PING, pos);
            }
        }
        pause(PAUSE_MS);
    }
}
