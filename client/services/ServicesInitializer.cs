/*
 * Runs the start methods of the services one after another, in the order of the array, and catches
 * each failure by itself so that the rest still start.
 */
using core;

namespace client;

/// <summary>Starts the services. Once, on the main thread.</summary>
public class ServicesInitializer(
    Lifecycle lifecycle, NotificationsManager notificationsManager, NotificationService notificationService,
    AnalyticsBackend analyticsBackend, FacebookService facebookService, AppleService appleService, PricingUpdater pricingUpdater,
    AdManager adManager, GameConfig edition)
{
    private static readonly Logger logger = new("ServicesInitializer");

    public void initialize()
    {
        // The analytics backend comes early because the failures of all later steps are reported
        // through it. The ad manager reads its configuration in its own step.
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
                // Stands outside the try, so it must not throw: that would end the loop and leave
                // the remaining services unstarted.
                analyticsBackend.reportException(exception);
            }
        }
    }
}
