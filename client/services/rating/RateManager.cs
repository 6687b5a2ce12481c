using core;
using engine;

namespace client;

/// <summary>Asks for a review after enough play, and the later the more often the player has put it off. Main thread only.</summary>
public class RateManager(KeyValueStore store, Config config, BuildSettings settings, ReviewFlow reviewFlow)
    : ApplicationFocusListener, TableWatcher, ConfigListener
{
    private const int FIRST_SECONDS = 900;
    private const int MORE_SECONDS = 1800;
    private const int MOST_STEPS = 12;

    private static readonly Logger logger = new("RateManager");

    // the two keys hold each other's value, and stored data relies on it
    private readonly CachedStorageItem<int> numLaterClicks = new(store, "rate_counter", 0, clicks => clicks >= 0);
    private readonly CachedStorageItem<int> rateCounter = new(store, "rate_later_clicks", 0, seconds => seconds >= 0);
    private readonly CachedStorageItem<bool> hasRated = new(store, "has_rated", false);
    private long? lastCheck;

    public bool requestReviewEnabled { get; set; } = config.clientConfig.requestReviewEnabled;

    public void configChanged(ClientConfig newConfig) => requestReviewEnabled = newConfig.requestReviewEnabled;

    /// <summary>Only time in the window counts as play.</summary>
    public void applicationFocusChange(bool focus)
    {
        if (focus)
        {
            lastCheck = systemTime();
        }
        else
        {
            checkpoint();
        }
    }

    public void scoreShown(FinishedGame game)
    {
        if (game.isWon)
        {
            checkToDisplay();
        }
    }

    /// <summary>For the natural pauses of play: asks when it is time.</summary>
    public void checkToDisplay()
    {
        if (!requestReviewEnabled || hasRated.value || settings.marketUrl.Length == 0)
        {
            return;
        }
        checkpoint();
        if (Math.Min(numLaterClicks.value, MOST_STEPS) * MORE_SECONDS + FIRST_SECONDS < rateCounter.value)
        {
            reviewFlow.launch(rated, error => logger.e($"the player can't be asked for a review: {error}"));
            postponeForLater();
        }
    }

    /// <summary>Never asks again.</summary>
    public void rated() => hasRated.value = true;

    private void postponeForLater()
    {
        numLaterClicks.value++;
        rateCounter.value = 0;
    }

    private void checkpoint()
    {
        if (hasRated.value)
        {
            return;
        }
        if (lastCheck is { } since)
        {
            rateCounter.value += (int)(systemTime() - since);
        }
        lastCheck = systemTime();
    }

    private static long systemTime() => (long)Application.seconds;
}
