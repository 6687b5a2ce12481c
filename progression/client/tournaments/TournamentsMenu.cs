/*
 * Lists tournaments of one duration type at a time and leads the player on to a table, a ranking
 * or his reward. Opening the menu leaves a table he still holds, connects and asks for the list;
 * loadItems rebuilds the rows and, if joinFriend was called before, goes on to the friend's table.
 * While the menu is open or a tournament is played, fixedTick asks for news. The table callbacks
 * and leave() share the table's userHasLeft flag, which keeps one departure from being handled
 * twice.
 */
using core;
using engine;

namespace client;

/// <summary>
/// The lobby of the tournaments: those that run and those that are over, short or long ones, each with the player's standing,
/// the way to its tables and, in the end, the prize.
/// </summary>
public class TournamentsMenu(
    InQueue inQueue, ClientSender sender, SpinnerManager spinnerManager, UserInfoService userInfoService, ClientTournamentPool pool, TournamentCalculators calculators,
    TournamentRewards tournamentRewards, CoinsRewardMenu coinsRewardMenu, MainCamera mainCamera, MultiplayerUtil multiplayerUtil,
    ActiveGame activeGame, GameConfigs games, Timer timer) : Menu("tournaments", "tournaments_menu"), FixedTickListener, TableWatcher
{
    private const long REFRESH_STATUS_INTERVAL_MS = 30000;
    private const int LOADING_SECONDS = 5;
    private const int JOIN_SECONDS = 5;
    private const int NONE = -1;

    private readonly List<TournamentStatusMenuItem> items = [];
    private int activeDurationType = FindTournamentsMsg.DURATION_BLITZ;
    private FriendOnlineStatus? friendToJoin;
    private ClientModel? played;
    private int listRequest = NONE;
    /// <summary>
    /// Holds the uuid of a join on its way and so blocks a second one; NONE means that the player
    /// may join.
    /// </summary>
    private int joinRequest = NONE;
    private long lastRefreshed;

    public override bool isPrimary => true;
    public override bool? menuMusic => true;

    public override void initialize()
    {
        base.initialize();
        onClick("button_home", multiplayerUtil.disconnect);
        onClick("refresh_button", loadTournaments);
        onClick("duration_type_button", () =>
        {
            // Swaps 0 and 1, so it needs the two duration types to have just these values.
            activeDurationType = 1 - activeDurationType;
            localize();
            loadTournaments();
        });
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        mainCamera.setForMenu();
        leave();
        // Empties the old rows at once. An empty list leaves friendToJoin alone, so the friend's
        // table is still looked for when the real list comes.
        loadItems([]);
        // not before the server has said so
        find("no_tournaments").setActive(false);
        // The friend's duration type has to be taken over before the list is asked for: the
        // request names a single type, and his tournament would be missing from the other list.
        multiplayerUtil.connect(this, () =>
        {
            // older servers don't name it
            activeDurationType = friendToJoin is { tournamentDurationType: FindTournamentsMsg.DURATION_MARATHON or FindTournamentsMsg.DURATION_BLITZ } friend
                ? friend.tournamentDurationType : activeDurationType;
            localize();
            loadTournaments();
        });
    }

    protected override void closed()
    {
        spinnerManager.stop(listRequest);
        spinnerManager.stop(joinRequest);
        // A list that arrives after closing must not take the player to the friend's table.
        friendToJoin = null;
    }

    public override void localize()
    {
        setText("title", Loc.t("tournaments.title"));
        setText("active_title", Loc.t("tournaments.active_tournaments"));
        setText("finished_title", Loc.t("tournaments.finished_tournaments"));
        setText("no_tournaments_text", Loc.t("tournaments.none"));
        // names what a press leads to
        setText("duration_type_button", Loc.t(activeDurationType == FindTournamentsMsg.DURATION_BLITZ ? "tournaments.long" : "tournaments.short"));
        items.ForEach(item => item.localize());
    }

    /// <summary>The menu leads to his table when it is opened next.</summary>
    public void joinFriend(FriendOnlineStatus friend) => friendToJoin = friend;

    public void loadItems(List<TournamentState> tournaments)
    {
        spinnerManager.stop(listRequest);
        // A full list counts as a refresh, so the next status request waits a whole interval from
        // here.
        lastRefreshed = timer.steadyMillis();
        items.Clear();
        find("active_tournaments").destroyChildren();
        find("finished_tournaments").destroyChildren();
        // createItem puts the rows under the two parents, so those have to be emptied first; the
        // titles below depend on the new items.
        items.AddRange(tournaments.Select(createItem));
        find("active_title").setActive(items.Exists(item => !item.wasExpired));
        find("finished_title").setActive(items.Exists(item => item.wasExpired));
        find("no_tournaments").setActive(items.Count == 0);
        root.getBelow<ScrollView>()!.verticalPosition = 1;
        if (friendToJoin is { } friend && tournaments.Count > 0)
        {
            // Cleared before joining, so that the next list doesn't join again.
            friendToJoin = null;
            join(friend.tournamentId, friend.gameId);
        }
    }

    /// <summary>
    /// News of a tournament that is no longer listed finds no item and is dropped.
    /// </summary>
    public void processTournamentData(TournamentStatus status) => find(status.tournamentId)?.processStatus(status);
    public void processLeaders(TournamentLeadersMsg message) => find(message.missionId)?.processLeaders(message.leaders);

    public void fixedTick()
    {
        if (activeGame.activeServerId <= 0 || !(isOpen || activeGame.isTournament))
        {
            return;
        }
        // Exists stops at the first item that answers true, so one tick sends one request however
        // many tournaments end together.
        if (items.Exists(item => item.checkTimer()))
        {
            // prizes are known with the next list
            askForTournaments();
        }
        else if (activeGame.isTournament && timer.steadyMillis() > lastRefreshed + REFRESH_STATUS_INTERVAL_MS)
        {
            // Set when asking, not when answered, or each tick until the answer would ask again.
            // With a list loaded at 100000 ms, the first request goes out on a tick after 130000
            // ms.
            lastRefreshed = timer.steadyMillis();
            askForResults([.. items.Where(item => !item.wasExpired).Select(item => item.tournamentId)]);
        }
    }

    public void joinedGame(ClientModel table)
    {
        if (table.isTournament)
        {
            spinnerManager.stop(joinRequest);
            askForResults([table.missionId]);
        }
    }

    public void seated(ClientModel table) => played = table.isTournament ? table : played;

    public void leftGame(ClientModel table)
    {
        // A departure that began in leave() has set userHasLeft already and doesn't match here, so
        // the menu isn't opened a second time.
        if (table is { isTournament: true, active: true, userHasLeft: false } && table.serverId == activeGame.activeServerId)
        {
            // the server has closed the table
            table.userHasLeft = true;
            inQueue.post(GameMovesProcedureMessage.openMenu(name));
        }
    }

    /// <summary>Whoever thinks for too long loses his seat and comes here; his next table may be the same.</summary>
    private void leave()
    {
        // Leaves the table only if it is still the current one. The flag is set before sending, as
        // leftGame checks it.
        if (played is { userHasLeft: false } table && table == activeGame.clientModel)
        {
            table.userHasLeft = true;
            sender.sendMessage(new LeaveMove(table.gameId), table.serverId);
        }
        played = null;
    }

    private TournamentStatusMenuItem? find(int tournamentId) => items.Find(item => item.tournamentId == tournamentId);

    /// <summary>
    /// The request's uuid is also the spinner's key, by which loadItems and closed stop it.
    /// </summary>
    private void loadTournaments() => spinnerManager.start(listRequest = askForTournaments(), Loc.t("spinner.loading_tournaments"), LOADING_SECONDS);

    private int askForTournaments()
    {
        var question = new FindTournamentsMsg { durationType = activeDurationType, gameTypes = games.gameTypes(activeGame.activeGameType) };
        sender.sendMessage(question, activeGame.activeServerId);
        return question.uuid;
    }

    private void askForResults(List<int> tournaments) =>
        sender.sendMessage(new RequestMissionResultsMsg { missions = tournaments }, activeGame.activeServerId);

    /// <summary>The table opens by itself when the player has his seat.</summary>
    private void join(int tournamentId, int preferredGameId = NONE)
    {
        // While a uuid is held here, further presses do nothing; the callback given to the spinner
        // sets NONE again.
        if (joinRequest == NONE && activeGame.activeServerId > 0)
        {
            var request = new JoinGameForMissionMsg { missionId = tournamentId, preferredGameId = preferredGameId };
            joinRequest = request.uuid;
            sender.sendMessage(request, activeGame.activeServerId);
            spinnerManager.start(joinRequest, Loc.t("spinner.joining_room"), JOIN_SECONDS, () => joinRequest = NONE);
        }
    }

    private void claim(int tournamentId)
    {
        coinsRewardMenu.setCoins(
            "tournament_reward", tournamentRewards.available(tournamentId), () => tournamentRewards.claimReward(tournamentId), null);
        inQueue.post(GameMovesProcedureMessage.openMenu(coinsRewardMenu.name));
    }

    private TournamentStatusMenuItem createItem(TournamentState tournament)
    {
        int id = tournament.tournamentId;
        SceneObject row = Resources.blueprint("menu/missions/tournament_item");
        // Built before the row gets its parent, because wasExpired decides between the two lists.
        var item = new TournamentStatusMenuItem(
            row, tournament, pool.expiresAt(tournament), calculators.of(tournament), userInfoService, tournamentRewards, timer);
        row.setParent(find(item.wasExpired ? "finished_tournaments" : "active_tournaments"), keepWorldPose: false);
        EngineUtil.findObject(row, "button_play").onClick(() => join(id));
        EngineUtil.findObject(row, "button_claim_rewards").onClick(() => claim(id));
        foreach (string button in new[] { "my_rank", "leaders" })
        {
            // Both buttons open the same ranking menu, with the tournament's id passed as gameId.
            EngineUtil.findObject(row, button).onClick(() =>
                inQueue.post(GameMovesProcedureMessage.openMenu("ranking_menu", gameId: id, serverId: activeGame.activeServerId)));
        }
        return item;
    }
}
