/*
 * Hands the scheduler a fresh plan of reminders and reports which one the player came back with.
 * While the player is here, fixedTick asks for a new plan about every five minutes, which runs
 * after a short delay; losing focus plans at once through checkAndSchedule. Getting focus back
 * goes through initialize, which reports the opening and then clears what is pending.
 */
using core;
using engine;

namespace client;

/// <summary>Plans the reminders anew again and again; the last plan is what comes true while the player is elsewhere.</summary>
public class NotificationService(
    GameNotifications gameNotifications, NotificationScheduler scheduler, Analytics analytics, KeyValueStore store, Timer timer)
    : FixedTickListener, ApplicationFocusListener, ConfigListener
{
    private const int CHECK_INTERVAL_MS = 300_000;
    private const float DELAY_SECONDS = 1.5f;

    private static readonly Logger logger = new("NotificationService");

    private readonly CachedStorageItem<bool> notificationsEnabledItem = new(store, "notifications_enabled", false);
    private readonly CachedStorageItem<string> lastOpenedId = new(store, "notifications_last_id", "");
    private long lastCheck;
    private bool isAway;

    /// <summary>The player is here: nothing has to remind him any more.</summary>
    public void initialize()
    {
        checkOpenFromNotification();
        scheduler.replaceAll([]);
    }

    public void fixedTick()
    {
        if (!isAway && lastCheck + CHECK_INTERVAL_MS < timer.steadyMillis())
        {
            lastCheck = timer.steadyMillis();
            scheduleNotifications();
        }
    }

    /// <summary>What pays out coins calls it too, since the next ones come later now.</summary>
    public void scheduleNotifications() => Tweens.delayedCall(DELAY_SECONDS, checkAndSchedule);

    public void applicationFocusChange(bool focus)
    {
        isAway = !focus;
        if (focus)
        {
            initialize();
        }
        else
        {
            checkAndSchedule();
        }
    }

    public void configChanged(ClientConfig config) => setNotificationsEnabled(config.notificationsEnabled);

    public void setNotificationsEnabled(bool enabled) => notificationsEnabledItem.value = enabled;

    private void checkAndSchedule()
    {
        if (!notificationsEnabledItem.value)
        {
            return;
        }
        try
        {
            // Reminders due now or in the past are dropped: of delays of -5, 0 and 30 minutes only
            // the last stays. The list is complete before replaceAll is called, so an exception
            // while planning leaves the earlier plan pending.
            scheduler.replaceAll([.. gameNotifications.notificationResult().Where(planned => planned.delay > TimeSpan.Zero)]);
        }
        catch (Exception exception)
        {
            logger.e(exception);
        }
    }

    private void checkOpenFromNotification()
    {
        // The stored id keeps one opening from being logged twice if openedBy still gives it at
        // the next focus or start. Empty data has fewer than three parts, so it gives null here.
        if (NotificationResult.fromCustomData(scheduler.openedBy) is { } opening && opening.id != lastOpenedId.value)
        {
            lastOpenedId.value = opening.id;
            analytics.logGenericEvent("notification", ("name", opening.name), ("amount", opening.delayStr));
        }
    }
}
