/*
 * Offers what a player may do at a table, on two pages of one dialog: the list of buttons and the
 * choice of a number of players. isChoosingPlayers says which page is seen, and choosePlayers is
 * the one place that changes it. Most buttons only post messages to the InQueue, and update
 * derives from ActiveGame which of them are visible. A paid restart goes through CoinPayment first
 * and then takes the same path as a plain start.
 */
using core;

namespace client;

/// <summary>The pause at a table: play on, begin anew, with other numbers of players, or leave.</summary>
public class GameMenu(
    InQueue inQueue, ActiveGame activeGame, CoinStatus coinStatus, CoinPayment coinPayment, PricingManager pricingManager, PlayableGame mainGame,
    MultiplayerUtil multiplayerUtil, GlobalMissionPool missionPool, MissionEntry missionEntry, MissionTable missionTable)
    : Menu("game_menu", "game_menu")
{
    private const string RESTART = "restart_quick_game";
    private const int RESTART_COINS = 10;

    /// <summary>Canvas units: with room for every number of players.</summary>
    private static readonly (int upright, int lying) CHOICE_HEIGHT = (900, 800);

    private static readonly (string button, string text)[] BUTTONS =
    [
        ("resume", "common.resume"), ("restart_mission", "common.restart"), ("start_game", "common.start"), ("restart_quick_game", "common.restart"),
        ("num_players", "game_menu.number_of_players"), ("stand_up", "common.stand_up"), ("back_home", "common.home"),
    ];

    private NumPlayersGameMenu choices = null!;
    /// <summary>
    /// Title, visible section, dialog height and the effect of the back button all depend on this.
    /// </summary>
    private bool isChoosingPlayers;

    /// <summary>
    /// Label and payment both read the price here, so they follow the same rule.
    /// </summary>
    private int restartCoins => pricingManager.coins(RESTART, RESTART_COINS);

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", back);
        onClick("resume", back);
        onClick("start_game", start);
        onClick("restart_mission", () => missionTable.retry(activeGame.missionId));
        onClick("restart_quick_game", restart);
        onClick("num_players", () => choosePlayers(true));
        onClick("share", () => inQueue.post(new UiMessage(WithFriendsMenu.share(activeGame.clientModel))));
        onClick("stand_up", () => inQueue.post(GameMovesProcedureMessage.standUp()));
        onClick("back_home", multiplayerUtil.goHome);
        choices = new NumPlayersGameMenu(find("select_num_players"), mainGame.quickGames, (_, numPlayers) =>
        {
            // The new number is queued ahead of the message that leaves the menu, the same order
            // as in start.
            inQueue.post(GameMovesProcedureMessage.numPlayersMessage(numPlayers));
            inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
        });
        coinStatus.initialize(root);
    }

    /// <summary>
    /// A menu that was left on the choice of players opens with its buttons again; choosePlayers
    /// also runs update.
    /// </summary>
    protected override void opened(GameMovesProcedureMessage request) => choosePlayers(false);

    public override void localize()
    {
        foreach ((string button, string text) in BUTTONS)
        {
            setText(button, Loc.t(text));
        }
        choices.localize();
        showTitle();
    }

    public override void update()
    {
        bool isPlaying = activeGame.isActiveAndPlaying;
        bool decides = activeGame.decidesOnGames;
        find("buttons").setActive(!isChoosingPlayers);
        find("select_num_players").setActive(isChoosingPlayers);
        // Resume is missing only for a player who decides on games while none is running; he gets
        // "start_game" instead. Once a game runs he sees resume and the paid restart. Who doesn't
        // decide has resume in both cases.
        find("resume").setActive(isPlaying || !decides);
        find("restart_mission").setActive(activeGame is { isMission: true, isOffline: true });
        find("start_game").setActive(decides && !isPlaying);
        find("restart_quick_game").setActive(decides && isPlaying);
        find("restart_quick_game").setText("num_coins", restartCoins.ToString());
        // Without a table the code counts as 0, which hides the share button.
        int code = activeGame.clientModel?.code ?? 0;
        find("share").setActive(code > 0);
        setText("share", $"{Loc.t("common.share")} {code}");
        find("num_players").setActive(decides && choices.supportsChangeNumberOfPlayers(activeGame.gameType));
        // nobody only looks on where the players have paid or fight for a place
        find("stand_up").setActive((activeGame.activeMultiplayer || activeGame.activeWithFriends) && activeGame.seatOnPlace >= 0);
        choices.show(activeGame.gameType, activeGame.numPlayers);
        // Outside an offline mission this stays null without a search, and the note about leaving
        // is hidden.
        LocalMission? mission = activeGame is { isMission: true, isOffline: true } ? missionPool.findLocalMissionById(activeGame.missionId) : null;
        find("leaving").setActive(mission != null);
        if (mission != null)
        {
            int coins = missionEntry.coinsFor(mission);
            // At 0 coins the text without a price is used.
            setText("leaving", Loc.t(coins > 0 ? "game_menu.leaving_costs" : "game_menu.leaving", coins));
        }
        // The choice gets a fixed height, while the list of buttons is fitted up to a limit for
        // each orientation.
        if (isChoosingPlayers)
        {
            find("menu_content").area!.height = inUnits(CHOICE_HEIGHT);
        }
        else
        {
            fitDialog("buttons", mostUpright: 1560, mostLying: 980);
        }
    }

    private void choosePlayers(bool choosing)
    {
        // Set before the calls below, since showTitle and update read it.
        isChoosingPlayers = choosing;
        choices.askAgain();
        showTitle();
        update();
    }

    private void showTitle() => setText("title", Loc.t(isChoosingPlayers ? "game_menu.number_of_players" : "common.menu"));

    /// <summary>From the choice of players back to the menu, from there back to the table.</summary>
    private void back()
    {
        if (isChoosingPlayers)
        {
            choosePlayers(false);
            return;
        }
        inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
    }

    private void start()
    {
        inQueue.post(GameMovesProcedureMessage.startGame());
        inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
    }

    private void restart()
    {
        // If pay returns false, nothing is posted here and the running game goes on.
        if (coinPayment.pay(RESTART, restartCoins, GamesPersister.STORAGE_KEY))
        {
            start();
        }
    }
}
