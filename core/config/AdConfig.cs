/*
 * Holds the advertisement settings and merges a newer set into them, where null means that the
 * present value stays.
 */
namespace core;

/// <summary>Networks and their weights, as lists joined by ",".</summary>
public class AdConfig
{
    public string? interstitialNetworks { get; set; }
    public string? interstitialDistribution { get; set; }
    public InterstitialStrategyConfig? interstitialStrategyConfig { get; set; }
    public string? rewardsNetworks { get; set; }
    public string? rewardsDistribution { get; set; }

    public void update(AdConfig adConfig)
    {
        // Only null keeps the old list; an empty text replaces it.
        interstitialNetworks = adConfig.interstitialNetworks ?? interstitialNetworks;
        interstitialDistribution = adConfig.interstitialDistribution ?? interstitialDistribution;
        rewardsNetworks = adConfig.rewardsNetworks ?? rewardsNetworks;
        rewardsDistribution = adConfig.rewardsDistribution ?? rewardsDistribution;
        // The strategy is merged into an object of its own, made when first needed, so the
        // incoming one is not shared.
        if (adConfig.interstitialStrategyConfig != null)
        {
            (interstitialStrategyConfig ??= new InterstitialStrategyConfig()).update(adConfig.interstitialStrategyConfig);
        }
    }
}
