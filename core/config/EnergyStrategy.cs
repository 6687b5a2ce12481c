namespace core;

/// <summary>What playing costs in energy, by the time since the player's first day.</summary>
public class EnergyStrategy
{
    public EnergyConfig? defaultConfig { get; set; } = new();
    public List<EnergyConfig>? configs { get; set; } = [new()];

    /// <summary>Whole entries are taken, never single values.</summary>
    public void update(EnergyStrategy energyStrategy)
    {
        configs = energyStrategy.configs is { Count: > 0 } news ? news : configs;
        defaultConfig = energyStrategy.defaultConfig ?? defaultConfig;
    }
}

/// <summary>Energy points a minute of play, or for joining; the window is in milliseconds.</summary>
public class EnergyConfig
{
    public long from { get; set; }
    public long duration { get; set; }
    public float buildPerMinute { get; set; } = 1;
    public float consumption { get; set; } = 3;
    public float quickGameConsumption { get; set; } = 3;
    public float withFriendsConsumption { get; set; } = 3;
    public float multiplayerConsumption { get; set; } = 3;
    public float duelConsumption { get; set; } = 3;
    public float tournamentConsumption { get; set; } = 3;
    public float dailyMissionConsumption { get; set; } = 3;
    public float questConsumption { get; set; } = 3;
    public float raceConsumption { get; set; } = 3;
    public float duelJoin { get; set; } = 2;
    public float dailyMissionJoin { get; set; } = 2;
    public float questJoin { get; set; } = 2;
    public float raceJoin { get; set; } = 2;
    public float tournamentJoin { get; set; } = 2;
}
