namespace core;

/// <summary>What playing costs in energy.</summary>
public class EnergyStrategy : WindowedConfig<EnergyConfig>;

/// <summary>Energy points a minute.</summary>
public class EnergyConfig : ConfigWindow
{
    public float buildPerMinute { get; set; } = 1;
    public float quickGameConsumption { get; set; } = 3;
    public float withFriendsConsumption { get; set; } = 3;
    public float multiplayerConsumption { get; set; } = 3;
}
