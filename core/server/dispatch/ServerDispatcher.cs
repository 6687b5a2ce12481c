namespace core;

/// <summary>Receives every message of the server's connections and hands it to its table or its processor.</summary>
public class ServerDispatcher : MessageProcessor
{
    private static readonly Logger logger = new("ServerDispatcher");

    private readonly GamePool pool;
    private readonly GlobalUsers globalUsers;
    private readonly MessageSender sender;
    private readonly Dictionary<int, ServerMsgProcessor> processors;

    public ServerDispatcher(Config config, GamePool pool, GlobalUsers globalUsers, ConnectionPool connectionPool, MessageSender sender)
    {
        (this.pool, this.globalUsers, this.sender) = (pool, globalUsers, sender);
        var reconnectTokens = new ReconnectTokenMsgProcessor(connectionPool, sender, this);
        processors = new()
        {
            [ReconnectTokenServerMsg.TYPE] = (msg, commId) => reconnectTokens.process((ReconnectTokenServerMsg)msg, commId),
            [UserInfoServerMsg.TYPE] = new UserInfoMsgProcessor(pool, globalUsers, sender).process,
            [FindGamesSrvMsg.TYPE] = new FindServerGamesMsgProcessor(pool, sender).process,
            [CreateGameSrvMsg.TYPE] = new CreateGameMsgProcessor(config, pool, sender, globalUsers).process,
        };
    }

    private delegate void ServerMsgProcessor(ServerMsg msg, int commId);

    public void processMessage(Message? msg, int commId)
    {
        switch (msg)
        {
            case Move move:
                processMove(move, commId);
                break;
            case ServerMsg serverMsg when processors.TryGetValue(serverMsg.type, out ServerMsgProcessor? processor):
                processor(serverMsg, commId);
                break;
            case ServerMsg:
                logger.e($"un-processable server message '{msg.type}'");
                break;
        }
    }

    public void commConnected(int commId) => globalUsers.addUser(commId);

    /// <summary>The user leaves every table as if he had asked to.</summary>
    public void commDisconnected(int commId)
    {
        foreach (int gameId in globalUsers.findUser(commId)?.joinedGames() ?? [])
        {
            processMove(new LeaveMove(gameId), commId);
        }
        globalUsers.removeUser(commId);
    }

    private void processMove(Move move, int commId)
    {
        if (pool.game(move.gameId) is not { } game)
        {
            sender.sendMessage(new ResultMessage(ResultCode.GAME_DOES_NOT_EXIST, move.uuid), commId);
            return;
        }
        try
        {
            game.processMove(move, commId);
        }
        catch (Exception exception)
        {
            // without an answer the client would wait for ever
            logger.e(exception);
            sender.sendMessage(new ResultMessage(ResultCode.ERROR, move.uuid) { gameId = game.model.id }, commId);
        }
    }
}
