using client;
using core;
using crazyeights;
using engine;
using Microsoft.Extensions.DependencyInjection;

namespace tests;

/// <summary>The whole client with the server inside the program, without a window, and somebody who plays what is allowed.</summary>
public sealed class OfflinePlayer : IDisposable
{
    public const int TIMES_AS_FAST = 30;

    /// <summary>Long enough for the table to have shown what may be played.</summary>
    private const int LOOKING_FRAMES = 60;

    private readonly FastScene scene;
    private readonly Server server;
    private readonly Client client;
    private readonly ServiceProvider services;
    private int looked;

    public OfflinePlayer(
        string gameType, int numPlayers, KeyValueStore? store = null, Action<IServiceCollection>? replace = null, core.Timer? timer = null,
        GameConfigs? games = null)
    {
        games ??= Editions.CRAZY_EIGHTS;
        scene = new FastScene(TIMES_AS_FAST, games.mainGame);
        Stage.build();
        // at this pace the real clock would soon be past midnight, and the missions of the day new ones
        services = ClientComponent.build(
            games, store ?? new MemoryStore(), new app.ResourceTexts(), timer ?? new FrameTime(), replace, serverTimer: new FastTime(TIMES_AS_FAST));
        (server, client) = (get<ServerComponent>().server(), get<Client>());
        server.start();
        client.start();
        server.serverGames.createFixedGame(gameType, gameType, numPlayers, ServerGameLifecycleParams.LOCAL);
        client.connectToLocalServer();
        Application.fixedTick.add(client.fixedTick);
        post(new SinglePlayerConnectProcedureMessage(gameType, gameType));
        waitFor(() => table?.ownSeatOnPlace() >= 0 && get<InGameMenu>().isOpen);
    }

    public ClientModel? table => get<ActiveGame>().clientModel;

    public T get<T>() where T : notnull => services.GetRequiredService<T>();

    /// <summary>Tells the client of a remote server on this machine.</summary>
    public void useServer(int port) =>
        get<OnlineConnectionManager>().updateConfig(new ServerConnectionConfig { address = "127.0.0.1", port = port });

    public void post(Message message) => get<InQueue>().post(message);

    public static int handsBeforeCamera => Camera.main!.owner.children.Count(child => child.name.StartsWith("card_box"));

    public static SceneObject menu(string objectName) => EngineUtil.findInMenu(objectName);

    public static void press(string objectName, string button) => press(menu(objectName), button);

    public static void press(SceneObject holder, string button) =>
        EngineUtil.findObject(holder, button).get<Button>()!.clicked.invoke();

    /// <summary>To the start screen, on which nothing opens by itself; a game that begins would cover the next menu.</summary>
    public void goHome()
    {
        get<DailyFreeCoinsChecker>().rewardClaimed();
        get<GameTutorial>().cancel();
        post(GameMovesProcedureMessage.exitGame());
        waitFor(() => table == null && menu("intro").activeSelf);
    }

    /// <summary>A menu by the name that messages use.</summary>
    public void open(string name)
    {
        get<MenuManager>().activate(name);
        waitFor(() => get<IEnumerable<Menu>>().Single(menu => menu.name == name).isOpen);
    }

    public void waitFor(Func<bool> condition) => scene.waitFor(condition, describe);

    /// <summary>What the player sees of his hand and may pick up.</summary>
    public List<GuiCard> playable => table is { } model && model.ownSeatOnPlace() >= 0 && get<ActiveGame>().guiModel is { } gui
        ? [.. gui.playerCards(model.ownSeatOnPlace()).cards.Where(card => card.droppable)]
        : [];

    /// <summary>Until a card may be played; as long as none fits, he draws and passes.</summary>
    public void waitForPlayable() => waitFor(() => playable.Count > 0 || (play() && playable.Count > 0));

    /// <summary>Plays on at the table in focus; true when there was something to do.</summary>
    public bool play()
    {
        bool onTurn = table!.status!.playerOnTurn == table.ownSeatOnPlace() && table.status.waitingForMove();
        looked = onTurn && !table.speculatedMoves.hasMove() ? looked + 1 : 0;
        if (looked <= LOOKING_FRAMES)
        {
            return false;
        }
        looked = 0;
        if (playable.FirstOrDefault() is { } card)
        {
            post(GameMovesProcedureMessage.crazyEightsDropCard(card.hash, card.hash[1..2]));
            if (CrazyEightsCard.changesColor(card.hash))
            {
                post(GameMovesProcedureMessage.crazyEightsColor("R"));
            }
        }
        else
        {
            post(table.status.gameStatus == CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW
                ? GameMovesProcedureMessage.crazyEightsPass()
                : GameMovesProcedureMessage.crazyEightsDrawCard());
        }
        return true;
    }

    /// <summary>Shows an own card at the table only, so that nobody but the test answers.</summary>
    public SpeculatedMove showOnly(string card)
    {
        var move = new CrazyEightsDropCardMove
        {
            gameId = table!.gameId, place = table.ownSeatOnPlace(), card = card, nextColor = "R", speculated = true,
        };
        var own = new SpeculatedMove(move.uuid, move.place, card);
        table.speculatedMoves.add(own);
        get<ClientGames>().process(move, table.serverId);
        GuiModel shown = get<ActiveGame>().guiModel!;
        waitFor(() => shown.bottomCards().findCardByHash(card) != null);
        return own;
    }

    public string describe() => table is not { status: CrazyEightsStatus status } model ? $"no table, {get<MenuManager>().activeMenu} is open" :
        $"phase {status.gameStatus}, seat {status.playerOnTurn} on turn, own seat {model.ownSeatOnPlace()}, {status.bottomCard?.hash} in "
        + $"{status.currentColor}, +{status.stackedCards}, {model.playerCards(Math.Max(0, model.ownSeatOnPlace())).size()} in hand, playable "
        + $"{string.Join(',', playable)}, pending {model.speculatedMoves.get()}";

    public void Dispose()
    {
        client.pause();
        server.stop();
        scene.Dispose();
    }
}
