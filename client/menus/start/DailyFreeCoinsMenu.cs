/*
 * Shows five neighbouring days of the daily coins and lets the player collect today's. Opening or
 * localizing redraws the days from the strike and the current day, and remembers which slot is
 * today's. Claiming pays out from that slot, records the claim, and swaps the claim section for
 * the done section. Both ways out post a return to the primary menu.
 */
using System.Globalization;
using engine;

namespace client;

/// <summary>Today's coins, among those of the days around.</summary>
public class DailyFreeCoinsMenu(
    InQueue inQueue, CoinStatus coinStatus, CoinsAnimation coinsAnimation, DailyFreeCoinsChecker checker, LanguageKeeper languageKeeper,
    Analytics analytics, NotificationService notificationService, Timer timer) : Menu("daily_free_coins_menu", "free_coins_menu")
{
    private const int DAYS = 5;

    /// <summary>From the third day on, today stands in the middle.</summary>
    private const int MIDDLE = 2;

    private SceneObject todaysCoins = null!;

    public override void initialize()
    {
        base.initialize();
        coinStatus.initialize(root);
        onClick("button_claim", claim);
        onClick("button_done", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        showDays();
        showClaimed(false);
    }

    public override void localize()
    {
        setText("title", Loc.t("coin.daily_menu.title"));
        setText("strike_explanation", Loc.t("coin.daily_menu.strike_explanation"));
        setText("tomorrow_text", Loc.t("coin.daily_menu.come_tomorrow"));
        setText("button_claim", Loc.t("common.claim"));
        setText("button_done", Loc.t("common.done"));
        showDays();
    }

    /// <summary>
    /// Today's slot is the strike less one, but at most the middle one. On strike 1 it is slot 0,
    /// and the slots show the rewards of strikes 1 to 5; on strike 4 it is slot 2, and they show
    /// strikes 2 to 6. So no slot asks for a strike below 1 as long as the strike itself is at
    /// least 1.
    /// </summary>
    private void showDays()
    {
        int strike = checker.todayStrike();
        setText("day", $"{Loc.t("common.day")} {strike}");
        int today = Math.Min(strike - 1, MIDDLE);
        CultureInfo culture = CultureInfo.GetCultureInfo(languageKeeper.culture());
        DateTime date = DateTime.UnixEpoch.AddDays(timer.today());
        for (int i = 0; i < DAYS; i++)
        {
            SceneObject day = find("day" + i);
            int fromToday = i - today;
            mark(day, fromToday);
            day.setText("text", culture.DateTimeFormat.GetAbbreviatedDayName(date.AddDays(fromToday).DayOfWeek));
            day.setText("coins", checker.rewardByStrike(strike + fromToday).ToString());
        }
        todaysCoins = find("day" + today);
    }

    /// <summary>What was collected is green and ticked, what can be collected now is gold.</summary>
    private static void mark(SceneObject day, int fromToday)
    {
        day.get<Image>()!.frame = fromToday switch { 0 => "slot_gold", < 0 => "slot_mint", _ => "slot" };
        EngineUtil.findObject(day, "collected").setActive(fromToday < 0);
    }

    private void claim()
    {
        if (!checker.isDue)
        {
            // the clock was set back meanwhile: this is the only way out
            inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu());
            return;
        }
        // The amount is read before the claim is recorded, so the animation, the analytics and the
        // player's slot all speak of the same strike.
        int coins = checker.rewardByStrike(checker.todayStrike());
        coinsAnimation.scheduleAnimation(EngineUtil.findObject(todaysCoins, "coin"), coins);
        analytics.logCoinsEarned("free_daily_coins", coins, null);
        checker.rewardClaimed();
        notificationService.scheduleNotifications();
        // Any negative distance means collected, so -1 turns today's slot green and ticks it
        // without redrawing the other days.
        mark(todaysCoins, -1);
        showClaimed(true);
    }

    private void showClaimed(bool isClaimed)
    {
        find("claim_section").setActive(!isClaimed);
        find("done_section").setActive(isClaimed);
    }
}
