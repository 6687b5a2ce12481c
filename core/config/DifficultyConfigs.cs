namespace core;

/// <summary>How much beginners are helped, by game type: in ordinary games and in missions.</summary>
public class DifficultyConfigs
{
    public Dictionary<string, DifficultyConfig>? winConfigs { get; set; } = [];
    public Dictionary<string, DifficultyConfig>? missionConfigs { get; set; } = [];

    /// <summary>Never null: without an entry nobody is helped.</summary>
    public DifficultyConfig findWinConfig(string name) => winConfigs?.GetValueOrDefault(name) ?? new DifficultyConfig();

    public DifficultyConfig findMissionConfig(string name) =>
        missionConfigs?.GetValueOrDefault(name) ?? new DifficultyConfig();

    /// <summary>Each map is replaced whole, since game threads read it meanwhile.</summary>
    public void update(DifficultyConfigs newConfigs)
    {
        winConfigs = merged(winConfigs, newConfigs.winConfigs);
        missionConfigs = merged(missionConfigs, newConfigs.missionConfigs);
    }

    private static Dictionary<string, DifficultyConfig> merged(
        Dictionary<string, DifficultyConfig>? own, Dictionary<string, DifficultyConfig>? news)
    {
        Dictionary<string, DifficultyConfig> result = new(own ?? []);
        foreach ((string gameType, DifficultyConfig config) in news ?? [])
        {
            result[gameType] = config;
        }
        return result;
    }
}
