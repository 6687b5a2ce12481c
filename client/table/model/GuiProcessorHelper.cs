namespace client;

/// <summary>What the presentation of every table needs of the client.</summary>
public record GuiProcessorHelper(
    UserInfoService userInfoService, AnimalsRepo animalsRepo, AudioManager audioManager, CameraSnapshotTaker snapshotTaker,
    BackgroundManager backgroundManager, MainCamera mainCamera, CameraAnimations cameraAnimations, PlayerTimerAnimations playerTimerAnimations, GuiExtraCardsBox extraCards,
    InQueue inQueue, ActiveGame activeGame, ShieldService shieldService, TimedItems timedItems, BoosterPayment boosterPayment, SpinnerManager spinnerManager, CameraInputController cameraInput,
    MenuManager menuManager, InGameMenu inGameMenu, UpdateScript updateScript, core.Timer timer,
    TipsManager tipsManager, UserActions userActions, GlobalMissionPool missionPool, IEnumerable<TableWatcher> tableWatchers);
