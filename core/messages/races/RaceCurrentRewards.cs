namespace core;

/// <summary>What the places of a race are worth and who won what.</summary>
public class RaceCurrentRewards : Serializable
{
    public const int TYPE = 1512;

    public RaceCurrentRewards() => type = TYPE;

    public List<RaceUserRanking> leaders { get; set; } = [];
    public List<RaceUserReward> myRewards { get; set; } = [];

    /// <summary>Coins by place.</summary>
    public List<int> rewards { get; set; } = [];
}

public class RaceCurrentRewardsSerializer(SerializersPool pool)
    : RecordSerializer<RaceCurrentRewards>(RaceCurrentRewards.TYPE, pool, new Fields<RaceCurrentRewards>()
        .records(r => r.leaders, ';')
        .records(r => r.myRewards, ';')
        .numbers(r => r.rewards));
