using core;

namespace client;

/// <summary>Things that can be unlocked for some days: when each one was.</summary>
public class LockedItemsService(Timer timer, KeyValueStore store, long unlockPeriodMs, string unlockKey)
{
    private const long NEVER = 0;
    private const int USUAL_COINS = 100;

    private readonly Dictionary<string, CachedStorageItem<long>> unlockState = [];
    private long unlockPeriodMs = unlockPeriodMs;

    public int coinsRequired { get; private set; } = USUAL_COINS;

    public bool isUnlocked(string item) => unlockedAt(item).value is > NEVER and var at && timer.millis() < at + unlockPeriodMs;

    public void unlock(string item) => unlockedAt(item).value = timer.millis();

    /// <summary>The store keeps when something was unlocked, so another period applies at once.</summary>
    public void updatePricing(int coins, long durationMs) => (coinsRequired, unlockPeriodMs) = (coins, durationMs);

    private CachedStorageItem<long> unlockedAt(string item)
    {
        if (!unlockState.TryGetValue(item, out CachedStorageItem<long>? stored))
        {
            unlockState[item] = stored = new(store, unlockKey + item, NEVER);
        }
        return stored;
    }
}
