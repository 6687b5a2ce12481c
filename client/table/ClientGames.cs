using core;

namespace client;

/// <summary>All tables the client takes part in. Everything that happens to their models happens under its lock.</summary>
public class ClientGames(
    MessageSender sender, InQueue inQueue, ServerGameInfos serverGameInfos, ServerMsgController serverMessages,
    OnlineConnectionManager onlineConnection, ActiveGame activeGame, IEnumerable<GameControllerCreator> gameControllerCreators, SpinnerManager spinnerManager,
    AnalyticsBackend analyticsBackend) : ClientMessageProcessor
{
    /// <summary>The player is at one and may be on his way to the next.</summary>
    private const int MOST_REMOTE_TABLES = 4;

    private static readonly Logger logger = new("ClientGames");

    private readonly object gate = new();

    // replaced, never changed: the main thread looks into it without waiting for the workers
    private volatile OrderedDictionary<ClientGameId, GameController> games = [];
    private readonly Dictionary<string, GameControllerCreator> creators =
        gameControllerCreators.ToDictionary(creator => creator.gameType);

    /// <summary>What came for tables to which the player has returned before they were put away.</summary>
    private readonly Dictionary<ClientGameId, List<Move>> returns = [];

    /// <summary>Called when a table got something to show.</summary>
    public Action? arrived { get; set; }

    public bool process(Message message, int commId)
    {
        stopSpinners(message);
        bool isTaken = handOut(message, commId);
        arrived?.Invoke();
        return isTaken;
    }

    private bool handOut(Message message, int commId)
    {
        lock (gate)
        {
            switch (message)
            {
                case JoinMove { asResponse: true } joinMove:
                    processJoinGame(joinMove, commId);
                    return true;
                case Move move when returns.TryGetValue(new(commId, move.gameId), out List<Move>? waiting):
                    waiting.Add(move);
                    return true;
                case Move move:
                    if (games.TryGetValue(new(commId, move.gameId), out GameController? table))
                    {
                        table.addMessageForProcessing(move);
                    }
                    else
                    {
                        sender.sendMessage(new ResultMessage(ResultCode.GAME_DOES_NOT_EXIST, move.uuid), commId);
                    }
                    return true;
                case ServerMsg serverMsg:
                    dispatchDefaultServerMsgs(serverMsg, commId);
                    return true;
                case RemoveGameLocalMessage remove:
                    removeGame(new ClientGameId(remove.serverId, remove.gameId));
                    return true;
                case LocalMessage:
                    forEach(table => table.addMessageForProcessing(message));
                    return true;
                case ResultMessage result:
                    processResult(result, commId);
                    return true;
                case InitialDisconnectMessage { commId: 0 }:
                    inQueue.post(new LocalServerConnectProcedureMessage(LocalServerConnectProcedureMessage.STATUS_RECONNECT));
                    return true;
                case InitialDisconnectMessage:
                    onlineConnection.reconnect();
                    return true;
                default:
                    return false;
            }
        }
    }

    /// <summary>As if the server, which is gone, had let the player leave each of its tables.</summary>
    public void leaveGamesOnServer(int serverId)
    {
        lock (gate)
        {
            foreach (ClientGameId id in games.Keys.Where(id => id.serverId == serverId))
            {
                inQueue.processMessage(new LeaveMove(id.gameId) { asResponse = true }, serverId);
            }
        }
    }

    /// <summary>Lets every table show its next message.</summary>
    public void processGameControllers()
    {
        lock (gate)
        {
            forEach(table => table.process(analyticsBackend.reportException));
        }
    }

    /// <inheritdoc cref="GameController.isBehind"/>
    public bool isBehind => games.Values.Any(table => table.isBehind);

    public IEnumerable<ClientGameId> allGameKeys() => games.Keys;

    public ClientModel? clientModelById(ClientGameId id) => games.TryGetValue(id, out GameController? table) ? table.model : null;

    /// <summary>After another card design was chosen. Main thread.</summary>
    public void reskinCards() => forEach(table => table.guiController.guiModel?.reskinCards());

    /// <summary>One that fails harms no other.</summary>
    private void forEach(Action<GameController> action)
    {
        foreach (GameController table in games.Values)
        {
            try
            {
                action(table);
            }
            catch (Exception exception)
            {
                logger.e(exception);
                analyticsBackend.reportException(exception);
            }
        }
    }

    private void stopSpinners(Message message)
    {
        // these four are stopped when the table has shown them
        if (message is not (SeatOnPlaceMove or JoinMove or StartGameMove or ChangeNumPlayersMove))
        {
            spinnerManager.stop(message.uuid);
        }
        if (message is ResultMessage result)
        {
            spinnerManager.stop(result.forMessage);
        }
    }

    private void processJoinGame(JoinMove joinMove, int commId)
    {
        if (commId > 0 && commId != onlineConnection.currentConnectedServerId)
        {
            // given up while the answer was on its way
            return;
        }
        if (commId > 0 && (!activeGame.isOnlineSection || activeGame.clientModel is { isPlayedOnline: true }
            || games.Keys.Count(id => id.serverId == commId) >= MOST_REMOTE_TABLES))
        {
            // it came so late that the player has gone home or plays elsewhere, or nobody has asked for it
            sender.sendMessage(new LeaveMove(joinMove.gameId), commId);
            return;
        }
        var id = new ClientGameId(commId, joinMove.gameId);
        if (games.TryGetValue(id, out GameController? last) && last.isLeft)
        {
            returns[id] = [joinMove];
            return;
        }
        if (!creators.TryGetValue(joinMove.gameType ?? "", out GameControllerCreator? creator))
        {
            logger.e($"Creator of type '{joinMove.gameType}' not found");
        }
        GameController? table = commId > 0 && joinMove.status == null ? null : creator?.createGameController(commId, joinMove.gameId);
        if (table != null)
        {
            games = new(games) { [id] = table };
            table.addMessageForProcessing(joinMove);
        }
        if (table is { isJoined: true })
        {
            logger.i($"Joined '{joinMove.gameName}' on '{commId}'");
            return;
        }
        // a friend's code may lead to a game that another program plays
        logger.w($"The table '{joinMove.gameId}' of '{joinMove.gameType}' can't be shown");
        sender.sendMessage(new LeaveMove(joinMove.gameId), commId);
        inQueue.processMessage(new ResultMessage(ResultCode.GAME_DOES_NOT_EXIST, joinMove.uuid), commId);
        // it must not stand in the way of the next one
        table?.addMessageForProcessing(new LeaveMove(joinMove.gameId) { asResponse = true });
    }

    private void removeGame(ClientGameId id)
    {
        var others = new OrderedDictionary<ClientGameId, GameController>(games);
        others.Remove(id);
        games = others;
        if (returns.Remove(id, out List<Move>? waiting))
        {
            waiting.ForEach(move => handOut(move, id.serverId));
        }
    }

    private void dispatchDefaultServerMsgs(ServerMsg serverMsg, int commId)
    {
        if (serverMsg is UserInfoServerMsg)
        {
            forEach(table =>
            {
                if (table.model.serverId == commId)
                {
                    table.addMessageForProcessing(serverMsg);
                }
            });
        }
        else if (!serverMessages.process(serverMsg, commId))
        {
            logger.e($"message with type '{serverMsg.type}' not handled");
        }
    }

    private void processResult(ResultMessage result, int commId)
    {
        // an answer without a table carries table id 0, which is also that of the first local table
        if (result.code == ResultCode.USER_INITIAL_UPDATE)
        {
            serverGameInfos.userHasBeenUpdated(commId);
        }
        else if (result.code != ResultCode.GAME_DOES_NOT_EXIST
            && games.TryGetValue(new(commId, result.gameId), out GameController? table))
        {
            table.addMessageForProcessing(result);
        }
        // a remote table that is gone: whoever has asked for it knows what to say
        else if ((result.code != ResultCode.GAME_DOES_NOT_EXIST || commId == 0) && ResultTexts.keyOf(result.code) is { } key)
        {
            inQueue.post(new UiMessage(Loc.t(key)));
        }
    }
}
