/*
 * Routes each message by its type: missions and reconnect tokens have their own handlers, and
 * everything else, null included, goes to the tables. A connection's id is also the key of its
 * user, who is added on connecting and removed on disconnecting.
 */
namespace core;

/// <summary>Receives every message and all news of the server's connections.</summary>
public class ServerDispatcher : MessageProcessor
{
    private readonly ServerGames serverGames;
    private readonly ServerMissions serverMissions;
    private readonly GlobalUsers globalUsers;
    private readonly ReconnectTokenMsgProcessor reconnectTokenMsgProcessor;

    public ServerDispatcher(
        ServerGames serverGames, ServerMissions serverMissions, GlobalUsers globalUsers, ConnectionPool connectionPool,
        MessageSender sender)
    {
        (this.serverGames, this.serverMissions, this.globalUsers) = (serverGames, serverMissions, globalUsers);
        // The processor gets this dispatcher while it is still under construction, so the other
        // fields are set first.
        reconnectTokenMsgProcessor = new ReconnectTokenMsgProcessor(connectionPool, sender, this);
    }

    public void processMessage(Message? msg, int commId)
    {
        switch (msg)
        {
            case MissionMsg mission:
                serverMissions.processMessage(mission, commId);
                break;
            case ReconnectTokenServerMsg token:
                reconnectTokenMsgProcessor.process(token, commId);
                break;
            default:
                serverGames.processMessage(msg, commId);
                break;
        }
    }

    public void commConnected(int commId) => globalUsers.addUser(commId);

    /// <summary>The user leaves every table as if he had asked to.</summary>
    public void commDisconnected(int commId)
    {
        // An unknown user has no tables to leave. ServerGames catches what a table throws, so a
        // failure at one doesn't keep him at the next.
        foreach (int gameId in globalUsers.findUser(commId)?.joinedGames() ?? [])
        {
            processMessage(new LeaveMove(gameId), commId);
        }
        // Comes last, so that the user can still be found while his leave moves are processed.
        globalUsers.removeUser(commId);
    }
}
