using engine;

namespace client;

/// <summary>Sells things for coins: one press, one purchase.</summary>
public class CoinPayment(CoinManager coinManager, UiMessages uiMessages, Analytics analytics, ActiveGame activeGame, Timer timer)
{
    /// <summary>A second press within this time was meant for the first purchase.</summary>
    private const int DOUBLE_PRESS_MS = 500;

    private long lastPurchase;

    public bool canPay(int coins) => coinManager.numCoins() >= coins;

    /// <summary>False when nothing was paid, so nothing may be given; a player with too few coins is told so.</summary>
    /// <param name="item">Its name in reports.</param>
    public bool pay(string item, int coins)
    {
        if (timer.steadyMillis() - lastPurchase < DOUBLE_PRESS_MS)
        {
            return false;
        }
        if (!canPay(coins))
        {
            uiMessages.show(Loc.t("reward_menu.not_enough_coins"));
            return false;
        }
        lastPurchase = timer.steadyMillis();
        coinManager.use(coins);
        analytics.logCoinsSpent(item, coins, activeGame.clientModel);
        return true;
    }
}
