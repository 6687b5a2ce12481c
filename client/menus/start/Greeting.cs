using engine;

namespace client;

/// <summary>What comes by itself to a player on the start screen: the day's coins, else the question how he likes the game.</summary>
public class Greeting(InQueue inQueue, DailyFreeCoinsChecker dailyFreeCoinsChecker, RateManager rateManager)
{
    private const float RATE_SECONDS = 1.5f;

    public void greet(SceneObject menu)
    {
        if (!offerDailyCoins())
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

    public bool offerDailyCoins()
    {
        bool isDue = dailyFreeCoinsChecker.isDue;
        if (isDue)
        {
            inQueue.post(GameMovesProcedureMessage.openMenu("daily_free_coins_menu"));
        }
        return isDue;
    }
}
