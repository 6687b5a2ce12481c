using core;

namespace client;

/// <summary>Prices, reminders and quests: each is a file of its own, downloaded when the configuration names another version of it.</summary>
public class ContentLoader(
    BackgroundThreadExecutor backgroundThreadExecutor, MainThreadExecutor mainThreadExecutor, RemoteFiles remoteFiles, BuildSettings settings,
    GameConfig edition, PricingUpdater pricingUpdater, NotificationsManager notificationsManager, ServerComponent localServer,
    NewContent newContent, ActiveGame activeGame)
{
    private static readonly Logger logger = new("ContentLoader");

    /// <summary>Main thread only.</summary>
    public void update(Config downloadedConfig)
    {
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
        apply("pricing", () => pricingUpdater.updateFromServer(pricing));
    });

    private void updateNotifications() => download("notifications", () =>
    {
        string strategy = load(edition.notificationsUrl);
        apply("notifications", () => notificationsManager.newStrategyLoaded(strategy));
        string translations = load(edition.notificationsTranslationsUrl);
        apply("notifications", () => notificationsManager.newTranslationsLoaded(translations));
    });

    private void updateQuest() => download("quests", () =>
    {
        string quests = load(edition.questUrl);
        apply("quests", () =>
        {
            // what is new shows only beside the old ones
            ISet<string> news = localServer.questManager().checkNewContent(quests);
            // a road that is being played stays as it is until the next start
            localServer.questManager().newQuestConfigLoaded(quests, reload: !activeGame.activeQuest);
            newContent.addNewContentItem(news);
        });
    });

    private string load(string file) => remoteFiles.loadText(settings.storageAddress, file);

    private void apply(string what, Action action) => mainThreadExecutor.executeUpdate(() => download(what, action));

    /// <summary>A file that can't be had, or not be read, leaves everything as it is.</summary>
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
