namespace core;

/// <summary>How long to wait between two advertisements.</summary>
public class InterstitialStrategyConfig : WindowedConfig<InterstitialConfig>;

public class InterstitialConfig : ConfigWindow
{
    /// <summary>The least time between two advertisements, in milliseconds.</summary>
    public long interval { get; set; } = 60000;
}
