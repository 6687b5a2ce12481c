using core;

namespace client;

/// <summary>Starts the services and connects them with the ticks and the focus of the program. Once, on the main thread.</summary>
public class ServicesInitializer(
    Lifecycle lifecycle, UpdateScript updateScript, ConfigLoader configLoader, NotificationsManager notificationsManager,
    NotificationService notificationService, DesktopNotifications desktopNotifications, RateManager rateManager,
    AnalyticsBackend analyticsBackend, FacebookService facebookService, AppleService appleService, PricingUpdater pricingUpdater,
    EnergyManager energyManager, AdManager adManager, GameConfig edition)
{
    private static readonly Logger logger = new("ServicesInitializer");

    public void initialize()
    {
        updateScript.registerApplicationFocusListener("rate_manager", rateManager);
        updateScript.registerApplicationFocusListener("notification_service", notificationService);
        updateScript.registerFixedTickListener("notification_service", notificationService);
        updateScript.registerFixedTickListener("desktop_notifications", desktopNotifications);
        updateScript.registerFixedTickListener("config_loader", configLoader);
        updateScript.registerFixedTickListener("energy_manager", energyManager);
        foreach (Action start in new Action[]
        {
            lifecycle.started, analyticsBackend.initialize, pricingUpdater.updateWithLocal, adManager.initialize,
            () => notificationsManager.initialize(edition.mainGame), notificationService.initialize, facebookService.boot,
            appleService.initialize,
        })
        {
            try
            {
                start();
            }
            catch (Exception exception)
            {
                // the game is played without what can't start
                logger.e(exception);
                analyticsBackend.reportException(exception);
            }
        }
    }
}
