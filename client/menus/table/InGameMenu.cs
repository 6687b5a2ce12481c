/*
 * Holds the layer of buttons, status displays and panels over the table in focus, and passes
 * events on to the parts that each game and mission type contributes. Changes may be reported from
 * any thread: changeOnTurn hands them to the parts, and update leaves the visible work to refresh
 * through the MainThreadExecutor. refresh then reads everything anew from ActiveGame, so it needs
 * no arguments. Between such updates fixedTick keeps the turn display and the mission panels
 * current. Both do nothing while the menu is closed.
 */
using engine;

namespace client;

/// <summary>Everything that lies above a running table.</summary>
public class InGameMenu(
    InQueue inQueue, MainThreadExecutor mainThreadExecutor, ActiveGame activeGame, CoinStatus coinStatus, EnergyStatus energyStatus,
    PlayerInfoSubMenu playerInfoMenu, GameScoreMenu points, IEnumerable<GameTypeInGameMenu> gameTypeMenus,
    IEnumerable<MissionStatusMenu> missionStatusMenus, OnlineConnectionManager onlineConnectionManager, MultiplayerUtil multiplayerUtil)
    : Menu("in_game", "in_game_menu"), FixedTickListener
{
    /// <summary>
    /// Each button posts the opening of the menu beside it; a new plain way needs only an entry
    /// here and a button of that name in the scene.
    /// </summary>
    private static readonly (string button, string menu)[] WAYS =
    [
        ("home_button", "game_menu"), ("settings_button", "settings"), ("store_button", "store_menu"),
        ("chat_button", "chat_menu"),
    ];

    private readonly List<GameTypeInGameMenu> games = [.. gameTypeMenus];
    private readonly List<MissionStatusMenu> missionPanels = [.. missionStatusMenus];
    private readonly OnTurnMenuHandler onTurnMenuHandler = new(activeGame, onlineConnectionManager);

    /// <summary>The card of a player who was touched.</summary>
    public PlayerInfoSubMenu playerInfoMenu { get; } = playerInfoMenu;

    public override bool isPrimary => true;
    public override bool? menuMusic => false;
    public override SceneObject? view => root;

    public bool availableForInput => isOpen;

    public override void initialize()
    {
        base.initialize();
        foreach ((string button, string menu) in WAYS)
        {
            onClick(button, () => inQueue.post(GameMovesProcedureMessage.openMenu(menu)));
        }
        onClick("results_button", () => inQueue.post(GameMovesProcedureMessage.openMenu(activeGame.isTournament ? "ranking_menu" : "score_menu")));
        // Without a table, -1 is passed on as the seat.
        onClick("seat_button", () => multiplayerUtil.seatOnPlace(activeGame.clientModel?.lostSeat ?? -1));
        coinStatus.initialize(root);
        energyStatus.initialize(root);
        onTurnMenuHandler.initialize(root);
        playerInfoMenu.initialize(root);
        games.ForEach(game => game.initialize(find("in_game_buttons")));
        missionPanels.ForEach(panel => panel.initialize(root));
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        // A card left open from an earlier visit would otherwise still lie over the table.
        playerInfoMenu.close();
        update();
    }

    public override void localize()
    {
        setText("seat_button", Loc.t("common.seat"));
        playerInfoMenu.localize();
        games.ForEach(game => game.localize());
        missionPanels.ForEach(panel => panel.localize());
    }

    public override void orientationChange(Orientation orientation)
    {
        base.orientationChange(orientation);
        playerInfoMenu.close();
    }

    public void fixedTick()
    {
        // Ticks don't depend on the menu being shown, so they are ignored while it is closed.
        if (isOpen)
        {
            onTurnMenuHandler.update();
            missionPanels.ForEach(panel => panel.fixedTick());
        }
    }

    /// <summary>Any thread.</summary>
    public override void update() => mainThreadExecutor.executeUpdate(refresh);

    /// <summary>Any thread.</summary>
    public void changeOnTurn(bool onTurn)
    {
        onTurnMenuHandler.changeOnTurn(onTurn);
        foreach (GameTypeInGameMenu game in games)
        {
            // All games are told, not just the one in focus, so that a part whose game has lost
            // the focus gets false for both values and doesn't stay on turn.
            bool active = game.gameType == activeGame.gameType;
            game.changeOnTurn(active, active && onTurn);
        }
        // The handler has only stored the flag so far; the scene itself is changed in refresh.
        update();
    }

    /// <summary>Whole seconds that a seat has used of its turn.</summary>
    public void setTimerValue(int gameId, int player, int seconds)
    {
        onTurnMenuHandler.setTimerValue(gameId, player, seconds);
        // No part may match the game in focus, and then only the common turn display hears of the
        // time.
        activePart?.setTimerValue(gameId, player, seconds);
    }

    /// <summary>What the game of the table in focus adds.</summary>
    public GameTypeInGameMenu? activePart => games.Find(game => game.gameType == activeGame.gameType);

    /// <summary>A challenge is over after one game, with a result of its own.</summary>
    private bool hasScore => activeGame.isTournament || (!activeGame.isChallenge && (!activeGame.isDuel || points.isForDuels));

    private void refresh()
    {
        // The menu may have closed between the call of update and this run.
        if (isOpen)
        {
            onTurnMenuHandler.update();
            // a road is still seen until its table is there
            bool isAtTable = activeGame.clientModel is { userHasLeft: false };
            // False without a table as well as after the player has left it, so both cases hide
            // these parts.
            Array.ForEach(["settings_button", "store_button", "in_game_buttons"], part => find(part).setActive(isAtTable));
            // who plays alone has nobody to beat or to talk to
            bool hasCompany = isAtTable && activeGame.numPlayers > 1;
            find("chat_button").setActive(hasCompany);
            // A tournament has a score even when it is a challenge or a duel; otherwise a
            // challenge has none, and a duel only if the points menu is made for duels.
            find("results_button").setActive(hasCompany && hasScore);
            // among strangers the lobby offers the seats, in a duel nobody else may take his
            find("seat_button").setActive(activeGame is { isDuel: true, seatOnPlace: < 0, clientModel: { lostSeat: >= 0, userHasLeft: false } });
            games.ForEach(game => game.update());
            missionPanels.ForEach(panel => panel.update());
        }
    }
}
