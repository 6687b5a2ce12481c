/*
 * Carries an extension amount, a second-try flag and possibly the mission itself, on top of the
 * inherited missionId.
 */
namespace core;

/// <summary>More moves, matches or seconds for a mission.</summary>
public class ExtendMissionMsg : MissionMsg
{
    public const int TYPE = 831;

    public ExtendMissionMsg() => type = TYPE;

    public bool secondTry { get; set; }
    public int extension { get; set; }
    /// <summary>
    /// May stay null: the serializer registers it with mayBeMissing, which the other fields here do
    /// without.
    /// </summary>
    public LocalMission? mission { get; set; }
}

public class ExtendMissionMsgSerializer(SerializersPool pool)
    : RecordSerializer<ExtendMissionMsg>(ExtendMissionMsg.TYPE, pool, new Fields<ExtendMissionMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .flag(m => m.secondTry, (m, v) => m.secondTry = v)
        .number(m => m.extension, (m, v) => m.extension = v)
        .record(m => m.mission, (m, v) => m.mission = v, mayBeMissing: true));
