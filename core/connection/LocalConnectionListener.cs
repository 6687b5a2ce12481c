namespace core;

/// <summary>Where the client's end of the program knocks at the server in the same process.</summary>
public class LocalConnectionListener(ConnectionPool connectionPool)
{
    private static readonly Logger logger = new("LocalConnectionListener");

    public void accept(CommChannel channel)
    {
        logger.d("Received new connection");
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
