/*
 * Names a race, the client with its version, and a number of coins, and pairs them with a
 * serializer that wraps the fields of RaceMsg.
 */
namespace core;

/// <summary>Takes the reward of a finished race.</summary>
public class RaceClaimRewardMsg : RaceMsg
{
    public const int TYPE = 1508;

    public RaceClaimRewardMsg() => type = TYPE;

    public string clientId { get; set; } = "";
    public string version { get; set; } = "";
    public string raceId { get; set; } = "";
    public int numCoins { get; set; }
}

/// <summary>
/// clientId comes before version here, the reverse of MyFriendsStatusMsg, so field lists can't be
/// copied between them.
/// </summary>
public class RaceClaimRewardMsgSerializer(SerializersPool pool)
    : RecordSerializer<RaceClaimRewardMsg>(RaceClaimRewardMsg.TYPE, pool, new Fields<RaceClaimRewardMsg>()
        .wrapped(RaceMsg.RACE_TYPE)
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .text(m => m.version, (m, v) => m.version = v)
        .text(m => m.raceId, (m, v) => m.raceId = v)
        .number(m => m.numCoins, (m, v) => m.numCoins = v));
