/*
 * Reports a duration in whole seconds and the try it belongs to; the inherited missionId says for
 * which mission.
 */
namespace core;

/// <summary>How many seconds a timed mission took.</summary>
public class TimeCompletedMissionMsg : MissionMsg
{
    public const int TYPE = 833;

    public TimeCompletedMissionMsg() => type = TYPE;

    public int timeCompleted { get; set; }
    public bool secondTry { get; set; }
}

/// <summary>
/// Fields are listed in one fixed order, time before flag, for writing and reading alike.
/// </summary>
public class TimeCompletedMissionMsgSerializer(SerializersPool pool)
    : RecordSerializer<TimeCompletedMissionMsg>(TimeCompletedMissionMsg.TYPE, pool, new Fields<TimeCompletedMissionMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .number(m => m.timeCompleted, (m, v) => m.timeCompleted = v)
        .flag(m => m.secondTry, (m, v) => m.secondTry = v));
