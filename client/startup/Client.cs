using core;

namespace client;

/// <summary>The running client: connects its parts with the frames and ticks of the program, and starts its workers.</summary>
public class Client(
    SerializersPool serializersPool, GlobalLocalization localization, LanguageKeeper languageKeeper, MenuManager menuManager,
    SpinnerManager spinnerManager, UiMessages uiMessages, UpdateScript updateScript, MainThreadExecutor mainThreadExecutor,
    LocalMessagesController localMessages, DragCardListener dragCardListener, PlayerTouchListener playerTouchListener,
    CameraInputController cameraInput, CameraAnimations cameraAnimations, PlayerTimerAnimations playerTimerAnimations,
    MainCamera mainCamera, CameraSnapshotTaker snapshotTaker, BackgroundManager backgroundManager, AudioManager audioManager,
    DeepLinks deepLinks, StartupFlow startupFlow, InQueue inQueue, ClientLoopers clientLoopers, EnergyManager energyManager,
    ServicesInitializer servicesInitializer, IntegrityChecker integrityChecker, ServerComponent localServer)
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

    /// <summary>The tables of the server inside the program are joined from now on.</summary>
    public void connect() => inQueue.processMessage(
        new LocalServerConnectProcedureMessage(LocalServerConnectProcedureMessage.STATUS_INITIAL), -1);

    /// <summary>The splash is gone: the player hears and sees the game.</summary>
    public void open()
    {
        audioManager.activate();
        deepLinks.splashScreenDone();
        startupFlow.proceed();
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
        updateScript.registerUpdateListener("main_thread_executor", mainThreadExecutor);
        updateScript.registerUpdateListener("drag_card", dragCardListener);
        updateScript.registerUpdateListener("player_touch", playerTouchListener);
        updateScript.registerUpdateListener("camera_animations", cameraAnimations);
        updateScript.registerUpdateListener("player_timer_animations", playerTimerAnimations);
        updateScript.registerFixedTickListener("main_thread_executor", mainThreadExecutor);
        updateScript.registerFixedTickListener("local_messages", localMessages);
        updateScript.registerFixedTickListener("spinner", spinnerManager);
        updateScript.registerFixedTickListener("camera_input", cameraInput);
        updateScript.registerFixedTickListener("integrity_checker", integrityChecker);
        updateScript.registerLateFrameListener("main_camera", mainCamera);
        updateScript.registerLateFrameListener("camera_snapshot", snapshotTaker);
        updateScript.registerOrientationChangeListener("ui_messages", uiMessages);
        menuManager.registerOrientationChangeListener(updateScript);
        updateScript.connect();
        deepLinks.boot();
    }
}
