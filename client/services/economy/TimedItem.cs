using core;

namespace client;

/// <summary>A booster that grows back one by one, also while the program is closed.</summary>
public class TimedItem(
    KeyValueStore store, Timer timer, string id, string imageResource, string descriptiveName, long timeToBuild, int coinsPerItem,
    int maxItems)
{
    private readonly CachedStorageItem<int> itemsAvailable = new(store, id + "_available", maxItems, stock => stock >= 0);
    private readonly CachedStorageItem<long> startedBuildingAt = new(store, id + "_last_used", 0L);

    public string id { get; } = id;
    public bool isShield => id == "shield";

    /// <summary>Only to give away; who gets it has the coins at once.</summary>
    public bool isCoins => id.StartsWith("coins_");

    public string imageResource { get; } = imageResource;
    public string descriptiveName { get; } = descriptiveName;
    public long timeToBuild { get; private set; } = timeToBuild;
    public int coinsPerItem { get; private set; } = coinsPerItem;
    public int maxItems { get; private set; } = maxItems;

    public int available()
    {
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
