using core;

namespace client;

/// <summary>The box on the start screen that fills with coins again and again.</summary>
public class PresentBoxCoinsChecker(Timer timer, KeyValueStore store, Config config)
{
    private readonly FreeCoinsConfig coins = config.clientConfig.freeCoinsConfig ?? new();
    private readonly CachedStorageItem<long> lastTimeCoinsGiven = new(store, "present_coins_last_given", 0);

    public int coinsAmount => coins.presentBoxCoinsReward;
    public bool isOffered => coinsAmount > 0 && coins.presentBoxCoinsBaking > 0;

    /// <summary>Milliseconds until it can be opened. The first look starts the clock.</summary>
    public long waitingTime()
    {
        // or it was opened while the clock was ahead
        if ((lastTimeCoinsGiven.value == 0 && isOffered) || lastTimeCoinsGiven.value > timer.millis())
        {
            coinsClaimed();
        }
        return Math.Max(0, lastTimeCoinsGiven.value + coins.presentBoxCoinsBaking - timer.millis());
    }

    public void coinsClaimed() => lastTimeCoinsGiven.value = timer.millis();
}
