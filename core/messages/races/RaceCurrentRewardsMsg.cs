/*
 * Wraps a RaceCurrentRewards record in a message, adding the race and the client it concerns.
 */
namespace core;

/// <summary>The rewards of a race.</summary>
public class RaceCurrentRewardsMsg : RaceMsg
{
    public const int TYPE = 1511;

    public RaceCurrentRewardsMsg() => type = TYPE;

    public string clientId { get; set; } = "";
    public string version { get; set; } = "";
    public string raceId { get; set; } = "";
    /// <summary>
    /// Starts as an empty record, not null; the serializer registers it without mayBeMissing, so a
    /// message with nothing to tell should keep the empty one.
    /// </summary>
    public RaceCurrentRewards rewards { get; set; } = new();
}

public class RaceCurrentRewardsMsgSerializer(SerializersPool pool)
    : RecordSerializer<RaceCurrentRewardsMsg>(RaceCurrentRewardsMsg.TYPE, pool, new Fields<RaceCurrentRewardsMsg>()
        .wrapped(RaceMsg.RACE_TYPE)
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .text(m => m.version, (m, v) => m.version = v)
        .text(m => m.raceId, (m, v) => m.raceId = v)
        .record(m => m.rewards, (m, v) => m.rewards = v));
