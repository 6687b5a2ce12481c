using core;

namespace client;

/// <summary>May an advertisement come between two games now? Never for a week after the player has paid for something.</summary>
public class InterstitialStrategy
{
    /// <summary>Whoever once paid waits so many times as long.</summary>
    private const int PATIENCE_WITH_PAYERS = 4;

    private readonly Timer timer;
    private readonly Config config;
    private readonly SpendingStats spendingStats;
    private readonly CachedStorageItem<long> lastShownInterstitial;
    private readonly CachedStorageItem<long> firstOpen;

    public InterstitialStrategy(Timer timer, KeyValueStore store, Config config, SpendingStats spendingStats)
    {
        (this.timer, this.config, this.spendingStats) = (timer, config, spendingStats);
        lastShownInterstitial = new(store, "last_shown_interstitial", 0);
        firstOpen = new(store, "spending_stats_first_open", 0);
        if (firstOpen.value == 0)
        {
            firstOpen.value = timer.millis();
        }
    }

    public bool shouldDisplayAd()
    {
        if (spendingStats.spendingLastWeek() > 0)
        {
            return false;
        }
        int patience = spendingStats.totalSpending() > 0 ? PATIENCE_WITH_PAYERS : 1;
        return timePassedSinceLastAd() >= patience * currentConfig().interval;
    }

    public void adDisplayed() => lastShownInterstitial.value = timer.millis();

    /// <summary>Counted from the first start of the program before there was one.</summary>
    private long timePassedSinceLastAd() =>
        timer.millis() - (lastShownInterstitial.value > 0 ? lastShownInterstitial.value : firstOpen.value);

    private InterstitialConfig currentConfig() =>
        config.clientConfig.adConfig?.interstitialStrategyConfig?.at(timer.millis() - firstOpen.value) ?? new InterstitialConfig();
}
