using core;

namespace client;

/// <summary>Opens the link to the server inside the program; after a failure it opens a new one and goes on with the old talk.</summary>
public class LocalServerConnectProcedure(
    LocalConnectionListener connectionListener, ActiveServerConnections serverConnections, ConnectionPool connectionPool,
    ClientSender clientSender)
{
    private const int LOCAL_CONNECTION = 0;

    public void process(LocalServerConnectProcedureMessage msg)
    {
        bool isReconnect = msg.status == LocalServerConnectProcedureMessage.STATUS_RECONNECT;
        if (isReconnect && !connectionPool.connection(LOCAL_CONNECTION)!.isClosed)
        {
            // only a text was unreadable, or an earlier request has opened it again
            return;
        }
        (LocalCommChannel serverEnd, LocalCommChannel clientEnd) = LocalCommChannel.pair();
        connectionListener.accept(serverEnd);
        int id = connectionPool.newConnection(clientEnd);
        string? token = null;
        if (isReconnect)
        {
            token = connectionPool.connection(LOCAL_CONNECTION)!.reconnectToken;
            id = connectionPool.mergeConnections(id, token);
        }
        serverConnections.connectionEstablished(id);
        clientSender.sendMessage(new ReconnectTokenServerMsg(token, false), id);
    }
}
