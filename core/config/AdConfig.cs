namespace core;

/// <summary>Networks and their weights, as lists joined by ",".</summary>
public class AdConfig
{
    private const string ON = "true";

    public string? interstitialNetworks { get; set; }
    public string? interstitialDistribution { get; set; }
    public InterstitialStrategyConfig? interstitialStrategyConfig { get; set; }
    public string? rewardsNetworks { get; set; }
    public string? rewardsDistribution { get; set; }
    public string? bannerNetworks { get; set; }
    public string? bannerDistribution { get; set; }
    public string? inGameAds { get; set; } = "false";
    public int inGameAdsPercent { get; set; }

    /// <summary>Draws anew with every question.</summary>
    public bool inGameAdsEnabled => inGameAds == ON && Random.Shared.Next(100) < inGameAdsPercent;

    public void update(AdConfig adConfig)
    {
        interstitialNetworks = adConfig.interstitialNetworks ?? interstitialNetworks;
        interstitialDistribution = adConfig.interstitialDistribution ?? interstitialDistribution;
        rewardsNetworks = adConfig.rewardsNetworks ?? rewardsNetworks;
        rewardsDistribution = adConfig.rewardsDistribution ?? rewardsDistribution;
        bannerNetworks = adConfig.bannerNetworks ?? bannerNetworks;
        bannerDistribution = adConfig.bannerDistribution ?? bannerDistribution;
        inGameAds = adConfig.inGameAds ?? inGameAds;
        if (adConfig.interstitialStrategyConfig != null)
        {
            (interstitialStrategyConfig ??= new InterstitialStrategyConfig()).update(adConfig.interstitialStrategyConfig);
        }
        if (adConfig.inGameAdsPercent > 0)
        {
            inGameAdsPercent = adConfig.inGameAdsPercent;
        }
    }
}
