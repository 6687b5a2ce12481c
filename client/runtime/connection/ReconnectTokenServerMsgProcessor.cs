using core;

namespace client;

/// <summary>The client's half of the exchange by which a broken connection is taken up again.</summary>
public class ReconnectTokenServerMsgProcessor(ConnectionPool connectionPool, InQueue inQueue)
{
    public void process(ReconnectTokenServerMsg msg, int commId)
    {
        int found = msg.reconnectAccepted ? connectionPool.mergeConnections(commId, msg.token ?? "") : -1;
        if (connectionPool.connection(found) is { } resumed)
        {
            if (found != commId)
            {
                inQueue.commDisconnected(commId);
            }
            else if (!resumed.keepAlwaysAlive)
            {
                // the server was only asked whether it is there
                return;
            }
            resumed.repeatLast();
            resumed.sendGap();
            return;
        }
        if (connectionPool.connection(commId) is { } connection && connection.reconnectToken != msg.token)
        {
            connection.reconnectToken = msg.token ?? "";
            inQueue.post(GameMovesProcedureMessage.updateUserInfo());
        }
    }
}
