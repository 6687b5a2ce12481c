using System.Globalization;
using core;
using engine;

namespace client;

/// <summary>
/// The player's seat among other people outlasts a program that was killed: the server keeps it for a while, as after any break,
/// and the next start leads him back. What the dead program had begun can't be continued without its memory; so its conversation
/// ends, and he comes to the same place anew.
/// </summary>
public class KeptSeat : TableWatcher
{
    private const char SEPARATOR = '|';

    /// <summary>From the server's answer until the table is shown.</summary>
    private const float COMING_SECONDS = 3;

    private readonly ActiveGame activeGame;
    private readonly ConnectionPool connectionPool;
    private readonly OnlineConnectionManager onlineConnectionManager;
    private readonly ServerGameInfos serverGameInfos;
    private readonly MultiplayerUtil multiplayerUtil;
    private readonly MultiplayerPublicGamesSubMenu publicGames;
    private readonly TournamentsMenu tournaments;
    private readonly DuelMenu duels;
    private readonly MainThreadExecutor mainThreadExecutor;
    private readonly InQueue inQueue;
    private readonly CachedStorageItem<string> stored;
    private volatile Seat? claimed;

    public KeptSeat(
        KeyValueStore store, ActiveGame activeGame, ConnectionPool connectionPool, OnlineConnectionManager onlineConnectionManager,
        ServerGameInfos serverGameInfos, MultiplayerUtil multiplayerUtil, MultiplayerPublicGamesSubMenu publicGames,
        TournamentsMenu tournaments, DuelMenu duels, MainThreadExecutor mainThreadExecutor, InQueue inQueue)
    {
        (this.activeGame, this.connectionPool, this.onlineConnectionManager) = (activeGame, connectionPool, onlineConnectionManager);
        (this.serverGameInfos, this.multiplayerUtil, this.publicGames) = (serverGameInfos, multiplayerUtil, publicGames);
        (this.tournaments, this.duels, this.mainThreadExecutor, this.inQueue) = (tournaments, duels, mainThreadExecutor, inQueue);
        stored = new(store, "remote_seat", "", text => text.Length == 0 || Seat.parse(text) != null);
        serverGameInfos.updated.add(serverId => mainThreadExecutor.executeFixedTick(() => join(serverId)));
    }

    /// <param name="key">What leads to the table beside its id: its code, or the number of its tournament or duel; -1 for a public one.</param>
    private record Seat(string section, int gameId, int key, int place, string token)
    {
        public bool isAskedFor { get; set; }

        public static Seat? parse(string text) => text.Split(SEPARATOR) is [var section, var gameId, var key, var place, var token]
            && int.TryParse(gameId, CultureInfo.InvariantCulture, out int game) && int.TryParse(key, CultureInfo.InvariantCulture, out int number)
            && int.TryParse(place, CultureInfo.InvariantCulture, out int seat) ? new Seat(section, game, number, seat, token) : null;

        public string write() => string.Join(SEPARATOR, section, gameId.ToString(CultureInfo.InvariantCulture),
            key.ToString(CultureInfo.InvariantCulture), place.ToString(CultureInfo.InvariantCulture), token);
    }

    /// <summary>After the start. Without a seat that the server still keeps, the player notices nothing, unless he had paid for it.</summary>
    public void claim()
    {
        claimed = onlineConnectionManager.isConfigured ? Seat.parse(stored.value) : null;
        forget();
        if (claimed is { } seat)
        {
            onlineConnectionManager.presentToken(seat.token, isGone);
        }
        else
        {
            isGone();
        }
    }

    /// <summary>True when the server speaks of the dead program's conversation. Any thread.</summary>
    public bool isAnswered(ReconnectTokenServerMsg answer, int commId)
    {
        if (claimed is not { } seat || answer.token != seat.token)
        {
            return false;
        }
        // with a goodbye, which frees the seat
        connectionPool.removeConnection(commId);
        if (answer.reconnectAccepted)
        {
            mainThreadExecutor.executeFixedTick(() => goBack(seat));
        }
        else
        {
            mainThreadExecutor.executeFixedTick(isGone);
        }
        return true;
    }

    public void seated(ClientModel table)
    {
        if (!table.isOffline && connectionPool.connection(table.serverId) is { } connection)
        {
            int key = table.isDuel ? table.duelId : table.isTournament ? table.missionId : table.code;
            stored.value = new Seat(activeGame.activeSection, table.gameId, key, table.ownSeatOnPlace(), connection.reconnectToken).write();
        }
    }

    public void seatsChanged(ClientModel table)
    {
        if (table.isOffline || table != activeGame.clientModel)
        {
            return;
        }
        if (claimed is { } seat && seat.gameId == table.gameId && table.ownSeatOnPlace() < 0 && table.userSeatOnPlace(seat.place) == null)
        {
            claimed = null;
            multiplayerUtil.hasSeatThere = false;
            multiplayerUtil.seatOnPlace(seat.place);
        }
        else if (table.ownSeatOnPlace() < 0)
        {
            forget();
        }
    }

    public void ranOutOfTime(ClientModel table, int place)
    {
        if (!onlineConnectionManager.wasJustCutOff)
        {
            // a duel goes on without him
            if (!table.isDuel)
            {
                inQueue.post(new UiMessage(Loc.t("message.time_is_up")));
            }
        }
        else if (table.isTournament)
        {
            comeToTournament(table.missionId, table.gameId);
        }
        else
        {
            multiplayerUtil.seatOnPlace(place);
        }
    }

    public void leftGame(ClientModel table)
    {
        if (!table.isOffline)
        {
            forget();
        }
    }

    private void forget()
    {
        if (stored.value.Length > 0)
        {
            stored.value = "";
        }
    }

    private void isGone()
    {
        claimed = null;
        duels.tellBrokenOff();
    }

    private void goBack(Seat seat)
    {
        if (!activeGame.activeIntro)
        {
            // he has begun something else
            isGone();
            return;
        }
        activeGame.activeSection = seat.section;
        if (activeGame.activeMultiplayer)
        {
            publicGames.joinGameIdOnConnect = seat.gameId;
        }
        else if (activeGame.activeTournament)
        {
            comeToTournament(seat.key, seat.gameId);
            claimed = null;
        }
        inQueue.post(GameMovesProcedureMessage.openMenu(activeGame.lobby!));
        onlineConnectionManager.connect(silent: true, keepItSeconds: -1, () => serverGameInfos.checkAndSendRefresh(activeGame.activeServerId), null);
    }

    /// <summary>There the server gives him the seat, when the menu has its list.</summary>
    private void comeToTournament(int tournament, int table) =>
        tournaments.joinFriend(new FriendOnlineStatus { tournamentId = tournament, gameId = table });

    /// <summary>The server has told its rooms, so it knows the player. Tables behind a code and those of duels are not among them.</summary>
    private void join(int serverId)
    {
        if (serverId > 0 && serverId == activeGame.activeServerId && (activeGame.activeWithFriends || activeGame.activeDuel)
            && claimed is { isAskedFor: false } seat)
        {
            seat.isAskedFor = multiplayerUtil.hasSeatThere = true;
            JoinMove way = activeGame.activeDuel ? new JoinMove { gameId = seat.gameId, duelId = seat.key } : new JoinMove { gameId = -1, code = seat.key };
            way.gameType = activeGame.activeGameType;
            // a table that is gone must not cost him his seat at the next one
            multiplayerUtil.join(way, () => Tweens.delayedCall(COMING_SECONDS, () =>
            {
                multiplayerUtil.hasSeatThere = false;
                duels.tellBrokenOff();
            }));
        }
    }
}
