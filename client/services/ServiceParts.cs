/*
 * Registers the background services in the dependency injection container. Types go in through the
 * part extension, some with a string, while the analytics service and the ad network have
 * factories, because they need a path or a name that the container can't supply. A factory runs
 * when its service is first resolved, so the executors, the timer and the AdProvider it asks for
 * may be registered later, but must be there by then.
 */
using engine;
using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>What goes on behind the menus: counts, reports, advertisements, reminders, the account and what it has unlocked.</summary>
public static class ServiceParts
{
    /// <summary>
    /// AdManager takes all registered AdNetwork objects, so another AddSingleton of that type would
    /// join "house" there. A network's name must match an entry of the ad configuration to be
    /// picked. With an empty data folder, Path.Combine would give the relative path "reports"; the
    /// length check prevents that.
    /// </summary>
    public static void addTo(IServiceCollection services) => services
        .part<Statistics>()
        .part<RatingStorage>()
        .AddSingleton<AnalyticsService>(client => new LocalReports(
            Application.dataFolder.Length == 0 ? "" : Path.Combine(Application.dataFolder, "reports"),
            client.GetRequiredService<BackgroundThreadExecutor>(), client.GetRequiredService<Timer>()))
        .part<Analytics>()
        .part<SpendingStats>()
        .part<UserPlayedGames>()
        .part<UserConversionEvents>()
        .part<UserActions>()
        .part<InterstitialStrategy>()
        .part<HouseAds>()
        .AddSingleton(client => new AdNetwork("house", client.GetRequiredService<AdProvider>(), client.GetRequiredService<MainThreadExecutor>()))
        .part<AdManager>()
        .part<RateMenu>()
        .part<RateManager>("rate_manager")
        .part<NotificationsManager>()
        .part<GameNotifications>()
        .part<DesktopMessage>()
        .part<NotificationService>("notification_service")
        .part<DesktopNotifications>("desktop_notifications")
        .part<RemoteFiles>()
        .part<ContentLoader>()
        .part<PublishedConfig>()
        .part<ConfigLoader>("config_loader")
        .part<TipsManager>()
        .part<NewContent>()
        .part<SavingNotice>("saving_notice")
        .part<PlayerProfile>()
        .part<UserInfoService>()
        .part<ImageRepository>()
        .part<FacebookService>()
        .part<AppleService>()
        .part<SyncMsgProcessor>()
        .part<Unlocks>()
        .part<AvatarService>()
        .part<FrameService>()
        .part<AnimalsService>()
        .part<BackgroundsService>()
        .part<QuestService>()
        .part<ServicesInitializer>();
}
