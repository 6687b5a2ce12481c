using client;
using core;
using crazyeights;
using engine;
using Microsoft.Extensions.DependencyInjection;
using Xunit;

namespace tests;

/// <summary>The whole client with the server inside the program, without a window, and somebody who plays what is allowed.</summary>
public sealed class OfflinePlayer : IDisposable
{
    private const double FRAME_SECONDS = 0.02;

    /// <summary>A frame is followed by a rest of a thousandth of a second.</summary>
    private const int TIMES_AS_FAST = 20;

    private readonly Server server;
    private readonly Client client;
    private readonly ServiceProvider services;

    public OfflinePlayer(string gameType, int numPlayers)
    {
        Scene.clear();
        Resources.source = new PlainArt();
        var texts = new app.ResourceTexts();
        var store = new MemoryStore();
        var component = new ServerComponent(ConfigReader.load(texts, "configs/local_server"), store, FastTime.create(TIMES_AS_FAST));
        server = component.server();
        Stage.build();
        services = ClientComposition.build(ConfigReader.load(texts, "configs/client"), store, texts, component.connectionListener(),
            FastTime.create(TIMES_AS_FAST));
        client = get<Client>();
        server.start();
        client.start();
        server.serverGames.createFixedGame(gameType, gameType, numPlayers, "", new ServerGameLifecycleParams(false, true, true));
        client.connect();
        Application.fixedTick.add(client.fixedTick);
        waitFor(() => get<ServerGameInfos>().gamesOnServer(0).Count == 1);
        post(new SinglePlayerConnectProcedureMessage(gameType, gameType));
        waitFor(() => table?.ownSeatOnPlace() >= 0);
    }

    public ClientModel? table => get<ActiveGame>().clientModel;

    public T get<T>() where T : notnull => services.GetRequiredService<T>();

    public void post(Message message) => get<InQueue>().post(message);

    public void waitFor(Func<bool> condition, int mostFrames = 20000)
    {
        for (int i = 0; !condition(); i++)
        {
            Assert.True(i < mostFrames, $"nothing happens any more; the table is {table?.status?.gameStatus}");
            Application.advance(FRAME_SECONDS);
            Thread.Sleep(1);
        }
    }

    /// <summary>What the player sees of his hand and may pick up.</summary>
    public List<GuiCard> playable => table is { } model && model.ownSeatOnPlace() >= 0 && get<ActiveGame>().guiModel is { } gui
        ? [.. gui.playerCards(model.ownSeatOnPlace()).cards.Where(card => card.droppable)]
        : [];

    public void Dispose()
    {
        Application.fixedTick.removeAll();
        Application.frame.removeAll();
        Application.lateFrame.removeAll();
        client.pause();
        server.stop();
        Scene.clear();
        Resources.source = null;
    }
}
