namespace core;

/// <summary>A score that the remote server holds for a mission of this machine.</summary>
public class MergeMissionScoreMsg : MissionMsg
{
    public const int TYPE = 837;

    public MergeMissionScoreMsg() => type = TYPE;

    public MissionScoreMsg missionScore { get; set; } = new();
}

public class MergeMissionScoreMsgSerializer(SerializersPool pool)
    : RecordSerializer<MergeMissionScoreMsg>(MergeMissionScoreMsg.TYPE, pool, new Fields<MergeMissionScoreMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .record(m => m.missionScore, (m, v) => m.missionScore = v));
