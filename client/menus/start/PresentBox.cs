/*
 * Shows the present box as a countdown or as a number of coins ready to collect. It has no clock
 * of its own: the owner calls refresh repeatedly, and each call reads the waiting time from the
 * checker. Collecting records the claim, starts the animation and refreshes at once.
 */
using System.Numerics;
using engine;

namespace client;

/// <summary>Shows how long the box on the start screen takes to fill, and gives its coins to whoever opens it then.</summary>
public class PresentBox(
    PresentBoxCoinsChecker checker, CoinsAnimation coinsAnimation, Analytics analytics, NotificationService notificationService)
{
    private const int PULSE_EVERY_TICKS = 250;
    private const float PULSE_SCALE = 1.1f;
    private const float PULSE_SECONDS = 0.2f;
    private const int PULSE_PASSES = 4;

    private SceneObject holder = null!;
    private SceneObject glow = null!;
    private Label text = null!;
    private int ticks;

    public void initialize(SceneObject menu)
    {
        holder = EngineUtil.findObject(menu, "present_box");
        glow = EngineUtil.findObject(menu, "glow");
        text = EngineUtil.findObject(holder, "waiting_time").getBelow<Label>()!;
        holder.onClick(collect);
    }

    public void refresh()
    {
        holder.setActive(checker.isOffered);
        long waiting = checker.waitingTime();
        bool isReady = waiting == 0;
        holder.get<Button>()!.interactable = isReady;
        glow.setActive(isReady && checker.isOffered);
        // The format below has no place for days, so waits of a day or more go to RemainingTime;
        // 3,725,000 ms reads 1:02:05.
        text.text = isReady ? "+" + checker.coinsAmount
            : waiting >= Timer.DAY_MS ? RemainingTime.text(waiting)
            : TimeSpan.FromMilliseconds(waiting).ToString(@"h\:mm\:ss");
        // Counts only refreshes made while the box is ready, so it pulses on every 250th of those
        // and the count rests during a wait.
        if (isReady && ++ticks % PULSE_EVERY_TICKS == 0)
        {
            Tweens.scale(holder, new Vector3(PULSE_SCALE, PULSE_SCALE, 1), PULSE_SECONDS).ease(Ease.outBounce).pingPong(PULSE_PASSES);
        }
    }

    private void collect()
    {
        if (checker.waitingTime() == 0)
        {
            checker.coinsClaimed();
            coinsAnimation.scheduleAnimation(holder, checker.coinsAmount);
            analytics.logCoinsEarned("present_box", checker.coinsAmount, null);
            notificationService.scheduleNotifications();
            refresh();
        }
    }
}
