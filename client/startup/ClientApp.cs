using core;
using engine;
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>
/// Starts the game step by step, one each tick, behind the splash: the server inside the program, the client, its tables.
/// Then hands the program's pauses and its end to both. Main thread only.
/// </summary>
public class ClientApp
{
    private readonly GameConfigs games;
    private readonly KeyValueStore store;
    private readonly TextResources texts;
    private readonly SplashScreenUtil splash;
    private readonly Action[] steps;
    private int nextStep;
    private Server? server;
    private Client? client;
    private bool isConnected;
    private bool minimised;
    private bool paused;

    public ClientApp(GameConfigs games, KeyValueStore store, TextResources texts)
    {
        (this.games, this.store, this.texts) = (games, store, texts);
        EngineUtil.setMainThread(Thread.CurrentThread);
        OrientationManager.restoreShape(store);
        // the bar of the splash fills from the side where reading begins
        TextDirection.language = new LanguageKeeper(store).culture();
        Stage.build();
        splash = new SplashScreenUtil(new Timer());
        steps = [waitForTitle, startServer, startClient, createInitialGames, connect, waitForSplash, uncover];
        Application.fixedTick.add(fixedTick);
        Application.paused.add(pause);
        Application.quitting.add(quit);
    }

    /// <summary>What the client is made of, from the first step on.</summary>
    public IServiceProvider? services { get; private set; }

    private bool isStarted => nextStep == steps.Length;
    private MenuManager menuManager => services!.GetRequiredService<MenuManager>();
    private bool hasRemoteTable => services!.GetRequiredService<ClientGames>().allGameKeys().Any(id => id.serverId > 0);

    private void fixedTick()
    {
        if (nextStep is var step && step < steps.Length)
        {
            nextStep++;
            try
            {
                steps[step]();
                splash.moveProgress((1 + (float)nextStep / steps.Length) / 2);
            }
            catch (Exception exception)
            {
                // going on without one of the steps would show an empty window, and could save an empty game over the real one
                Log.exception(exception);
                splash.showFailure(games.mainGameConfig.name + " can't start: " + exception.Message);
                Application.fixedTick.remove(fixedTick);
                nextStep = -1;
            }
        }
        if (isConnected)
        {
            client!.fixedTick();
        }
        if (isStarted)
        {
            adjustPause();
            server!.checkOnMainThread();
        }
    }

    private void waitForTitle()
    {
        if (!SplashScreenUtil.isShown)
        {
            nextStep--;
        }
    }

    private void startServer()
    {
        services = ClientComponent.build(games, store, texts);
        client = services.GetRequiredService<Client>();
        var component = services.GetRequiredService<ServerComponent>();
        component.server().start();
        component.questManager().initialize(games.mainGame);
        server = component.server();
    }

    private void startClient()
    {
        client!.start();
        menuManager.prepare(services!.GetRequiredService<StartupFlow>().nextMenu);
    }

    /// <summary>One table of each game, unless it was saved: as large as the last time, if that is possible.</summary>
    private void createInitialGames()
    {
        var settingsStorage = services!.GetRequiredService<SettingsStorage>();
        foreach (QuickGame game in games.main.quickGames)
        {
            if (!server!.serverGames.hasGameOfType(game.gameType, game.tableName))
            {
                server.serverGames.createFixedGame(
                    game.gameType, game.tableName, game.numPlayersFor(settingsStorage.numPlayers(game.gameType)),
                    ServerGameLifecycleParams.LOCAL, game.additionalInfo);
            }
        }
    }

    private void connect()
    {
        client!.connectToLocalServer();
        isConnected = true;
    }

    private void waitForSplash()
    {
        if (!splash.isExpired)
        {
            nextStep--;
            return;
        }
        client!.open();
    }

    /// <summary>The first menu already stands below when the splash leaves.</summary>
    private void uncover()
    {
        if (!menuManager.isOpen)
        {
            nextStep--;
            return;
        }
        splash.removeSplashScreen();
        adjustPause();
    }

    private void pause(bool nowMinimised)
    {
        minimised = nowMinimised;
        if (isStarted)
        {
            adjustPause();
        }
    }

    /// <summary>The start itself is never paused: workers that begin before everything is loaded could save an empty game.</summary>
    private void adjustPause()
    {
        // others wait for the player at a remote table, and the server there for a sign of life
        bool isPause = minimised && (paused || !hasRemoteTable);
        if (paused == isPause)
        {
            return;
        }
        paused = isPause;
        if (paused)
        {
            server!.stop();
            client!.pause();
        }
        else
        {
            server!.resume();
            client!.resume();
        }
    }

    /// <summary>Only a server that has read its tables may save them.</summary>
    private void quit()
    {
        server?.stop();
        client?.pause();
    }
}
