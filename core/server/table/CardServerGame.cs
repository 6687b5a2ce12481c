namespace core;

/// <summary>
/// The authoritative server of one table. Everything that happens at it, from users or from the table itself, passes
/// through <see cref="processMove"/> under the table's lock.
/// </summary>
public abstract class CardServerGame
{
    private const int DEALING_PAUSE_MS = 200;
    private const int COCKTAIL_INTERVAL_MS = 1000;
    private const int COCKTAIL_CHANCES = 10000;
    private const int COCKTAILS = 5;

    private static readonly Logger logger = new("CardServerGame");

    private readonly object gate = new();
    private readonly Dictionary<int, MoveProcessor> processors = [];
    private volatile bool isPaused;

    /// <summary>Tells how the game of a mission has ended; null when everybody knows.</summary>
    private Action? untoldResult;
    private long lastCocktailCheck;

    protected CardServerGame(CardServerGameModel model, Config config, MessageSender sender, Timer timer)
    {
        (this.model, this.config, this.timer) = (model, config, timer);
        gameSender = new GameSender(sender, model.users);
        addProcessor(StartGameMove.TYPE, new StartGameMoveProcessor(this));
        addProcessor(SeatOnPlaceMove.TYPE, new SeatOnPlaceMoveProcessor(this));
        addProcessor(StandUpMove.TYPE, new StandUpMoveProcessor(this));
        addProcessor(SpyMove.TYPE, new SpyMoveProcessor(this));
        addProcessor(JoinMove.TYPE, new JoinMoveProcessor(this));
        addProcessor(ResetScoreMove.TYPE, new ResetScoreMoveProcessor(this));
        addProcessor(LeaveMove.TYPE, new LeaveMoveProcessor(this));
        addProcessor(FinishGameMove.TYPE, new FinishGameMoveProcessor(this));
        addProcessor(StopGameMove.TYPE, new StopGameMoveProcessor(this));
        addProcessor(KickUserMove.TYPE, new KickUserMoveProcessor(this));
        addProcessor(ChangeNumPlayersMove.TYPE, new ChangeNumPlayersMoveProcessor(this));
        addProcessor(DealCardsMove.TYPE, new DealCardsMoveProcessor(this));
        addProcessor(ChatMove.TYPE, new ChatMoveProcessor(this));
        addProcessor(PlayerToPlayerMove.TYPE, new PlayerToPlayerMoveProcessor(this));
        addProcessor(ModifyGameMove.TYPE, new ModifyGameMoveProcessor(this));
        addProcessor(ShieldMove.TYPE, new ShieldMoveProcessor(this));
        addProcessor(ChangeComputerPlayerMove.TYPE, new ChangeComputerPlayerMoveProcessor(this));
    }

    public CardServerGameModel model { get; }
    public GameSender gameSender { get; }
    public Config config { get; }
    public Timer timer { get; }

    /// <summary>How many moves the table was asked for. While the number stays, so does the table.</summary>
    public int moves { get; private set; }

    /// <summary>While set, the table does nothing by itself. Any thread may set it without waiting for the table.</summary>
    public bool paused
    {
        get => isPaused;
        set => isPaused = value;
    }

    /// <summary>The first processor of a type stays.</summary>
    public void addProcessor(int type, MoveProcessor processor)
    {
        if (!processors.TryAdd(type, processor))
        {
            logger.w($"trying to override server processor {type}");
        }
    }

    public void replaceProcessor(int type, MoveProcessor processor) => processors[type] = processor;

    public void processMove(Move move, int commId)
    {
        lock (gate)
        {
            moves++;
            if (move is StartGameMove or ResetScoreMove or ModifyGameMove or ChangeNumPlayersMove)
            {
                // what comes next changes what it would tell
                tellResult();
            }
            if (processors.TryGetValue(move.type, out MoveProcessor? processor))
            {
                processor.process(move, commId);
            }
            else
            {
                logger.e($"un-processable move '{move.type}'");
            }
            if (move is not FinishGameMove)
            {
                countDecidedGame();
            }
        }
    }

    /// <summary>
    /// Counts for the mission as soon as the last card is played: the player may leave, or the program end, before he has
    /// seen it and is told.
    /// </summary>
    public void countDecidedGame()
    {
        if (model.hasMission && checkStatus(CardStatus.WAIT_FOR_FINISH))
        {
            processOwn(new FinishGameMove());
        }
    }

    public void tellResultLater(Action tell) => untoldResult = tell;

    /// <summary>False when there was nothing new to tell.</summary>
    public bool tellResult()
    {
        (Action? tell, untoldResult) = (untoldResult, null);
        tell?.Invoke();
        return tell != null;
    }

    /// <summary>Does something with the table while nobody else touches it.</summary>
    public T whileLocked<T>(Func<T> action)
    {
        lock (gate)
        {
            return action();
        }
    }

    public void whileLocked(Action action)
    {
        lock (gate)
        {
            action();
        }
    }

    /// <summary>The same, unless somebody is busy with the table.</summary>
    public void ifFree(Action action)
    {
        if (Monitor.TryEnter(gate))
        {
            try
            {
                action();
            }
            finally
            {
                Monitor.Exit(gate);
            }
        }
    }

    /// <summary>One look at what is due: dealing, a computer's move, finish, restart. True when the table ended itself.</summary>
    public virtual bool checkForStatus()
    {
        lock (gate)
        {
            if (doNotCheckStatus())
            {
                return false;
            }
            processCocktails();
            if (untoldResult != null && !model.pendingDestruction)
            {
                if (checkLastTurnDiff(config.serverGameConfig.waitForFinish))
                {
                    tellResult();
                }
                return false;
            }
            if (checkForStatusGameSpecific())
            {
                return false;
            }
            if (checkStatus(CardStatus.WAIT_DEALING) && checkLastTurnDiff(DEALING_PAUSE_MS))
            {
                processOwn(new DealCardsMove());
            }
            else if (checkForDestroy())
            {
                destroyGame();
                return true;
            }
            else if (waitingMove())
            {
                checkPlayerOnTurn(model.status().playerOnTurn);
            }
            else if (checkStatus(CardStatus.WAIT_FOR_FINISH) && checkLastTurnDiff(config.serverGameConfig.waitForFinish))
            {
                processOwn(new FinishGameMove());
            }
            else if (checkForStart())
            {
                if (model.status().result.hasTotalWinner() && isOrdinary)
                {
                    processOwn(new ResetScoreMove());
                    model.finishedWithTotalWinner = true;
                }
                else
                {
                    processOwn(new StartGameMove());
                }
            }
            return false;
        }
    }

    /// <summary>The game's own first step of a look; true ends it.</summary>
    protected virtual bool checkForStatusGameSpecific() => false;

    public bool checkStatus(int gameStatus)
    {
        lock (gate)
        {
            return model.game.checkStatus(gameStatus);
        }
    }

    protected virtual bool waitingMove() => checkStatus(CardStatus.WAIT_FOR_MOVE);

    /// <summary>Milliseconds that a computer lets pass before its move.</summary>
    protected virtual long waitForComputerMove() => 750;

    /// <summary>Makes the move of a computer's seat, at this skill from 0 to 1.</summary>
    public abstract void playComputerMove(int place, float skill, int senderId);

    /// <summary>More milliseconds than this have passed since the clients had shown the last move.</summary>
    protected bool checkLastTurnDiff(long diff) => timer.millis() - model.movesPlayed.prevMoveExpiredAt() > diff;

    protected void processOwn(Move move) => processMove(move, CardServerGameModel.GAME_SENDER_ID);

    private void checkPlayerOnTurn(int place)
    {
        if (model.game.model.players.isComputer(place))
        {
            if (checkLastTurnDiff(waitForComputerMove()))
            {
                playComputerMove(place, model.computerSkill, CardServerGameModel.GAME_SENDER_ID);
            }
        }
        else if (!model.lifecycleParams.singlePlayer && !model.isAmongFriends && isOrdinary
            && model.numPlayers() > 1 // nobody waits for whoever plays alone
            && checkLastTurnDiff(config.serverGameConfig.waitForKick)
            && model.users.findUserBySeatingPlace(place) is { } idle)
        {
            processMove(new StandUpMove(place), idle.id());
        }
    }

    /// <summary>Neither a mission nor a race is played here.</summary>
    private bool isOrdinary => !model.hasMission && !model.isRace;

    private bool doNotCheckStatus() =>
        paused || (model.lifecycleParams.singlePlayer && isOrdinary && model.users.findOperator() is not { seatOnPlace: >= 0 });

    private bool checkForStart()
    {
        if (!model.lifecycleParams.autoStart || model.missionFinished
            || (model.lifecycleParams.singlePlayer && model.finishedWithTotalWinner))
        {
            return false;
        }
        ServerGameConfig times = config.serverGameConfig;
        return (checkStatus(CardStatus.NOT_STARTED) && checkLastTurnDiff(times.waitFixedGameRestart))
            || (checkStatus(CardStatus.FINISHED) && checkLastTurnDiff(
                model.finishedWithTotalWinner ? times.waitFinishedGameRestart : times.waitFixedGameRestart));
    }

    private bool checkForDestroy()
    {
        string? reason = null;
        if (model.pendingDestruction)
        {
            reason = "pending destruction";
        }
        else if (!model.lifecycleParams.infinite)
        {
            bool idle = isOrdinary && !model.status().isGameActiveAndPlaying()
                && checkLastTurnDiff(config.serverGameConfig.waitForNotStartedGame);
            bool empty = model.users.size() == 0 && checkLastTurnDiff(config.serverGameConfig.waitForEmptyGame);
            reason = idle ? "is idle" : empty ? "is empty" : null;
        }
        if (reason != null)
        {
            logger.d($"game {model.id} {reason} and will be destroyed");
        }
        return reason != null;
    }

    private void destroyGame()
    {
        logger.d($"Game {model.id} inactive and should be removed");
        foreach (GameUser user in model.users.findAllUsers())
        {
            processMove(new LeaveMove(model.id), user.id());
        }
    }

    /// <summary>Once some person gave a present, computers now and then give one too.</summary>
    private void processCocktails()
    {
        long now = timer.steadyMillis();
        if (now - lastCocktailCheck < COCKTAIL_INTERVAL_MS)
        {
            return;
        }
        lastCocktailCheck = now;
        if (!PlayerToPlayerMove.userSentCocktail
            || Random.Shared.Next(COCKTAIL_CHANCES) >= config.serverGameConfig.giftsFrequency * model.numPlayers())
        {
            return;
        }
        int giver = Random.Shared.Next(model.numPlayers());
        if (model.game.model.players.isComputer(giver))
        {
            processOwn(new PlayerToPlayerMove
            {
                gameId = model.id, action = PlayerToPlayerMove.GIFT_ACTION, player1 = giver,
                player2 = Random.Shared.Next(model.numPlayers()), present = "cocktail_" + Random.Shared.Next(COCKTAILS),
            });
        }
    }
}
