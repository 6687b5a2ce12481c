namespace core;

/// <summary>The way to the tables: brings every move to its table, and answers what concerns the server as a whole.</summary>
public class ServerGames
{
    private static readonly Logger logger = new("ServerGames");

    private readonly GamePool pool;
    private readonly MessageSender sender;
    private readonly Dictionary<int, ServerMsgProcessor> processors;

    public ServerGames(GamePool pool, Config config, MessageSender sender, GlobalUsers globalUsers)
    {
        (this.pool, this.sender) = (pool, sender);
        processors = new()
        {
            [UserInfoServerMsg.TYPE] = new UserInfoMsgProcessor(pool, globalUsers, sender).process,
            [FindGamesSrvMsg.TYPE] = new FindServerGamesMsgProcessor(pool, sender).process,
            [CreateGameSrvMsg.TYPE] = new CreateGameMsgProcessor(config, pool, sender, globalUsers).process,
            [StartRaceGameSrvMsg.TYPE] = new StartRaceGameProcessor(pool).process,
        };
    }

    private delegate void ServerMsgProcessor(ServerMsg msg, int commId);

    public void processMessage(Message? message, int commId)
    {
        try
        {
            switch (message)
            {
                case Move move:
                    processMove(move, commId);
                    break;
                case ServerMsg serverMsg when processors.TryGetValue(serverMsg.type, out ServerMsgProcessor? processor):
                    processor(serverMsg, commId);
                    break;
                case ServerMsg:
                    logger.e($"un-processable server message '{message.type}'");
                    break;
            }
        }
        catch (Exception exception)
        {
            // without an answer the client would wait for ever
            logger.e(exception);
            sender.sendMessage(new ResultMessage(ResultCode.ERROR, message!.uuid) { gameId = (message as Move)?.gameId ?? 0 }, commId);
        }
    }

    /// <summary>A table of the lobby, which plays on by itself.</summary>
    /// <param name="additionalInfo">The variant to play, in games that have some.</param>
    public CardServerGame? createFixedGame(
        string type, string gameName, int numPlayers, ServerGameLifecycleParams lifecycleParams, string additionalInfo = "") =>
        pool.createGame(type, gameName, numPlayers, lifecycleParams, additionalInfo);

    /// <summary>Lets every table do what is due.</summary>
    public void serverLooper() => pool.checkGamesStatus();

    public CardServerGame? findGame(int gameId) => pool.game(gameId);

    /// <summary>The first table of the game where everybody sees all cards.</summary>
    public CardServerGame? findIntroGame(string gameType) =>
        pool.allGames().Find(table => table.model.genGameInfo() is var info && info.isIntro() && info.gameType == gameType);

    public bool hasGameOfType(string gameType, string gameName) => TableNames.isOrdinary(gameName)
        && pool.findGames().Exists(game => game.gameType == gameType && game.name == gameName);

    private void processMove(Move move, int commId)
    {
        // both are the server's to say
        (move.asResponse, move.status) = (false, null);
        CardServerGame? table = pool.game(move.gameId);
        // while the table was busy, it may have ended
        bool processed = table != null && table.whileLocked(() =>
        {
            bool stillThere = pool.game(move.gameId) == table;
            if (stillThere)
            {
                table.processMove(move, commId);
            }
            return stillThere;
        });
        if (!processed)
        {
            sender.sendMessage(new ResultMessage(ResultCode.GAME_DOES_NOT_EXIST, move.uuid), commId);
        }
    }
}
