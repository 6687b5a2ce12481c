namespace client;

/// <summary>Spends a booster: from the stock, else for coins.</summary>
public class BoosterPayment(CoinManager coinManager)
{
    public bool canUse(TimedItem item) => item.available() > 0 || coinManager.numCoins() >= item.coinsPerItem;

    public void use(TimedItem item)
    {
        if (!item.use())
        {
            coinManager.use(item.coinsPerItem);
        }
    }
}
