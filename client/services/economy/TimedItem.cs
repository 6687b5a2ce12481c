using core;

namespace client;

/// <summary>How many the player has of a booster. Its price, cap and time may be changed by a price list.</summary>
public class TimedItem(KeyValueStore store, Timer timer, Booster booster)
{
    private const long MINUTE_MS = 60000;

    private readonly CachedStorageItem<int> itemsAvailable = new(store, booster.id + "_available", booster.cap, stock => stock >= 0);
    private readonly CachedStorageItem<long> startedBuildingAt = new(store, booster.id + "_last_used", 0L);

    public string id => booster.id;
    public bool isShield => id == "shield";

    /// <summary>Only to give away; who gets it has the coins at once.</summary>
    public bool isCoins => id.StartsWith("coins_");

    public string imageResource => booster.picture;
    public string descriptiveName => booster.name;

    /// <summary>Key of what the store says about it.</summary>
    public string text => booster.text;

    public long timeToBuild { get; private set; } = booster.minutes * MINUTE_MS;
    public int coinsPerItem { get; private set; } = booster.coins;
    public int maxItems { get; private set; } = booster.cap;

    public int available()
    {
        if (startedBuildingAt.value > timer.millis())
        {
            // it was used while the clock was ahead
            startedBuildingAt.value = timer.millis();
        }
        (int stock, long started) = (itemsAvailable.value, startedBuildingAt.value);
        while (stock < maxItems && started + timeToBuild < timer.millis())
        {
            stock = timeToBuild <= 0 || started == 0 ? maxItems : stock + 1;
            started += timeToBuild;
        }
        if (stock != itemsAvailable.value)
        {
            (itemsAvailable.value, startedBuildingAt.value) = (stock, started);
        }
        return stock;
    }

    /// <summary>False when there is none; the caller may pay instead.</summary>
    public bool use()
    {
        int stock = available();
        if (stock <= 0)
        {
            return false;
        }
        if (stock == maxItems)
        {
            startedBuildingAt.value = timer.millis();
        }
        itemsAvailable.value = stock - 1;
        return true;
    }

    /// <summary>May lift the stock above what would grow back.</summary>
    public void grant(int count) => itemsAvailable.value = available() + count;

    public void updatePricing(TimedItemPricing pricing) =>
        (coinsPerItem, timeToBuild, maxItems) = (pricing.coins, pricing.timeToBuild, pricing.maxItems);
}
