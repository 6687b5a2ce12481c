namespace core;

/// <summary>Where the client's end of the program knocks at the server in the same process.</summary>
public class LocalConnectionListener(ConnectionPool connectionPool)
{
    /// <summary>Whatever link the client opens, it goes on with its first conversation.</summary>
    private const int CONVERSATION = 0;

    private static readonly Logger logger = new("LocalConnectionListener");

    public void accept(CommChannel channel)
    {
        logger.d("Received new connection");
        // links that broke before anybody took them up would fill the pool
        connectionPool.abandonedFor(CONVERSATION).ForEach(connectionPool.removeConnection);
        try
        {
            connectionPool.newConnection(channel);
        }
        catch (InvalidOperationException exception)
        {
            logger.e(exception);
        }
    }
}
