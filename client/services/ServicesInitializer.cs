namespace client;

/// <summary>Connects the services with the ticks and the focus of the program. Once, on the main thread.</summary>
public class ServicesInitializer(
    UpdateScript updateScript, ConfigLoader configLoader, NotificationsManager notificationsManager, NotificationService notificationService,
    DesktopNotifications desktopNotifications, RateManager rateManager, AnalyticsBackend analyticsBackend,
    FacebookService facebookService, AppleService appleService, PricingUpdater pricingUpdater, EnergyManager energyManager, AdManager adManager)
{
    public void initialize()
    {
        analyticsBackend.initialize();
        pricingUpdater.updateWithLocal();
        adManager.initialize();
        notificationsManager.initialize(GameConfigs.MAIN_GAME);
        notificationService.initialize();
        facebookService.boot();
        appleService.initialize();
        updateScript.registerApplicationFocusListener("rate_manager", rateManager);
        updateScript.registerApplicationFocusListener("notification_service", notificationService);
        updateScript.registerFixedTickListener("notification_service", notificationService);
        updateScript.registerFixedTickListener("desktop_notifications", desktopNotifications);
        updateScript.registerFixedTickListener("config_loader", configLoader);
        updateScript.registerFixedTickListener("energy_manager", energyManager);
    }
}
