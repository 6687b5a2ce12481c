/*
 * Lists the menus and menu states to be drawn, each with the steps that bring it about and clear
 * it away. A sample is plain data: its actions run only when somebody calls them, before the menu
 * opens, after it has opened, and at the end. They act on the one shared client, so what a sample
 * changes lasts into later ones unless its end undoes it. Which samples an edition can show is
 * decided by isThere, which looks them up in NEEDS. The helpers further down press buttons and
 * turn the running table into one of a mission or a public one, and back.
 */
using client;
using core;
using engine;

namespace app;

/// <summary>How one menu, or one state of it, is brought on the screen.</summary>
/// <param name="name">The menu's own name; a state follows after a slash.</param>
public record MenuSample(string name)
{
    /// <summary>
    /// Both intro and intro/race give intro. NEEDS is compared with this and with the full name, so
    /// its entry friends covers friends/none as well, while in_game/race covers that state alone. A
    /// sample met by several entries must satisfy each: multiplayer/eight_seats needs the multi
    /// card and a table for eight.
    /// </summary>
    public string menu => name.Split('/')[0];

    /// <summary>For menus that are opened for something.</summary>
    public GameMovesProcedureMessage request { get; init; } = GameMovesProcedureMessage.openMenu(name.Split('/')[0]);

    /// <summary>Over a running game; all others lie over the room of the first menu.</summary>
    public bool isAtTable { get; init; }

    /// <summary>What a server or another menu would have told before.</summary>
    public Action? before { get; init; }

    /// <summary>From the open menu to the state.</summary>
    public Action? after { get; init; }

    /// <summary>Takes away what would stay over the next menu.</summary>
    public Action? end { get; init; }
}

/// <summary>
/// The samples of all menus, in the order in which they are drawn. A menu that needs nothing but the player's profile
/// needs no line here.
/// </summary>
public static class MenuSamples
{
    /// <summary>
    /// Start and stop must name the same id, or the spinner would stay over the next menu.
    /// </summary>
    private const int SPINNER = 1;
    /// <summary>
    /// Shared by touchPlayer and the request for change_computer_player, so both are about the same
    /// opponent.
    /// </summary>
    private const int TOUCHED_SEAT = 1;
    /// <summary>
    /// One sample is made for each, and the last needs seven presses of the next button, so this
    /// must not exceed the pages that the tutorial has.
    /// </summary>
    private const int TUTORIAL_PAGES = 8;
    /// <summary>
    /// A full minute, so that the messages don't run out before the state is drawn; the sample's
    /// end hides them without waiting for it.
    /// </summary>
    private const int MESSAGE_MS = 60_000;

    /// <summary>What an edition must have for a menu with all its states, or for one state; all others are everywhere.</summary>
    private static readonly (Func<bool> isMet, string[] states)[] NEEDS =
    [
        (() => get<PlayableGame>().hasOpponents,
        [
            "change_animal", "change_computer_player", "chat_menu", "score_menu", "in_game/player_card", "in_game/drinks", "in_game/presents",
            "game_menu/strangers",
            // the puzzle's levels begin without it
            "quest_road/start",
        ]),
        (() => get<PlayableGame>().quickGames is not ([] or [{ numPlayers.Length: 1 }]), ["quick_game_select"]),
        (() => get<PlayableGame>().quickGames.Any(game => game.numPlayers.Length > 1), ["game_menu/players"]),
        (() => get<GameConfig>().friendsSupported, ["friends"]),
        (() => offers("daily"), ["quest_road/day", "in_game/daily_mission", "daily_mission_completed_menu"]),
        (() => offers("race"), ["intro/race", "intro/no_race", "quest_list/race", "race_road", "in_game/race", "race_finished_menu"]),
        (() => offers("friend"), ["with_friends_menu"]),
        (() => offers("multi"), ["multiplayer"]),
        (() => CompanySamples.seatsFor(8) == 8, ["multiplayer/eight_seats"]),
        (() => offers("tour"), ["tournaments", "ranking_menu", "in_game/tournament"]),
        (() => CompanySamples.hasTeams, ["duel/result_of_teams"]),
    ];

    /// <summary>Whether this edition has it.</summary>
    public static bool isThere(MenuSample sample) =>
        NEEDS.All(need => !(need.states.Contains(sample.menu) || need.states.Contains(sample.name)) || need.isMet());

    /// <summary>
    /// Makes new samples on each call and asks the tutorial at that time whether its pages belong
    /// in the list. A new sample that connects should end with CompanySamples.leave, and one that
    /// alters the purpose of the running table with something that sets it back, such as
    /// endMission, because the next sample at the table finds the same client. The samples made
    /// with MissionSamples stand last and have no end, so nothing here undoes what they did for one
    /// that is added behind them. A state that needs something special of the edition also needs an
    /// entry in NEEDS, under its full name.
    /// </summary>
    public static MenuSample[] all() =>
    [
        new("daily_free_coins_menu"),
        new("daily_free_coins_menu/claimed") { after = () => press("free_coins_menu", "button_claim") },
        // it would open the day's coins by itself
        new("intro") { before = () => get<DailyFreeCoinsChecker>().rewardClaimed(), after = () => ShownRoad.tellQuests() },
        new("intro/server")
        {
            before = () => { get<DailyFreeCoinsChecker>().rewardClaimed(); CompanySamples.connect(); }, after = () => ShownRoad.tellQuests(),
            end = CompanySamples.leave,
        },
        new("intro/spinner")
        {
            after = () => get<SpinnerManager>().start(SPINNER, Loc.t("spinner.starting_game"), 100), end = () => get<SpinnerManager>().stop(SPINNER),
        },
        new("intro/toast") { after = () => get<UiMessages>().show(Loc.t("reward_menu.energy_granted")), end = () => get<UiMessages>().hideAll() },
        new("intro/nothing_saved")
        {
            before = () => get<DailyFreeCoinsChecker>().rewardClaimed(),
            after = () =>
            {
                // The coins are read when the state is brought up, so the text agrees with what
                // the client holds at that moment.
                get<UiMessages>().show(Loc.t("message.game_rescued", 214, get<CoinManager>().numCoins()), MESSAGE_MS);
                // The path is only text for the message; nothing is read or written there. It is
                // long on purpose of the sample's content: two sentences and a path have to fit
                // into one message.
                get<UiMessages>().show(
                    $"{Loc.t("message.nothing_saved")} {Loc.t("message.not_saved.no_access", "/home/robin/.local/share/crazy-eights")}", MESSAGE_MS);
            },
            end = () => get<UiMessages>().hideAll(),
        },
        new("intro/rate_menu")
        {
            before = () => get<DailyFreeCoinsChecker>().rewardClaimed(),
            after = () => get<ReviewFlow>().launch(() => { }, _ => { }), end = () => press("rate_menu", "button_later"),
        },
        new("coins_reward_menu") { before = () => get<CoinsRewardMenu>().setCoins("", 50, null, null) },
        new("coins_reward_menu/claimed")
        {
            before = () => get<CoinsRewardMenu>().setCoins("", 50, null, null), after = () => press("coins_reward_menu", "claim_button"),
        },
        new("quest_list") { after = () => ShownRoad.tellQuests() },
        .. pages(),
        new("quest_road") { after = () => ShownRoad.open("pirate", won: 4) },
        new("quest_road/day") { before = () => get<ActiveGame>().activeDailyMissions = true, after = () => ShownRoad.open("day_3", won: 2) },
        new("quest_road/start") { after = () => { ShownRoad.open(ShownRoad.last, won: 8); ShownRoad.openPanel(); } },
        new("intro/no_race") { before = () => { get<DailyFreeCoinsChecker>().rewardClaimed(); CompanySamples.connect(); }, end = CompanySamples.leave },
        new("intro/race") { before = () => { get<DailyFreeCoinsChecker>().rewardClaimed(); CompanySamples.connect(); RaceSamples.tell(won: 4); }, end = CompanySamples.leave },
        new("quest_list/race") { before = RaceSamples.tellInList, after = () => ShownRoad.tellQuests(), end = CompanySamples.leave },
        new("race_road") { before = () => RaceSamples.tell(won: 4) },
        new("race_road/desert") { before = () => RaceSamples.tell(won: 7, "racing_desert") },
        new("race_road/level") { request = GameMovesProcedureMessage.openMenu("race_road", intParam1: 5), before = () => RaceSamples.tell(won: 5) },
        new("race_road/rewards") { before = () => RaceSamples.tell(won: 4), after = () => press("race_road_menu", "rewards_button") },
        new("race_road/no_rewards")
        {
            before = () => RaceSamples.tell(won: 4, hasRewards: false), after = () => press("race_road_menu", "rewards_button"),
        },
        new("multiplayer") { before = () => CompanySamples.enterRoom(seats: 4), end = CompanySamples.leave },
        new("multiplayer/eight_seats") { before = () => CompanySamples.enterRoom(seats: 8), end = CompanySamples.leave },
        new("multiplayer/no_room") { before = CompanySamples.connect, after = CompanySamples.tellRooms, end = CompanySamples.leave },
        new("with_friends_menu") { before = CompanySamples.connect, end = CompanySamples.leave },
        new("with_friends_menu/table") { before = CompanySamples.enterTableOfFriends, end = CompanySamples.leave },
        new("duel") { before = CompanySamples.connect, after = CompanySamples.tellClubs, end = CompanySamples.leave },
        new("duel/matching") { before = CompanySamples.connect, after = CompanySamples.findOpponents, end = CompanySamples.leave },
        new("duel/result") { before = CompanySamples.connect, after = () => CompanySamples.winDuel(isForTeams: false), end = CompanySamples.leave },
        new("duel/result_of_teams") { before = CompanySamples.connect, after = () => CompanySamples.winDuel(isForTeams: true), end = CompanySamples.leave },
        new("tournaments") { before = CompanySamples.connect, after = TournamentSamples.list, end = CompanySamples.leave },
        new("tournaments/none") { before = CompanySamples.connect, after = TournamentSamples.listNone, end = CompanySamples.leave },
        new("ranking_menu") { request = GameMovesProcedureMessage.openMenu("ranking_menu", gameId: 0, serverId: 1), after = TournamentSamples.rank },
        new("friends") { before = CompanySamples.connect, after = CompanySamples.tellFriends, end = CompanySamples.leave },
        new("friends/none")
        {
            before = CompanySamples.connect, after = () => get<FriendsMenu>().load(new MyFriendsStatusMsg()), end = CompanySamples.leave,
        },
        new("friends/no_connection") { end = () => get<UiMessages>().hideAll() },
        new("profile"),
        new("profile/server") { before = CompanySamples.connect, end = CompanySamples.leave },
        new("profile/name") { after = () => press("profile_menu", "username_button") },
        new("reward") { before = () => get<RewardMenu>().prepare("background", Room.DREAMS[0].name, Room.DREAMS[0].icon) },
        new("reward/energy") { isAtTable = true, before = () => get<RewardMenu>().prepare(RewardOffers.ENERGY, "", "") },
        new("store_menu") { isAtTable = true },
        new("store_menu/advertisement")
        {
            isAtTable = true, after = () => get<AdManager>().showReward(() => { }), end = () => press("advertisement", "button_close"),
        },
        new("in_game") { isAtTable = true },
        new("in_game/player_card") { isAtTable = true, after = touchPlayer },
        new("in_game/drinks") { isAtTable = true, after = () => { touchPlayer(); press("player_info", "gift_button"); } },
        new("in_game/presents") { isAtTable = true, after = () => { touchPlayer(); press("player_info", "give_present_button"); } },
        new("in_game/quest") { isAtTable = true, before = () => playMission(Purpose.QUEST, "pirate5"), end = endMission },
        new("in_game/daily_mission") { isAtTable = true, before = () => playMission(Purpose.DAILY_MISSION, "daily_mission_6"), end = endMission },
        new("in_game/race") { isAtTable = true, before = RaceSamples.play, end = endMission },
        new("race_finished_menu") { isAtTable = true, before = () => RaceSamples.finish(points: 35) },
        new("race_finished_menu/lost") { isAtTable = true, before = () => RaceSamples.finish(points: 0), end = endMission },
        new("in_game/duel") { isAtTable = true, before = CompanySamples.playDuel, end = TournamentSamples.leave },
        new("in_game/tournament") { isAtTable = true, before = TournamentSamples.play, end = TournamentSamples.leave },
        new("chat_menu") { isAtTable = true },
        new("change_computer_player")
        {
            isAtTable = true, request = GameMovesProcedureMessage.openMenu("change_computer_player", place: TOUCHED_SEAT),
        },
        new("game_menu") { isAtTable = true },
        new("game_menu/mission") { isAtTable = true, before = () => playMission(Purpose.QUEST, "pirate5"), end = endMission },
        new("game_menu/players") { isAtTable = true, after = () => press("game_menu", "num_players") },
        new("game_menu/strangers") { isAtTable = true, before = () => playAmongStrangers(true), end = () => playAmongStrangers(false) },
        new("score_menu") { isAtTable = true },
        new("score_menu/guest") { isAtTable = true, before = CompanySamples.visitFriend, end = () => { TournamentSamples.leave(); playAmongStrangers(false); } },
        new("score_menu/strangers") { isAtTable = true, before = () => playAmongStrangers(true), end = () => playAmongStrangers(false) },
        new("objectives_help") { isAtTable = true, before = MissionSamples.play },
        new("quest_finished_menu") { isAtTable = true, before = () => MissionSamples.win() },
        new("quest_finished_menu/claimed")
        {
            isAtTable = true, before = () => MissionSamples.win(), after = () => press("quest_finished_menu", "claim_button"),
        },
        new("quest_finished_menu/again") { isAtTable = true, before = () => MissionSamples.win(coins: 0, next: -1) },
        new("quest_finished_menu/lost") { isAtTable = true, before = MissionSamples.lose },
        new("daily_mission_completed_menu") { isAtTable = true, before = () => MissionSamples.win(isDaily: true, coins: 10) },
    ];

    /// <summary>The start screen has a card for it.</summary>
    private static bool offers(string card) =>
        get<IntroCardsConfig>().introCardsLists(hasServer: true) is var lists && lists.landscape.Concat(lists.portraitOnline).Contains(card);

    /// <summary>
    /// Asks the shown client on each call, so no service is held from one sample to the next.
    /// </summary>
    private static T get<T>() where T : notnull => ShownClient.get<T>();

    /// <summary>
    /// Calls the button's click handlers directly, without a touch, so it works even where
    /// something covers the button. The holder is the name of an object in the menu, which may
    /// differ from the sample's: the sample tutorial has its button in tutorial_menu. Holder and
    /// button must exist by then, so a button in a panel can be pressed only after the step that
    /// opens the panel.
    /// </summary>
    private static void press(string holder, string button) =>
        EngineUtil.findObject(EngineUtil.findInMenu(holder), button).get<Button>()!.clicked.invoke();

    /// <summary>The table is played for a mission, which is half done and ends soon.</summary>
    private static void playMission(Purpose purpose, string questId)
    {
        // The mission ends 599000 ms from now, one second short of ten minutes, and 8 of its 20
        // move attempts are entered. Its id 1 is the one that the table is given below, which ties
        // the two together.
        var mission = new LocalMission
        {
            generalInfo = new() { missionId = 1, questId = questId, validUntil = get<core.Timer>().localMills() + 599000, entryFee = 20 },
            gameInfo = new() { gameType = get<GameConfigs>().mainGame, numPlayers = 4 },
            missionConstraints = new() { maxMoveAttempts = 20, moveAttempts = 8, timeLimit = 85 },
            objectives = MissionSamples.objectives(most: 3),
        };
        get<ClientLocalMissionPool>().addMission(mission);
        // The status is worked out from the mission itself, so it agrees with the attempts and
        // objectives above. Change those and it follows.
        get<ClientLocalMissionPool>().addMissionStatus(get<LocalMissionCalculators>().processResult(mission, secondTry: false));
        // Needs a running table: clientModel must not be null, which is why the samples that come
        // here are marked isAtTable.
        ClientModel table = get<ActiveGame>().clientModel!;
        (table.purpose, table.missionId, table.questId) = (purpose, 1, questId);
        // Comes last, because what is shown depends on the purpose that has just been set.
        showPoints(table);
    }

    /// <summary>
    /// Takes the table back to a quick game, also for samples that RaceSamples has set up. The
    /// mission stays in the pool, and the table keeps its missionId and questId; only the purpose
    /// changes.
    /// </summary>
    private static void endMission()
    {
        ClientModel table = get<ActiveGame>().clientModel!;
        table.purpose = Purpose.QUICK_GAME;
        // The table must be told again, or it would go on showing what belongs to the mission.
        showPoints(table);
    }

    /// <summary>Whether a table shows them depends on what it is played for, which no real one changes.</summary>
    private static void showPoints(ClientModel table) => ShownClient.tell(new ResetScoreMove { gameId = table.gameId });

    /// <summary>At a public table, between two games.</summary>
    private static void playAmongStrangers(bool isPublic)
    {
        // Called with true before a menu and with false at its end. The second call doesn't
        // restore remembered values but sets those of a quick game that waits for a move, so it
        // can also follow other samples, as it does for score_menu/guest.
        ActiveGame activeGame = get<ActiveGame>();
        // Section, purpose and status change together, so that the client doesn't see a public
        // table in the section of quick games or the other way round.
        activeGame.activeSection = isPublic ? "multiplayer" : "quick_game";
        (activeGame.clientModel!.purpose, activeGame.clientModel.status!.gameStatus) =
            isPublic ? (Purpose.MULTIPLAYER, CardStatus.FINISHED) : (Purpose.QUICK_GAME, CardStatus.WAIT_FOR_MOVE);
    }

    /// <summary>Each page of the tutorial, in editions that have one.</summary>
    private static IEnumerable<MenuSample> pages() => Enumerable.Range(1, get<Tutorial>().available() ? TUTORIAL_PAGES : 0).Select(page =>
        new MenuSample(page == 1 ? "tutorial" : $"tutorial/{page}")
        {
            before = () => get<Tutorial>().reset(),
            after = () =>
            {
                // Each sample starts from the first page, since its before resets the tutorial.
                // Page 1 needs no press, and page 3 needs two, with turned at 1 and 2.
                for (int turned = 1; turned < page; turned++)
                {
                    press("tutorial_menu", "next_button");
                }
            },
        });

    /// <summary>
    /// Opens the panel by a direct call instead of a touch on the table. The drinks and presents
    /// samples need it first, since the buttons they press are looked up in player_info.
    /// </summary>
    private static void touchPlayer() => get<InGameMenu>().playerInfoMenu.open(TOUCHED_SEAT);
}
