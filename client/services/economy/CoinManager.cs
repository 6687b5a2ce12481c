using core;
using engine;

namespace client;

/// <summary>The player's coins. Who spends them asks first whether there are enough.</summary>
public class CoinManager
{
    private const string OWED = "coins_owed_key";
    private const int FIRST_COINS = 250;

    private static readonly Logger logger = new("CoinManager");

    private readonly KeyValueStore store;
    private readonly CachedStorageItem<int> coinsCountItem;
    private int owed;

    public CoinManager(KeyValueStore store)
    {
        this.store = store;
        coinsCountItem = new(store, "coins_count_key", FIRST_COINS, coins => coins >= 0);
        owed = new CachedStorageItem<int>(store, OWED, 0, coins => coins >= 0).value;
        // the last run may have been killed while they flew
        settle();
    }

    /// <summary>After every change.</summary>
    public Signal changed { get; } = new();

    public int numCoins() => coinsCountItem.value;

    public void use(int count)
    {
        if (count > numCoins())
        {
            logger.w("Not enough coins to use");
        }
        change(-(long)count);
    }

    public void grant(int count) => change(count);

    /// <summary>Won coins that are still on their way; not even the end of the program takes them from the player.</summary>
    public void owe(int count)
    {
        // saved together with whatever remembers that he has had them
        owed += count;
        store.setInt(OWED, owed);
    }

    /// <summary>All that is owed has arrived.</summary>
    public void settle()
    {
        (int coins, owed) = (owed, 0);
        if (coins > 0)
        {
            store.setInt(OWED, 0);
            grant(coins);
        }
    }

    private void change(long by)
    {
        coinsCountItem.value = (int)Math.Clamp(numCoins() + by, 0, int.MaxValue);
        changed.invoke();
    }
}
