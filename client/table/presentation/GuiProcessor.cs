using core;

namespace client;

/// <summary>
/// One table in the scene, and what the presentation of most messages has in common. Delays and durations are seconds
/// from now; a backlog makes things faster. Main thread only.
/// </summary>
public abstract class GuiProcessor(
    ClientModel clientModel, GuiProcessorHelper services, GuiController controller, AnimationScheduler scheduler)
{
    private const float FASTEST = 0.3f;
    private const float FAN_SECONDS = 0.2f;
    private const float SHORTEST_FAN_SECONDS = 0.1f;
    private const float FAN_DELAY = 0.1f;
    private const float MARKER_SECONDS = 0.25f;

    public ClientModel clientModel { get; } = clientModel;
    public GuiProcessorHelper helper { get; } = services;
    public AnimationScheduler scheduler { get; } = scheduler;
    public CardAnimations cardAnimations { get; private set; } = null!;
    public SeatAnimations seats { get; private set; } = null!;

    /// <summary>False for a table that couldn't be shown.</summary>
    public bool isBuilt => controller.guiModel != null;

    /// <summary>Exists from the join to the leave.</summary>
    public GuiModel guiModel => controller.guiModel ?? throw new InvalidOperationException("the player has not joined this table");

    public int ownSeat => clientModel.ownSeatOnPlace();
    public CardStatus status => clientModel.status!;

    protected abstract GuiModel createGuiModel();

    /// <summary>A game says there where its cards lie.</summary>
    protected virtual CardAnimations createCardAnimations() => new(guiModel, scheduler);

    /// <summary>The cards that the seat on turn may play now.</summary>
    protected abstract List<string> validMoves();

    public void forWatchers(Action<TableWatcher> tell)
    {
        foreach (TableWatcher watcher in helper.tableWatchers)
        {
            tell(watcher);
        }
    }

    /// <summary>Keys of what the players are told about other rules than before.</summary>
    public virtual IEnumerable<string> changedRules(ModifyGameMove move, CardSettings settings) => [];

    public void build()
    {
        controller.guiModel = createGuiModel();
        cardAnimations = createCardAnimations();
        seats = new SeatAnimations(guiModel, scheduler);
    }

    public static float speedUp(float lag) => lag < 1 ? 1 : Math.Max(FASTEST, 1 / lag);

    public bool isTable(int serverId, int gameId) => (serverId, gameId) == (clientModel.serverId, clientModel.gameId);

    /// <summary>Shows whose turn it is, what may be played and the points. Gives the time at which it is shown.</summary>
    public float processStatus(float delay, float lag)
    {
        float landed = delay;
        if (status.isGameActiveAndPlaying() && status.playerOnTurn >= 0)
        {
            for (int seat = 0; seat < status.numPlayers; seat++)
            {
                processCardsInHand(seat, seat == status.playerOnTurn && seat == ownSeat, delay, lag);
            }
            delay += fanSeconds(lag) + FAN_DELAY;
        }
        // colour, marker and points change when the card has landed that changes them
        if (landed > 0)
        {
            scheduler.scheduleAction(showStatus, landed);
        }
        else
        {
            showStatus();
        }
        return delay;
    }

    /// <summary>Greys what can't be played, lets the rest be picked up, and lays the fan anew.</summary>
    public virtual void processCardsInHand(int seat, bool onTurn, float delay, float lag)
    {
        GuiCardBox hand = guiModel.playerCards(seat);
        List<string> valid = onTurn && !clientModel.speculatedMoves.hasMove() ? validMoves() : [];
        scheduler.scheduleAction(() =>
        {
            foreach (GuiCard card in hand.cards)
            {
                card.droppable = valid.Contains(card.hash);
                card.disabled = onTurn && !card.droppable;
                card.outlined = card.droppable;
            }
        }, delay);
        cardAnimations.rescheduleHand(hand, seat, fanSeconds(lag), delay + FAN_DELAY);
    }

    public void updatePlayerOnTurnIndicator()
    {
        bool shown = status.waitingForMove() && status.playerOnTurn >= 0;
        guiModel.playerOnTurnIndicator.setActive(shown);
        if (!status.isGameActiveAndPlaying())
        {
            guiModel.currentPlayerOnTurn = -1;
        }
        if (shown)
        {
            seats.movePlayerOnTurnIndicator(status.playerOnTurn, MARKER_SECONDS);
        }
    }

    public void processUsers()
    {
        for (int seat = 0; seat < status.numPlayers; seat++)
        {
            PlayerInfo? player = clientModel.playerInfo(seat);
            guiModel.playerInfos[seat].adjust(player);
            guiModel.playerInfos[seat].changeAnimal(player?.animal ?? "");
            guiModel.playerCards(seat).adjustColider(seat, seat == ownSeat);
        }
        forWatchers(watcher => watcher.seatsChanged(clientModel));
    }

    public void processPoints()
    {
        for (int seat = 0; seat < status.result.numPlayers; seat++)
        {
            guiModel.playerInfos[seat].setPoints(pointsOf(seat));
        }
    }

    /// <summary>
    /// What stands on a seat's plate: the total, unless a game counts something else there. Null for nothing: missions have no match.
    /// </summary>
    protected virtual string? pointsOf(int seat) =>
        clientModel.isMission ? null : FormattableString.Invariant($"{status.result.teamTotalPoints(status.result.findTeam(seat))}");

    /// <summary>Tells the menus whose turn it is, once the table has shown it.</summary>
    public void updatePlayerOnTurnMenu(Move move, float delay)
    {
        if (move.status is { } news)
        {
            scheduler.scheduleAction(() => tellOnTurn(news.playerOnTurn), delay);
        }
    }

    public void tellOnTurn(int seat) =>
        helper.inQueue.post(GameMovesProcedureMessage.playerOnTurn(seat, clientModel.gameId, onTurnForceReset: true));

    /// <summary>The player has taken his seat, and its table is in focus: the time of his mission runs.</summary>
    public virtual void seated()
    {
        if (clientModel is { isOffline: true, isMission: true }
            && helper.missionPool.findLocalMissionById(clientModel.missionId)?.missionConstraints.hasTimeLimit() == true)
        {
            guiModel.timer.start();
        }
    }

    /// <summary>Leads the camera to the own seat.</summary>
    public virtual void lookAtTable()
    {
        guiModel.turnRoom(ownSeat);
        helper.cameraAnimations.setTarget(
            guiModel.defaultCameraAngle, guiModel.orientationRatio, guiModel.freeSide, status.numPlayers, guiModel.table.position);
    }

    /// <summary>The server took the seat from the player: he goes on watching, where he may take another. False when he is there.</summary>
    public bool watchFromLobby()
    {
        if (clientModel is not { isOffline: false, active: true, userHasLeft: false, isDuel: false }
            || helper.activeGame.lobby is not { } lobby || helper.menuManager.activeMenu == lobby)
        {
            return false;
        }
        helper.menuManager.activate(lobby);
        return true;
    }

    public void reorganizePlaces(float duration)
    {
        seats.reorganizePlaces(duration);
        guiModel.reorganizeTable();
    }

    /// <summary>Gathers all cards, then shows the table as it is between two games.</summary>
    public void fillDealBox(Move move)
    {
        cardAnimations.putAllCardsToDealBox();
        processStatus(0, 0);
        updatePlayerOnTurnMenu(move, 0);
        processUsers();
    }

    private static float fanSeconds(float lag) => Math.Max(SHORTEST_FAN_SECONDS, FAN_SECONDS * speedUp(lag));

    private void showStatus()
    {
        guiModel.statusChanged();
        processPlayerOnTurn();
        processPoints();
    }

    private void processPlayerOnTurn()
    {
        bool playing = status.isGameActiveAndPlaying();
        for (int seat = 0; seat < status.numPlayers; seat++)
        {
            GuiPlayerInfo plate = guiModel.playerInfos[seat];
            bool onTurn = seat == status.playerOnTurn && status.waitingForMove();
            plate.animal?.gameState(playing, onTurn);
            plate.displayTimer(onTurn && clientModel.isTimeoutActive(), clientModel.moveTimeout());
            plate.setTimerValue(0);
            if (onTurn)
            {
                helper.inGameMenu.setTimerValue(clientModel.gameId, seat, 0);
            }
        }
        if (status.waitingForMove() && clientModel.isTimeoutActive())
        {
            helper.playerTimerAnimations.startTimerAnimation(guiModel, status.playerOnTurn);
        }
        else
        {
            helper.playerTimerAnimations.removeTimerAnimation(guiModel);
        }
        updatePlayerOnTurnIndicator();
    }
}
