/*
 * Holds the settings for free coins and merges a newer set into them, field by field. Numbers use
 * a negative value for "not set" and texts use null, so a partial set changes only what it names.
 */
namespace core;

/// <summary>Coins that are given away; -1 means not set.</summary>
public class FreeCoinsConfig
{
    public int presentBoxCoinsReward { get; set; } = -1;

    /// <summary>Milliseconds until the next present is ready.</summary>
    public int presentBoxCoinsBaking { get; set; } = -1;

    public int quickGameReward { get; set; } = -1;
    public int dailyCoinsEnabled { get; set; } = -1;

    /// <summary>Rewards joined by ",".</summary>
    public string? dailyCoinsFirstDays { get; set; }

    public string? dailyCoinsWeeks { get; set; }

    public void update(FreeCoinsConfig freeCoinsConfig)
    {
        // Zero counts as set: news 0 over own 50 gives 0, while news -1 leaves 50.
        static int set(int news, int own) => news >= 0 ? news : own;
        presentBoxCoinsReward = set(freeCoinsConfig.presentBoxCoinsReward, presentBoxCoinsReward);
        presentBoxCoinsBaking = set(freeCoinsConfig.presentBoxCoinsBaking, presentBoxCoinsBaking);
        quickGameReward = set(freeCoinsConfig.quickGameReward, quickGameReward);
        dailyCoinsEnabled = set(freeCoinsConfig.dailyCoinsEnabled, dailyCoinsEnabled);
        // An empty text is not null and therefore replaces the old list.
        dailyCoinsFirstDays = freeCoinsConfig.dailyCoinsFirstDays ?? dailyCoinsFirstDays;
        dailyCoinsWeeks = freeCoinsConfig.dailyCoinsWeeks ?? dailyCoinsWeeks;
    }
}
