/*
 * Fills a list with rooms of the active server and lets the player ask for a fresh one or enter a
 * room. Lists reported by serverGameInfos are passed to the main thread, where loadGames writes
 * them into reusable rows. The same pass carries out a pending initialConnect through
 * multiplayerUtil, which does the joining. initialize has to run first, since it finds the menu
 * and subscribes to the lists.
 */
using core;
using engine;

namespace client;

/// <summary>The list of public rooms. Whoever has just connected is led to one of them at once.</summary>
public class MultiplayerPublicGamesSubMenu(
    InQueue inQueue, ServerGameInfos serverGameInfos, MainThreadExecutor mainThreadExecutor, ActiveGame activeGame, Timer timer,
    SpinnerManager spinnerManager, MultiplayerUtil multiplayerUtil, GameConfigs games)
{
    private const int MAX_GAMES = 20;
    private const long REFRESH_INTERVAL_MS = 5000;
    private const int ALLOWED_REFRESHES = 3;
    private const int REFRESH_SECONDS = 3;
    private const int FEWEST_SEATS = 2;
    private const int MOST_SEATS = 8;

    /// <summary>
    /// Steady-clock milliseconds of the accepted presses. Refused ones are not added, so they don't
    /// prolong the wait.
    /// </summary>
    private readonly List<long> refreshes = [];
    /// <summary>
    /// Grows to the longest list shown so far and never shrinks. A row without a room is hidden and
    /// holds null.
    /// </summary>
    private readonly List<(SceneObject row, GameInfo? room)> rows = [];
    private SceneObject menu = null!;

    /// <summary>The next list that arrives leads the player to a room.</summary>
    public bool initialConnect { get; set; }

    /// <summary>To this one; -1 for the first on the list.</summary>
    public int joinGameIdOnConnect { get; set; } = -1;

    public void initialize(SceneObject multiplayerMenu)
    {
        menu = EngineUtil.findObject(multiplayerMenu, "public_games_menu");
        EngineUtil.findObject(multiplayerMenu, "refresh").onClick(refreshPublicGames);
        serverGameInfos.updated.add(serverId =>
        {
            if (serverId > 0)
            {
                mainThreadExecutor.executeFixedTick(() => loadGames(serverId));
            }
        });
    }

    public void localize() => rows.ForEach(item => item.row.setText("join_button", Loc.t("common.enter")));

    /// <summary>The room the player is in can't be joined again.</summary>
    public void updateGames()
    {
        foreach ((SceneObject row, GameInfo? room) in rows)
        {
            EngineUtil.findObject(row, "join_button").get<Button>()!.interactable =
                room != null && !(multiplayerUtil.isUserInMultiplayerRoom && activeGame.gameId == room.id);
        }
    }

    private void refreshPublicGames()
    {
        long now = timer.steadyMillis();
        // A sliding window: presses at 0, 1000 and 2000 ms still block one at 5000, since 0 is not
        // below 0, but one at 5001 drops the first and goes through.
        refreshes.RemoveAll(time => time < now - REFRESH_INTERVAL_MS);
        if (refreshes.Count >= ALLOWED_REFRESHES)
        {
            inQueue.post(new UiMessage(Loc.t("message.too_many_refreshes")));
            return;
        }
        refreshes.Add(now);
        int request = serverGameInfos.checkAndSendRefresh(activeGame.activeServerId);
        // A negative number gives the spinner no request to wait for. The press has been counted
        // all the same.
        if (request >= 0)
        {
            spinnerManager.start(request, Loc.t("spinner.loading_rooms"), REFRESH_SECONDS);
        }
    }

    private void loadGames(int serverId)
    {
        string[] playable = games.mainGameConfig.supportedGameTypes;
        GameInfo[] rooms = [.. serverGameInfos.gamesOnServer(serverId).Where(room => playable.Contains(room.gameType)).Take(MAX_GAMES)];
        // The active server may have changed before this ran on the main thread. After an empty
        // list initialConnect stays set, so a later list can still lead the player to a room.
        if (serverId != activeGame.activeServerId || rooms.Length == 0)
        {
            return;
        }
        SceneObject list = EngineUtil.findObject(menu, "list");
        while (rows.Count < rooms.Length)
        {
            rows.Add((createRow(list, rows.Count), null));
        }
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i] = (rows[i].row, i < rooms.Length ? rooms[i] : null);
            rows[i].row.setActive(i < rooms.Length);
            if (i < rooms.Length)
            {
                show(rows[i].row, rooms[i]);
            }
        }
        localize();
        updateGames();
        if (initialConnect && activeGame.activeMultiplayer)
        {
            enterRoom();
        }
        menu.get<ScrollView>()!.verticalPosition = 1;
    }

    /// <summary>
    /// Both wishes are cleared even if no room was found, so that later lists don't move the
    /// player.
    /// </summary>
    private void enterRoom()
    {
        if (joinGameIdOnConnect < 0)
        {
            multiplayerUtil.rejoinPublicOnlineGameIfNotJoined();
        }
        else
        {
            multiplayerUtil.joinPredefinedGameId(joinGameIdOnConnect);
        }
        (initialConnect, joinGameIdOnConnect) = (false, -1);
    }

    private SceneObject createRow(SceneObject list, int number)
    {
        SceneObject row = Resources.blueprint("menu/multiplayer/game_item");
        row.setParent(list, keepWorldPose: false);
        // The handler keeps the index and looks the room up at the click, because the row shows
        // other rooms after each load. The index must therefore stay the row's position in rows.
        EngineUtil.findObject(row, "join_button").onClick(() =>
        {
            if (rows[number].room is { } room)
            {
                multiplayerUtil.join(room);
            }
        });
        return row;
    }

    private void show(SceneObject row, GameInfo room)
    {
        // the list doesn't name a variant
        bool hasTeams = games.typeOf(room.gameType)?.isForTeams("") == true;
        // Limits only the choice of picture; the users text keeps the count as it came.
        int seats = Math.Clamp(room.numPlayers, FEWEST_SEATS, MOST_SEATS);
        row.setText("mode", Loc.t(hasTeams ? "common.team" : "common.solo"));
        row.setText("game_name", $"# {room.id}");
        row.setText("users", $"{room.numPlayers} / {room.numUsers}");
        // Team pictures take the even number below, but at least 4: 7 seats give team_6 and 2 give
        // team_4, while a solo room with 7 gives solo_7.
        EngineUtil.findObject(row, "table").get<Image>()!.sprite =
            Resources.texture(hasTeams ? $"menu/seats/team_{Math.Max(4, seats / 2 * 2)}" : $"menu/seats/solo_{seats}");
    }
}
