namespace core;

/// <summary>How long to wait between two advertisements, by the time since the player's first day.</summary>
public class InterstitialStrategyConfig
{
    public InterstitialConfig? defaultConfig { get; set; } = new();
    public List<InterstitialConfig>? configs { get; set; } = [new()];

    public void update(InterstitialStrategyConfig interstitialStrategy)
    {
        configs = interstitialStrategy.configs is { Count: > 0 } news ? news : configs;
        defaultConfig = interstitialStrategy.defaultConfig ?? defaultConfig;
    }
}

/// <summary>A window of time and the least time between two advertisements in it, in milliseconds.</summary>
public class InterstitialConfig
{
    public long from { get; set; }
    public long duration { get; set; }
    public long interval { get; set; } = 60000;
}
