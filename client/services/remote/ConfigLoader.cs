using core;

namespace client;

/// <summary>
/// Keeps the configuration current while the program runs: downloads it, merges it into the own one and tells the services
/// that keep a copy. The text is stored, so that a start without a network knows it too.
/// </summary>
public class ConfigLoader(
    BackgroundThreadExecutor backgroundThreadExecutor, MainThreadExecutor mainThreadExecutor, Config config,
    SettingsStorage settingsStorage, NewContent newContent, RateManager rateManager, NotificationsManager notificationsManager,
    NotificationService notificationService, InQueue inQueue, AdManager adManager, PricingUpdater pricingUpdater,
    ServerComponent localServer, IntroCardsConfig introCardsConfig, RemoteFiles remoteFiles, OnlineConnectionManager onlineConnection,
    BuildSettings settings, Timer timer, GameConfig edition, ActiveGame activeGame)
    : FixedTickListener
{
    private const int DOWNLOAD_INTERVAL_MS = 1_800_000;
    private const int ATTEMPT_INTERVAL_MS = 300_000;

    private static readonly Logger logger = new("ConfigLoader");

    private long lastDownload;
    private long lastAttempt;

    public void fixedTick()
    {
        long now = timer.steadyMillis();
        if (now >= Interlocked.Read(ref lastDownload) + DOWNLOAD_INTERVAL_MS && now >= lastAttempt + ATTEMPT_INTERVAL_MS)
        {
            lastAttempt = now;
            backgroundThreadExecutor.execute(loadFromServer);
        }
    }

    private void loadFromServer()
    {
        try
        {
            logger.i($"Loading config: {edition.configUrl}");
            string text = remoteFiles.loadText(settings.storageAddress, edition.configUrl);
            Config downloaded = ConfigReader.parse(text);
            Interlocked.Exchange(ref lastDownload, timer.steadyMillis());
            mainThreadExecutor.executeUpdate(() =>
            {
                updateConfig(downloaded);
                settingsStorage.lastDownloadedConfig = text;
            });
        }
        catch (Exception exception)
        {
            logger.w($"Cannot download config from server: {exception.Message} {exception.InnerException?.Message}");
            mainThreadExecutor.executeUpdate(loadConfigFromLocalStorage);
        }
    }

    /// <summary>What the last download said; if that can't be used, every service still hears the own configuration.</summary>
    private void loadConfigFromLocalStorage()
    {
        if (settingsStorage.lastDownloadedConfig.Length == 0)
        {
            return;
        }
        try
        {
            updateConfig(ConfigReader.parse(settingsStorage.lastDownloadedConfig));
        }
        catch (Exception exception)
        {
            logger.w($"the stored configuration can't be used: {exception.Message}");
            updateConfig(config);
        }
    }

    /// <summary>Main thread only.</summary>
    public void updateConfig(Config downloadedConfig)
    {
        ClientConfig own = config.clientConfig;
        own.update(downloadedConfig.clientConfig);
        onlineConnection.updateConfig(own.serversConfig[1]);
        adManager.configure();
        rateManager.requestReviewEnabled = own.requestReviewEnabled;
        notificationService.setNotificationsEnabled(own.notificationsEnabled);
        localServer.serverConfig().generalConfig.update(config.generalConfig);
        localServer.serverConfig().serverGameConfig.update(config.serverGameConfig);
        if (introCardsConfig.updateConfig(own))
        {
            inQueue.post(GameMovesProcedureMessage.updateMenus());
        }
        if (pricingUpdater.needsUpdate(downloadedConfig.pricingVersion))
        {
            backgroundThreadExecutor.execute(updatePricing);
        }
        if (notificationsManager.needsUpdate(downloadedConfig.notificationsVersion))
        {
            backgroundThreadExecutor.execute(updateNotifications);
        }
        if (localServer.questManager().needsUpdate(downloadedConfig.questVersion))
        {
            backgroundThreadExecutor.execute(updateQuest);
        }
    }

    private void updatePricing() => download("pricing", () =>
    {
        string pricing = load(edition.pricingUrl);
        mainThreadExecutor.executeUpdate(() => pricingUpdater.updateFromServer(pricing));
    });

    private void updateNotifications() => download("notifications", () =>
    {
        string strategy = load(edition.notificationsUrl);
        mainThreadExecutor.executeUpdate(() => notificationsManager.newStrategyLoaded(strategy));
        string translations = load(edition.notificationsTranslationsUrl);
        mainThreadExecutor.executeUpdate(() => notificationsManager.newTranslationsLoaded(translations));
    });

    private void updateQuest() => download("quests", () =>
    {
        string quests = load(edition.questUrl);
        mainThreadExecutor.executeUpdate(() =>
        {
            // what is new shows only beside the old ones
            ISet<string> news = localServer.questManager().checkNewContent(quests);
            // a road that is being played stays as it is until the next start
            localServer.questManager().newQuestConfigLoaded(quests, reload: !activeGame.activeQuest);
            newContent.addNewContentItem(news);
        });
    });

    private string load(string file) => remoteFiles.loadText(settings.storageAddress, file);

    /// <summary>A file that can't be had leaves everything as it is.</summary>
    private static void download(string what, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            logger.w($"Cannot download {what} from server: {exception.Message}");
        }
    }
}
