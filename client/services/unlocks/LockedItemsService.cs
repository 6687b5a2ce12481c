using core;

namespace client;

/// <summary>Things that can be unlocked for some days: when each one was.</summary>
public class LockedItemsService(Timer timer, KeyValueStore store, long unlockPeriodMs, string unlockKey)
{
    private const long NEVER = 0;

    private readonly Dictionary<string, CachedStorageItem<long>> unlockState = [];
    private long unlockPeriodMs = unlockPeriodMs;

    public int coinsRequired { get; private set; }
    public int unlockDays => (int)(unlockPeriodMs / Timer.DAY_MS);

    public bool isUnlocked(string item) => timeLeft(item) > 0;

    /// <summary>Milliseconds; 0 or less for what is locked.</summary>
    public long timeLeft(string item) => unlockedAt(item).value is > NEVER and var at ? at + unlockPeriodMs - timer.millis() : 0;

    public void unlock(string item) => mergeItem(item, unlockPeriodMs);
    public void mergeItem(string item, long milliseconds) => unlockedAt(item).value = timer.millis() + milliseconds - unlockPeriodMs;

    /// <summary>The store keeps when something was unlocked, so another period applies at once.</summary>
    public void updatePricing(UnlockItemPricing? pricing)
    {
        if (pricing != null)
        {
            (coinsRequired, unlockPeriodMs) = (pricing.coins, pricing.duration);
        }
    }

    private CachedStorageItem<long> unlockedAt(string item)
    {
        if (!unlockState.TryGetValue(item, out CachedStorageItem<long>? stored))
        {
            unlockState[item] = stored = new(store, unlockKey + item, NEVER);
        }
        return stored;
    }
}
