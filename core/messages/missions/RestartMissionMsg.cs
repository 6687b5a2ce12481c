/*
 * Needs no field beyond the inherited missionId, so the serializer only wraps the fields of
 * MissionMsg.
 */
namespace core;

/// <summary>A mission begins anew.</summary>
public class RestartMissionMsg : MissionMsg
{
    public const int TYPE = 806;

    public RestartMissionMsg() => type = TYPE;
}

public class RestartMissionMsgSerializer(SerializersPool pool)
    : RecordSerializer<RestartMissionMsg>(RestartMissionMsg.TYPE, pool,
        new Fields<RestartMissionMsg>().wrapped(MissionMsg.MISSION_TYPE));
