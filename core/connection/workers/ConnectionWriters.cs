namespace core;

/// <summary>Writes what is queued on all connections.</summary>
public class ConnectionWriters(Config config, ConnectionPool connectionPool)
    : Looper(config.generalConfig.numWriterThreads, "writer-")
{
    private const int PAUSE_MS = 50;

    /// <summary>Queues a text; without such a connection it is dropped.</summary>
    public void sendMessage(string message, int senderId)
    {
        if (connectionPool.connection(senderId) is { } connection)
        {
            connection.scheduleMessage(message);
            wake();
        }
    }

    protected override void doWork()
    {
        for (int pos = 0; pos < connectionPool.size; pos++)
        {
            connectionPool.connection(pos)?.sendPendingMessages();
        }
        pause(PAUSE_MS);
    }
}
