using core;

namespace client;

/// <summary>The running client: connects its parts with the frames and ticks of the program, and starts its workers.</summary>
public class Client(
    SerializersPool serializersPool, GlobalLocalization localization, LanguageKeeper languageKeeper, MenuManager menuManager,
    SpinnerManager spinnerManager, UiMessages uiMessages, UpdateScript updateScript, IEnumerable<Listener> listeners,
    MainCamera mainCamera, BackgroundManager backgroundManager, AudioManager audioManager, DeepLinks deepLinks,
    StartupFlow startupFlow, LocalServerConnectProcedure localServerConnect, ClientLoopers clientLoopers, EnergyManager energyManager,
    ServicesInitializer servicesInitializer, ServerComponent localServer, AssistantRepo assistantRepo)
{
    /// <summary>Main thread.</summary>
    public void start()
    {
        MessageTypesInitializer.registerMessages(serializersPool);
        localServer.games.ToList().ForEach(game => game.registerMessages(serializersPool));
        Loc.initialize(localization, languageKeeper);
        spinnerManager.initialize();
        uiMessages.initialize();
        menuManager.initialize();
        servicesInitializer.initialize();
        backgroundManager.lightUp();
        mainCamera.setForMenu();
        register();
        clientLoopers.start();
    }

    /// <summary>
    /// The tables of the server inside the program are joined from now on. Before the first tick: the first connection is taken
    /// for this one, and a tick may open another.
    /// </summary>
    public void connectToLocalServer() => localServerConnect.process(
        new LocalServerConnectProcedureMessage(LocalServerConnectProcedureMessage.STATUS_INITIAL));

    /// <summary>The splash is gone: the player hears and sees the game.</summary>
    public void open()
    {
        audioManager.activate();
        startupFlow.proceed();
        menuManager.paintAhead();
        updateScript.registerFixedTickListener("assistant", assistantRepo);
    }

    public void pause()
    {
        energyManager.setUserPlaying(false);
        clientLoopers.stop();
    }

    public void resume()
    {
        clientLoopers.start();
        energyManager.setUserPlaying(true);
    }

    public void fixedTick() => updateScript.fixedTick();

    private void register()
    {
        foreach (Listener listener in listeners)
        {
            updateScript.register(listener);
        }
        menuManager.registerOrientationChangeListener(updateScript);
        updateScript.connect();
        deepLinks.boot();
    }
}
