using engine;

namespace client;

/// <summary>Sells things for coins: one press, one purchase.</summary>
public class CoinPayment(CoinManager coinManager, UiMessages uiMessages, Analytics analytics, ActiveGame activeGame)
{
    /// <summary>A second press within this time was meant for the first purchase.</summary>
    private const double DOUBLE_PRESS_SECONDS = 0.5;

    private double lastPurchase = double.NegativeInfinity;

    public bool canPay(int coins) => coinManager.numCoins() >= coins;

    /// <summary>False when nothing was paid, so nothing may be given; a player with too few coins is told so.</summary>
    /// <param name="item">Its name in reports.</param>
    public bool pay(string item, int coins)
    {
        if (Application.seconds - lastPurchase < DOUBLE_PRESS_SECONDS)
        {
            return false;
        }
        if (!canPay(coins))
        {
            uiMessages.show(Loc.t("reward_menu.not_enough_coins"));
            return false;
        }
        lastPurchase = Application.seconds;
        coinManager.use(coins);
        analytics.logCoinsSpent(item, coins, activeGame.clientModel);
        return true;
    }
}
