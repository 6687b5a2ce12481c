/*
 * Adds no data to MissionMsg: the inherited missionId tells which chest is meant, and wrapped
 * brings it into the serialized form.
 */
namespace core;

/// <summary>Opens a mission's chest.</summary>
public class ClaimTreasureMissionMsg : MissionMsg
{
    public const int TYPE = 824;

    public ClaimTreasureMissionMsg() => type = TYPE;
}

public class ClaimTreasureMissionMsgSerializer(SerializersPool pool)
    : RecordSerializer<ClaimTreasureMissionMsg>(ClaimTreasureMissionMsg.TYPE, pool,
        new Fields<ClaimTreasureMissionMsg>().wrapped(MissionMsg.MISSION_TYPE));
