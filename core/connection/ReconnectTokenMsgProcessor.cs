namespace core;

/// <summary>
/// The server's half of the exchange by which a client takes up a broken connection: it asks for the token first, and
/// names it on the new transport after a break.
/// </summary>
public class ReconnectTokenMsgProcessor(ConnectionPool connectionPool, MessageSender sender, MessageProcessor serverDispatcher)
{
    public void process(ReconnectTokenServerMsg msg, int commId)
    {
        if (string.IsNullOrEmpty(msg.token))
        {
            msg.token = connectionPool.connection(commId)?.reconnectToken;
        }
        else
        {
            int found = connectionPool.mergeConnections(commId, msg.token);
            msg.reconnectAccepted = found >= 0;
            if (found >= 0 && found != commId)
            {
                serverDispatcher.commDisconnected(commId);
                commId = found;
                removeAbandoned(found);
            }
        }
        sender.sendMessage(msg, commId);
    }

    private void removeAbandoned(int connectionInUse)
    {
        foreach (int id in connectionPool.abandonedFor(connectionInUse))
        {
            connectionPool.removeConnection(id);
            serverDispatcher.commDisconnected(id);
        }
    }
}
