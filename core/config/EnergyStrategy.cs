namespace core;

/// <summary>What playing costs in energy.</summary>
public class EnergyStrategy : WindowedConfig<EnergyConfig>;

/// <summary>Energy points: what a minute gives back, what a minute of play costs, and what coming to a table costs.</summary>
public class EnergyConfig : ConfigWindow
{
    public float buildPerMinute { get; set; } = 1;
    public float quickGameConsumption { get; set; } = 3;
    public float withFriendsConsumption { get; set; } = 3;
    public float multiplayerConsumption { get; set; } = 3;
    public float duelConsumption { get; set; } = 3;
    public float dailyMissionConsumption { get; set; } = 3;
    public float questConsumption { get; set; } = 3;
    public float tournamentConsumption { get; set; } = 3;
    public float raceConsumption { get; set; } = 3;
    public float duelJoin { get; set; } = 2;
    public float dailyMissionJoin { get; set; } = 2;
    public float questJoin { get; set; } = 2;
    public float raceJoin { get; set; } = 2;
    public float tournamentJoin { get; set; } = 2;
}
