/*
 * Carries a mission's state and whether it belongs to the second try, and pairs it with a
 * serializer.
 */
namespace core;

/// <summary>Where a mission stands after a move.</summary>
public class LocalMissionUpdateMsg : MissionMsg
{
    public const int TYPE = 825;

    public LocalMissionUpdateMsg() => type = TYPE;

    /// <summary>
    /// Runs this() first to set type, then copies missionId out of the mission so the two agree;
    /// mission must not be null here.
    /// </summary>
    public LocalMissionUpdateMsg(LocalMission mission, bool isSecondTry) : this() =>
        (this.mission, missionId, this.isSecondTry) = (mission, mission.generalInfo.missionId, isSecondTry);

    public LocalMission? mission { get; set; }
    public bool isSecondTry { get; set; }
}

public class LocalMissionUpdateMsgSerializer(SerializersPool pool)
    : RecordSerializer<LocalMissionUpdateMsg>(LocalMissionUpdateMsg.TYPE, pool, new Fields<LocalMissionUpdateMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .record(m => m.mission, (m, v) => m.mission = v, mayBeMissing: true)
        .flag(m => m.isSecondTry, (m, v) => m.isSecondTry = v));
