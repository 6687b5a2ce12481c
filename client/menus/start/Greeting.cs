using engine;

namespace client;

/// <summary>
/// What comes by itself to a player on the start screen: the tutorial if he is new, then the day's coins, else the question how he
/// likes the game.
/// </summary>
public class Greeting(InQueue inQueue, Tutorial tutorial, DailyFreeCoinsChecker dailyFreeCoinsChecker, RateManager rateManager, Timer timer)
{
    private const float RATE_SECONDS = 1.5f;
    private const string DAILY_COINS = "daily_free_coins_menu";

    private long day;

    /// <summary>Comes before the start screen right now.</summary>
    public string? menuBefore => tutorial.shouldDisplay() ? "tutorial" : dailyFreeCoinsChecker.isDue ? DAILY_COINS : null;

    public void greet(SceneObject menu)
    {
        day = timer.today();
        if (!dailyFreeCoinsChecker.isDue)
        {
            Tweens.delayedCall(RATE_SECONDS, () =>
            {
                if (menu.activeSelf)
                {
                    rateManager.checkToDisplay();
                }
            }, menu);
        }
    }

    /// <summary>The start screen may stay open over night.</summary>
    public void watchDay()
    {
        if (day == timer.today())
        {
            return;
        }
        day = timer.today();
        if (dailyFreeCoinsChecker.isDue)
        {
            inQueue.post(GameMovesProcedureMessage.openMenu(DAILY_COINS));
        }
    }
}
