using core;
using engine;

namespace client;

/// <summary>Sells things for coins: one press, one purchase.</summary>
public class CoinPayment(CoinManager coinManager, UiMessages uiMessages, Analytics analytics, ActiveGame activeGame, KeyValueStore store)
{
    /// <summary>A second press within this time was meant for the first purchase.</summary>
    private const double DOUBLE_PRESS_SECONDS = 0.5;

    private double lastPurchase = double.NegativeInfinity;

    public bool canPay(int coins) => coinManager.numCoins() >= coins;

    /// <summary>False when nothing was paid, so nothing may be given; a player with too few coins is told so.</summary>
    /// <param name="item">Its name in reports.</param>
    /// <param name="deliveredIn">What the server inside the program stores when it gives the thing: then both are saved together.</param>
    public bool pay(string item, int coins, string? deliveredIn = null)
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
        if (deliveredIn != null)
        {
            store.writeWith(deliveredIn);
        }
        coinManager.use(coins);
        analytics.logCoinsSpent(item, coins, activeGame.clientModel);
        return true;
    }
}
