/*
 * Pairs a race id with three lists, written as four fields in the serializer's order, which
 * readers rely on.
 */
namespace core;

/// <summary>The winners of a race and who has taken his reward.</summary>
public class RaceRewards : Serializable
{
    public const int TYPE = 1507;

    public RaceRewards() => type = TYPE;

    public string raceId { get; set; } = "";
    /// <summary>
    /// Written unescaped and joined by ",", so an entry must hold neither "," nor ":".
    /// </summary>
    public List<string> winners { get; set; } = [];
    public List<int> rewards { get; set; } = [];
    public List<int> taken { get; set; } = [];
}

public class RaceRewardsSerializer(SerializersPool pool)
    : RecordSerializer<RaceRewards>(RaceRewards.TYPE, pool, new Fields<RaceRewards>()
        .text(r => r.raceId, (r, v) => r.raceId = v)
        .texts(r => r.winners)
        .numbers(r => r.rewards)
        .numbers(r => r.taken));
