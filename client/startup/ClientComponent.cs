using core;
using engine;
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>Everything the client is made of; each exists once and is made when it is first needed.</summary>
public static class ClientComponent
{
    /// <param name="replace">Registers services of other makers in the place of the program's own.</param>
    public static ServiceProvider build(
        GameConfigs games, Config config, KeyValueStore store, TextResources texts, ServerComponent localServer, Timer timer,
        Action<IServiceCollection>? replace = null)
    {
        var services = new ServiceCollection();
        services.AddSingleton(config).AddSingleton(store).AddSingleton(texts).AddSingleton(timer);
        services.AddSingleton(localServer).AddSingleton(localServer.connectionListener());
        addRuntime(services);
        addServices(services);
        addTable(services);
        addMenus(services);
        addHints(services);
        addMissions(services);
        addRoads(services);
        addRaces(services);
        addTournaments(services);
        addMessageProcessors(services);
        addTableWatchers(services);
        addConfigListeners(services);
        addMissionWatchers(services);
        addListeners(services);
        services.AddSingleton(games).AddSingleton(games.main).AddSingleton(games.mainGameConfig);
        games.main.addTo(services);
        foreach (KnownGame game in games.withoutEdition)
        {
            game.addTo(services);
        }
        replace?.Invoke(services);
        return services.BuildServiceProvider(new ServiceProviderOptions { ValidateOnBuild = true });
    }

    private static void addRuntime(IServiceCollection services) => services
        .AddSingleton<SerializersPool>()
        .AddSingleton<Serializer>()
        .AddSingleton<ConnectionPool>()
        .AddSingleton<ConnectionWriters>()
        .AddSingleton(client => new ConnectionReaders(
            client.GetRequiredService<Config>(), client.GetRequiredService<ConnectionPool>(), client.GetRequiredService<InQueue>(),
            client.GetRequiredService<Serializer>()))
        .AddSingleton<ConnectionChecker>()
        .AddSingleton<ActiveServerConnections>()
        .AddSingleton<InQueue>()
        .AddSingleton<ClientSender>()
        .AddSingleton<MessageSender>(client => client.GetRequiredService<ClientSender>())
        .AddSingleton<OnlineConnectionThread>()
        .AddSingleton<OnlineConnectionTracker>()
        .AddSingleton<InternetConnectionCheck>()
        .AddSingleton<OnlineConnectionManager>()
        .AddSingleton<KeptSeat>()
        .AddSingleton<OnConnectActionsController>()
        .AddSingleton<ReconnectTokenServerMsgProcessor>()
        .AddSingleton<ServerMsgController>()
        .AddSingleton<ServerGameInfos>()
        .AddSingleton<ClientGames>()
        .AddSingleton<LocalServerConnectProcedure>()
        .AddSingleton<SinglePlayerConnectProcedure>()
        .AddSingleton<GameMovesProcedure>()
        .AddSingleton<ProcedureManager>()
        .AddSingleton<LocalMessagesController>()
        .AddSingleton<Dispatcher>()
        .AddSingleton<ClientWorker>()
        .AddSingleton(_ => new BackgroundThreadExecutor())
        .AddSingleton<ClientLoopers>()
        .AddSingleton<MainThreadExecutor>()
        .AddSingleton<UpdateScript>()
        .AddSingleton<OrientationManager>()
        .AddSingleton<SpinnerManager>()
        .AddSingleton<UiMessages>()
        .AddSingleton<SavingNotice>()
        .AddSingleton<ActiveGame>()
        .AddSingleton<IntegrityChecker>()
        .AddSingleton<TermsOfServiceManager>()
        .AddSingleton<DeepLinks>()
        .AddSingleton<StartupFlow>()
        .AddSingleton<Client>();

    private static void addServices(IServiceCollection services) => services
        .AddSingleton(client => BuildSettings.load(client.GetRequiredService<TextResources>()))
        .AddSingleton<LanguageKeeper>()
        .AddSingleton<GlobalLocalization>()
        .AddSingleton<UserInfoStorage>()
        .AddSingleton<SettingsStorage>()
        .AddSingleton<CoreSettingsStorage>()
        .AddSingleton<RatingStorage>()
        .AddSingleton<Lifecycle>()
        .AddSingleton<IntroCardsConfig>()
        .AddSingleton<NotificationLocalization>()
        .AddSingleton<NotificationsManager>()
        .AddSingleton<GameNotifications>()
        .AddSingleton<DesktopMessage>()
        .AddSingleton<DesktopNotifications>()
        .AddSingleton<NotificationScheduler>(client => client.GetRequiredService<DesktopNotifications>())
        .AddSingleton<NotificationService>()
        .AddSingleton<RemoteFiles>()
        .AddSingleton<ContentLoader>()
        .AddSingleton<ConfigLoader>()
        .AddSingleton<ReviewFlow, RateMenu>()
        .AddSingleton<RateManager>()
        .AddSingleton<TipsManager>()
        .AddSingleton<NewContent>()
        .AddSingleton<ServicesInitializer>()
        .AddSingleton<AnalyticsService>(client => new LocalReports(
            Application.dataFolder.Length == 0 ? "" : Path.Combine(Application.dataFolder, "reports"),
            client.GetRequiredService<BackgroundThreadExecutor>(), client.GetRequiredService<Timer>()))
        .AddSingleton<AnalyticsBackend>()
        .AddSingleton<Analytics>()
        .AddSingleton<SpendingStats>()
        .AddSingleton<UserPlayedGames>()
        .AddSingleton<UserConversionEvents>()
        .AddSingleton<CardSettingsStorage>()
        .AddSingleton<PlayerProfile>()
        .AddSingleton<Statistics>()
        .AddSingleton<UserInfoService>()
        .AddSingleton<ImageRepository>()
        .AddSingleton<FacebookService>()
        .AddSingleton<AppleService>()
        .AddSingleton<SyncMsgProcessor>()
        .AddSingleton<Unlocks>()
        .AddSingleton<AvatarService>()
        .AddSingleton<FrameService>()
        .AddSingleton<AnimalsService>()
        .AddSingleton<QuestService>()
        .AddSingleton<CoinManager>()
        .AddSingleton<CoinPayment>()
        .AddSingleton<EnergyManager>()
        .AddSingleton<PricingManager>()
        .AddSingleton<PricingUpdater>()
        .AddSingleton<InvestmentManager>()
        .AddSingleton<DailyFreeCoinsChecker>()
        .AddSingleton<PresentBoxCoinsChecker>()
        .AddSingleton<TimedItems>()
        .AddSingleton<BoosterPayment>()
        .AddSingleton<ShieldService>()
        .AddSingleton<InterstitialStrategy>()
        .AddSingleton<AdProvider, HouseAds>()
        .AddSingleton(client => new AdNetwork("house", client.GetRequiredService<AdProvider>(), client.GetRequiredService<MainThreadExecutor>()))
        .AddSingleton<AdManager>();

    private static void addTable(IServiceCollection services) => services
        .AddSingleton<AnimalsRepo>()
        .AddSingleton<AudioManager>()
        .AddSingleton<BackgroundManager>()
        .AddSingleton<BackgroundsService>()
        .AddSingleton<MainCamera>()
        .AddSingleton<CameraAnimations>()
        .AddSingleton<GameCameraRotater>()
        .AddSingleton<CameraSnapshotTaker>()
        .AddSingleton<PlayerTimerAnimations>()
        .AddSingleton<CameraInputController>()
        .AddSingleton<GuiExtraCardsBox>()
        .AddSingleton<ClickedObject>()
        .AddSingleton<DragCardListener>()
        .AddSingleton<PlayerTouchListener>()
        .AddSingleton<GuiProcessorHelper>();

    /// <summary>Every message is offered to them in this order.</summary>
    private static void addMessageProcessors(IServiceCollection services)
    {
        // only listens to what the next one takes
        add<MultiplayerUtil>();
        add<ClientGames>();
        add<ProcedureManager>();
        add<ClientLocalMissions>();
        add<ClientTournaments>();
        add<ClientDuels>();
        add<RaceController>();
        add<FriendsController>();
        add<LocalMessagesController>();
        add<OnConnectActionsController>();

        void add<T>() where T : ClientMessageProcessor =>
            services.AddSingleton<ClientMessageProcessor>(client => client.GetRequiredService<T>());
    }

    /// <summary>They hear of every game in this order.</summary>
    private static void addTableWatchers(IServiceCollection services)
    {
        add<Statistics>();
        add<RatingStorage>();
        add<Analytics>();
        add<UserPlayedGames>();
        add<AdManager>();
        add<RateManager>();
        add<MissionTables>();
        add<EnergyManager>();
        add<RaceFinishedMenu>();
        add<MultiplayerUtil>();
        add<KeptSeat>();
        add<MultiplayerMenu>();
        add<WithFriendsMenu>();
        add<DuelMenu>();
        add<TournamentsMenu>();

        void add<T>() where T : TableWatcher => services.AddSingleton<TableWatcher>(client => client.GetRequiredService<T>());
    }

    private static void addConfigListeners(IServiceCollection services)
    {
        add<OnlineConnectionManager>();
        add<AdManager>();
        add<RateManager>();
        add<NotificationService>();
        add<IntroCardsConfig>();

        void add<T>() where T : ConfigListener => services.AddSingleton<ConfigListener>(client => client.GetRequiredService<T>());
    }

    /// <summary>They hear of every mission in this order.</summary>
    private static void addMissionWatchers(IServiceCollection services)
    {
        add<QuestFinishedMenu>();
        add<DailyMissionCompletedMenu>();

        void add<T>() where T : MissionWatcher => services.AddSingleton<MissionWatcher>(client => client.GetRequiredService<T>());
    }

    private static void addMissions(IServiceCollection services) => services
        .AddSingleton<ClientLocalMissionPool>()
        .AddSingleton<GlobalMissionPool>()
        .AddSingleton<LocalMissionCalculators>()
        .AddSingleton<LocalMissionRewards>()
        .AddSingleton<LocalMissionUpdateProcessor>()
        .AddSingleton<MissionTables>()
        .AddSingleton<ClientLocalMissions>()
        .AddSingleton<QuestMissionStatusInGameMenu>()
        .AddSingleton<MissionStatusMenu>(client => client.GetRequiredService<QuestMissionStatusInGameMenu>())
        .AddSingleton<MissionWatcher>(client => client.GetRequiredService<QuestMissionStatusInGameMenu>())
        .AddSingleton<DailyMissionStatusInGameMenu>()
        .AddSingleton<MissionStatusMenu>(client => client.GetRequiredService<DailyMissionStatusInGameMenu>())
        .AddSingleton<MissionWatcher>(client => client.GetRequiredService<DailyMissionStatusInGameMenu>());

    private static void addTournaments(IServiceCollection services)
    {
        services
            .AddSingleton<TournamentCalculators>()
            .AddSingleton<ClientTournamentPool>()
            .AddSingleton<TournamentRewards>()
            .AddSingleton<ClientTournaments>()
            .AddSingleton<TournamentStatusInGameMenu>()
            .AddSingleton<MissionStatusMenu>(client => client.GetRequiredService<TournamentStatusInGameMenu>());
        addMenu<TournamentsMenu>(services);
        addMenu<RankingMenu>(services);
    }

    private static void addRoads(IServiceCollection services)
    {
        services.AddSingleton<QuestCameraController>().AddSingleton<RoadView>().AddSingleton<QuestController>().AddSingleton<RoadMenuHandler>().AddSingleton<QuestDragListener>();
        addMenu<QuestListMenu>(services);
        addMenu<QuestRoadMenu>(services);
        // the menu reads what the road has found out
        services.AddSingleton<MissionWatcher>(client => client.GetRequiredService<QuestController>())
            .AddSingleton<MissionWatcher>(client => client.GetRequiredService<QuestRoadMenu>())
            .AddSingleton<MissionWatcher>(client => client.GetRequiredService<QuestListMenu>());
    }

    private static void addRaces(IServiceCollection services)
    {
        services.AddSingleton<RaceStorage>().AddSingleton<RaceManager>().AddSingleton<RaceController>().AddSingleton<RaceCard>()
            .AddSingleton<RaceRankings>().AddSingleton<RaceRoadController>().AddSingleton<RaceDragListener>()
            .AddSingleton<RaceStartGameSubMenu>().AddSingleton<RaceRewardsSubMenu>().AddTransient<RaceRetrySection>()
            .AddSingleton<MissionStatusMenu, RaceStatusInGameMenu>();
        addMenu<RaceRoadMenu>(services);
        addMenu<RaceFinishedMenu>(services);
    }

    /// <summary>Called in this order, each for what it can listen to.</summary>
    private static void addListeners(IServiceCollection services)
    {
        listen<MainCamera>("main_camera");
        listen<CameraInputController>("camera_input_controller");
        listen<IntegrityChecker>("integrity_checker");
        listen<EnergyManager>("energy_manager");
        listen<PlayerTimerAnimations>("player_timer_animations");
        listen<CameraAnimations>("camera_animations");
        listen<GameCameraRotater>("game_camera_rotater");
        listen<DragCardListener>("drop_card_listener");
        listen<QuestDragListener>("quest_drag_listener");
        listen<RaceDragListener>("race_drag_listener");
        listen<PlayerTouchListener>("player_touch_listener");
        listen<MainThreadExecutor>("main_thread_executor", "main_thread_executor_fixed");
        listen<QuestController>("quest_controller");
        listen<RaceRoadController>("race_road_controller");
        listen<RaceManager>("race_manager");
        listen<CameraSnapshotTaker>("camera_snapshot_taker");
        listen<LocalMessagesController>("local_message_controller");
        listen<ClientLocalMissions>("client_missions");
        listen<SpinnerManager>("spinner_manager");
        listen<UiMessages>("ui_messages");
        listen<SavingNotice>("saving_notice");
        listen<RateManager>("rate_manager");
        listen<NotificationService>("notification_service");
        listen<DesktopNotifications>("desktop_notifications");
        listen<ConfigLoader>("config_loader");

        void listen<T>(string key, string? fixedTickKey = null) where T : notnull =>
            services.AddSingleton(client => new Listener(key, client.GetRequiredService<T>(), fixedTickKey));
    }

    private static void addMenus(IServiceCollection services)
    {
        // every menu has its own
        services.AddTransient<CoinStatus>().AddTransient<EnergyStatus>().AddTransient<ExtraPresentBox>();
        services.AddSingleton<MenuManager>();
        services.AddSingleton<PresentBox>().AddSingleton<SignInButtons>().AddSingleton<IntroCardsSection>().AddSingleton<Greeting>();
        addMenu<IntroMenu>(services);
        addMenu<QuickGameSelectMenu>(services);
        addMenu<DailyFreeCoinsMenu>(services);
        addMenu<TermsOfServiceMenu>(services);
        addMenu<TutorialMenu>(services);
        addMenu<MoreGamesMenu>(services);
        addMenu<CreditsInfoMenu>(services);
        addMenu<CoinsRewardMenu>(services);
        addMenu<SettingsMenu>(services);
        addMenu<ChangeLanguageMenu>(services);
        addMenu<DeleteAccountMenu>(services);
        addMenu<ProfileMenu>(services);
        addMenu<ChangeAvatarMenu>(services);
        addMenu<ChangeFrameMenu>(services);
        addMenu<ChangeAnimalMenu>(services);
        addMenu<ChangeBackgroundMenu>(services);
        addMenu<ChangeComputerPlayerMenu>(services);
        services.AddSingleton<CoreSettingsItems>().AddSingleton<RuleSwitches>().AddTransient<SpyButton>();
        services.AddSingleton<RewardOffers>();
        addMenu<RewardMenu>(services);
        addMenu<StoreMenu>(services);
        services.AddSingleton<PlayerInfoSubMenu>().AddSingleton<SelectPresentSubMenu>();
        addMenu<InGameMenu>(services);
        addMenu<ChatMenu>(services);
        addMenu<ScoreMenu>(services);
        services.AddSingleton<GameOverHandler>().AddSingleton<PictureSharing>()
            .AddSingleton<CoinsAnimation>();
        addMenu<GameMenu>(services);
        services.AddSingleton<MultiplayerUtil>().AddSingleton<MultiplayerPublicGamesSubMenu>().AddTransient<OnlineGameSeatHolderSubMenu>();
        addMenu<MultiplayerMenu>(services);
        addMenu<WithFriendsMenu>(services);
        services.AddSingleton<FriendsManager>().AddSingleton<FriendsController>();
        addMenu<FriendsMenu>(services);
        services.AddSingleton<ActiveDuel>().AddSingleton<DuelCoins>().AddSingleton<DuelClubsSubMenu>().AddSingleton<DuelMatchingUsersSubMenu>()
            .AddSingleton<DuelWinnerUsersSubMenu>().AddSingleton<ClientDuels>()
            .AddSingleton<MissionStatusMenu, DuelStatusInGameMenu>();
        addMenu<DuelMenu>(services);
        services.AddTransient<MissionResultPanel>().AddSingleton<MissionTable>();
        addMenu<QuestFinishedMenu>(services);
        addMenu<DailyMissionCompletedMenu>(services);
        addMenu<ObjectivesHelpMenu>(services);
    }

    /// <summary>Each game adds its own to them.</summary>
    private static void addHints(IServiceCollection services) => services
        .AddSingleton<UserActions>()
        .AddSingleton<AssistantUsage>()
        .AddSingleton<UserJourney>()
        .AddSingleton<AssistantServices>()
        .AddSingleton<HintPanel>()
        .AddSingleton<TableHand>()
        .AddSingleton<BuiltInAssistants>()
        .AddSingleton(client => new AssistantRepo(
            [.. client.GetRequiredService<BuiltInAssistants>().all(), .. client.GetServices<Assistant>()]))
        .AddSingleton<GameTutorial>()
        .AddSingleton<Tutorial>();

    private static void addMenu<M>(IServiceCollection services) where M : Menu =>
        services.AddSingleton<M>().AddSingleton<Menu>(client => client.GetRequiredService<M>());
}
