/*
 * Shows and preloads advertisements from several networks, guided by two configured distributions,
 * one for interstitials and one for rewards. initialize reads the configuration, then starts the
 * networks, and each one triggers preloading when it is ready. Showing tries the started networks
 * in configured order until one succeeds, while preloading lets a random number choose among them.
 * Shown scores and left games lead to interstitials, which the strategy can hold back.
 */
using core;

namespace client;

/// <summary>Shows advertisements between games, and those for which the player gets something. Main thread only.</summary>
public class AdManager(Config config, InterstitialStrategy interstitialStrategy, Analytics analytics, IEnumerable<AdNetwork> adNetworks)
    : TableWatcher, ConfigListener
{
    private readonly AdNetwork[] networks = [.. adNetworks];

    /// <summary>
    /// Empty until configChanged has run; with an empty distribution nothing is available to show
    /// or preload.
    /// </summary>
    private NetworkDistribution[] interstitialDistribution = [];
    private NetworkDistribution[] rewardsDistribution = [];

    public void initialize()
    {
        // Must come before the networks start, since their callbacks preload from the
        // distributions that are set here.
        configChanged(config.clientConfig);
        foreach (AdNetwork network in networks)
        {
            network.initialize(() =>
            {
                // By now the network counts as initialized, so it can be chosen. Networks that are
                // still starting are left out, and nothing is fetched if another one already has
                // an advertisement loaded.
                preloadInterstitial();
                preloadReward();
            });
        }
    }

    public void configChanged(ClientConfig newConfig)
    {
        AdConfig? ads = newConfig.adConfig;
        interstitialDistribution = NetworkDistribution.parse(ads?.interstitialNetworks, ads?.interstitialDistribution);
        rewardsDistribution = NetworkDistribution.parse(ads?.rewardsNetworks, ads?.rewardsDistribution);
    }

    public void scoreShown(FinishedGame game)
    {
        checkAndDisplayConsent();
        // Offline every place leads to an interstitial; online place 0 is spared, while place 1
        // gets one.
        if (game.table.isOffline || game.place > 0)
        {
            showInterstitial();
        }
    }

    public void leftGame(ClientModel table)
    {
        // after a duel its result comes first
        if (!table.purpose.waitsForItsPlayer && !table.isDuel)
        {
            showInterstitial();
        }
    }

    public void checkAndDisplayConsent() => Array.ForEach(networks, network => network.checkAndDisplayConsent());

    public void preloadInterstitial() => preload(interstitialDistribution, network => network.interstitials);
    public void preloadReward() => preload(rewardsDistribution, network => network.rewards);

    /// <summary>Unless it is too early for another one.</summary>
    public void showInterstitial()
    {
        // The strategy is asked first, so nothing is shown or logged as failed when it refuses. It
        // hears of a display only after a network has really shown one.
        if (interstitialStrategy.shouldDisplayAd() && show("interstitial", interstitialDistribution, network => network.interstitials.show()))
        {
            interstitialStrategy.adDisplayed();
        }
    }

    public bool isRewardAvailable() => available(rewardsDistribution).Any(network => network.rewards.isAdLoaded);

    /// <summary>
    /// The pattern needs both on the same network: one with videos but nothing loaded doesn't
    /// count, even if another has a reward without video.
    /// </summary>
    public bool isVideoAvailable() => available(rewardsDistribution).Any(network => network is { hasVideos: true, rewards.isAdLoaded: true });

    /// <param name="earned">Runs only when the player has seen enough of it.</param>
    public void showReward(Action earned) => show("reward", rewardsDistribution, network => network.rewards.show(earned));

    private bool show(string adType, NetworkDistribution[] distribution, Func<AdNetwork, bool> show)
    {
        // The search itself does the showing: FirstOrDefault calls show on one network after
        // another and stops at the first that returns true, so later ones aren't touched.
        if (available(distribution).FirstOrDefault(show) is { } shown)
        {
            analytics.logDisplayAd(shown.name, adType);
            return true;
        }
        analytics.logGenericEvent("ad_failed_to_show", ("adType", adType));
        return false;
    }

    private void preload(NetworkDistribution[] distribution, Func<AdNetwork, AdSlot> slot)
    {
        // Copied into an array because the query would otherwise search the networks again at each
        // use below.
        AdNetwork[] ready = [.. available(distribution)];
        // One loaded advertisement at any ready network is enough. Otherwise the entries are cut
        // down to ready networks before the draw: with A and B configured and only B started,
        // choose sees just B's entry.
        if (!ready.Any(network => slot(network).isAdLoaded)
            && NetworkDistribution.choose([.. distribution.Where(entry => ready.Any(network => network.name == entry.name))],
                Random.Shared.NextDouble()) is { } chosen)
        {
            slot(ready.First(network => network.name == chosen.name)).preload();
        }
    }

    /// <summary>In the order of the configuration.</summary>
    private IEnumerable<AdNetwork> available(NetworkDistribution[] distribution) => distribution
        .Select(entry => Array.Find(networks, network => network.name == entry.name && network.initialized))
        .OfType<AdNetwork>();
}
