using core;
using engine;

namespace client;

/// <summary>The player's coins. Who spends them asks first whether there are enough.</summary>
public class CoinManager(KeyValueStore store)
{
    private const int FIRST_COINS = 250;

    private static readonly Logger logger = new("CoinManager");

    private readonly CachedStorageItem<int> coinsCountItem = new(store, "coins_count_key", FIRST_COINS, coins => coins >= 0);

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

    private void change(long by)
    {
        coinsCountItem.value = (int)Math.Clamp(numCoins() + by, 0, int.MaxValue);
        changed.invoke();
    }
}
