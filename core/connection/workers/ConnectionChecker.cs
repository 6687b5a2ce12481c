namespace core;

/// <summary>Answers pings and sends some.</summary>
public class ConnectionChecker(ConnectionPool connectionPool, ConnectionWriters writers) : Looper(1, "ping-")
{
    private const int PAUSE_MS = 5000;

    protected override void doWork()
    {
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
            if (!connection.isClosed)
            {
                writers.sendMessage(VirtualConnection.PING, pos);
            }
        }
        pause(PAUSE_MS);
    }
}
