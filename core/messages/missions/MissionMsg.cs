/*
 * Holds the mission id for its derived messages, whose serializers pass MISSION_TYPE to wrapped to
 * include it.
 */
namespace core;

/// <summary>Base of what concerns a mission or a tournament.</summary>
public class MissionMsg : Message
{
    public const int MISSION_TYPE = 800;

    public MissionMsg() => type = MISSION_TYPE;

    /// <summary>
    /// Stays -1 until somebody sets it.
    /// </summary>
    public int missionId { get; set; } = -1;
}

public class MissionMsgSerializer(SerializersPool pool)
    : RecordSerializer<MissionMsg>(MissionMsg.MISSION_TYPE, pool, new Fields<MissionMsg>()
        .wrapped(Message.MESSAGE_TYPE)
        .number(m => m.missionId, (m, v) => m.missionId = v));
