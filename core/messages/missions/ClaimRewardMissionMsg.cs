/*
 * Carries the rewards and coins of a mission, named by the inherited missionId, together with its
 * serializer.
 */
namespace core;

/// <summary>Takes a completed mission's reward.</summary>
public class ClaimRewardMissionMsg : MissionMsg
{
    public const int TYPE = 811;

    public ClaimRewardMissionMsg() => type = TYPE;

    public List<string> rewards { get; set; } = [];
    public int coins { get; set; }
}

/// <summary>
/// texts gets no setter, so reading has to fill the list already there.
/// </summary>
public class ClaimRewardMissionMsgSerializer(SerializersPool pool)
    : RecordSerializer<ClaimRewardMissionMsg>(ClaimRewardMissionMsg.TYPE, pool, new Fields<ClaimRewardMissionMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .texts(m => m.rewards)
        .number(m => m.coins, (m, v) => m.coins = v, optional: true));
