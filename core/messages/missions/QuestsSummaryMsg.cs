namespace core;

/// <summary>Asks how the quests stand; the answer is the same message with a summary of each.</summary>
public class QuestsSummaryMsg : MissionMsg
{
    public const int TYPE = 830;

    public QuestsSummaryMsg() => type = TYPE;

    public List<QuestSummary> summary { get; set; } = [];
}

public class QuestsSummaryMsgSerializer(SerializersPool pool)
    : RecordSerializer<QuestsSummaryMsg>(QuestsSummaryMsg.TYPE, pool, new Fields<QuestsSummaryMsg>()
        .wrapped(MissionMsg.MISSION_TYPE)
        .records(m => m.summary, ';'));
