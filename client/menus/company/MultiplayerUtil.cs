using core;

namespace client;

/// <summary>The ways to the tables of the remote server and to the seats there, for all menus that lead to them. Main thread.</summary>
public class MultiplayerUtil(
    ServerGameInfos serverGameInfos, ActiveGame activeGame, ClientSender clientSender, SpinnerManager spinnerManager,
    CardSettingsStorage cardSettingsStorage, ShieldService shieldService, OnlineConnectionManager onlineConnectionManager, InQueue inQueue,
    MainThreadExecutor mainThreadExecutor) : TableWatcher, ClientMessageProcessor
{
    private const int JOIN_SECONDS = 3;
    private const int SEAT_SECONDS = 5;
    private const int LEFT_CONNECTION_SECONDS = 10;

    /// <summary>Rooms asked for since the player was last let into one: some may be gone, though still on the list.</summary>
    private readonly HashSet<int> tried = [];

    /// <summary>The wish to join that came with a typed code.</summary>
    private volatile int codeRequest = -1;

    /// <summary>At the table to which he is on his way: he gets that one and no other.</summary>
    public bool hasSeatThere { get; set; }

    /// <summary>The player is at a remote table, with or without a seat.</summary>
    public bool isUserInMultiplayerRoom => activeGame.clientModel is { isOffline: false } table && table.serverId == activeGame.activeServerId;

    /// <summary>A room may be gone that still stands on the list: then the player is led to the next one.</summary>
    public bool process(Message message, int commId)
    {
        if (message is ResultMessage { code: ResultCode.GAME_DOES_NOT_EXIST } refusal && commId > 0)
        {
            inQueue.post(new UiMessage(Loc.t(refusal.forMessage == codeRequest ? "message.unknown_code" : "message.game_not_exists")));
            mainThreadExecutor.executeFixedTick(() =>
            {
                if (activeGame.activeMultiplayer && commId == activeGame.activeServerId)
                {
                    serverGameInfos.checkAndSendRefresh(commId);
                    rejoinPublicOnlineGameIfNotJoined();
                }
            });
        }
        return false;
    }

    /// <summary>For a menu that is nothing without the server: it closes when there is none.</summary>
    /// <param name="connected">Called only if the menu is still open: the player doesn't wait for it.</param>
    public void connect(Menu menu, Action connected) => onlineConnectionManager.connect(silent: false, keepItSeconds: -1,
        () =>
        {
            if (menu.isOpen)
            {
                connected();
            }
            else if (!activeGame.isOnlineSection)
            {
                // others may still need it
                onlineConnectionManager.connect(silent: true, LEFT_CONNECTION_SECONDS, null, null);
            }
        },
        () =>
        {
            if (menu.isOpen)
            {
                inQueue.post(GameMovesProcedureMessage.openMenu("intro"));
            }
        });

    /// <summary>From a table to where the player has come from. Strangers meet anywhere: there he needs the server no more.</summary>
    public void goHome()
    {
        if (activeGame.activeMultiplayer)
        {
            inQueue.post(GameMovesProcedureMessage.exitGame(menu: "intro"));
            onlineConnectionManager.disconnect(backToIntro: true);
        }
        else
        {
            inQueue.post(GameMovesProcedureMessage.exitGame());
        }
    }

    /// <summary>Back to the start screen, and away from the server.</summary>
    public void disconnect()
    {
        onlineConnectionManager.disconnect(backToIntro: true);
        inQueue.post(GameMovesProcedureMessage.openMenu("intro"));
    }

    /// <summary>To the first public room on the list that hasn't refused him.</summary>
    /// <param name="excludeGameId">Not to this one, which the player has just left.</param>
    public void rejoinPublicOnlineGameIfNotJoined(int excludeGameId = -1)
    {
        if (!isUserInMultiplayerRoom && serverGameInfos.gamesOnServer(activeGame.activeServerId)
            .Find(game => game.id != excludeGameId && !tried.Contains(game.id)) is { } room)
        {
            join(room);
        }
    }

    public void joinPredefinedGameId(int gameId)
    {
        if (serverGameInfos.gamesOnServer(activeGame.activeServerId).Find(game => game.id == gameId) is { } room)
        {
            join(room);
        }
    }

    public void join(GameInfo room)
    {
        tried.Add(room.id);
        join(new JoinMove { gameId = room.id, gameType = room.gameType });
    }

    /// <param name="code">As the player has typed it: no table may have it.</param>
    /// <inheritdoc cref="join(JoinMove, Action?)" path="/param"/>
    public void join(int code, Action ended)
    {
        var move = new JoinMove { gameId = -1, code = code, gameType = activeGame.activeGameType };
        codeRequest = move.uuid;
        join(move, ended);
    }

    /// <param name="ended">When the server has answered, or has not in time.</param>
    public void join(JoinMove move, Action? ended = null)
    {
        move.settings = cardSettingsStorage.storedCardSettings(move.gameType!);
        clientSender.sendMessage(move, activeGame.activeServerId);
        spinnerManager.start(move.uuid, Loc.t("spinner.joining_room"), JOIN_SECONDS, ended);
    }

    public void seatOnPlace(int place)
    {
        if (activeGame.clientModel is { isOffline: false } table)
        {
            SeatOnPlaceMove move = seatMove(table, place);
            clientSender.sendMessage(move, table.serverId);
            spinnerManager.start(move.uuid, Loc.t("spinner.seating"), SEAT_SECONDS);
        }
    }

    public void joinedGame(ClientModel table)
    {
        if (table.isOffline)
        {
            return;
        }
        tried.Clear();
        if (activeGame.clientModel is { isOffline: false } last && last.serverId == table.serverId && last.gameId != table.gameId)
        {
            clientSender.sendMessage(new LeaveMove(last.gameId), last.serverId);
        }
        // who has set a table for his friends sits there first
        if (!hasSeatThere && table is { code: >= 0, users.Count: 1 })
        {
            clientSender.sendMessage(seatMove(table, place: 0), table.serverId);
        }
    }

    public void seated(ClientModel table)
    {
        // there the server chooses the seat: nobody has told it of the shield
        if (table.isTournament || table.isDuel)
        {
            clientSender.sendMessage(new ShieldMove { gameId = table.gameId, shield = shieldService.shield }, table.serverId);
        }
    }

    private SeatOnPlaceMove seatMove(ClientModel table, int place) => new()
    {
        gameId = table.gameId, place = place, shield = shieldService.shield, settings = cardSettingsStorage.storedCardSettings(table.gameType),
    };
}
