namespace core;

/// <summary>A better score in a level; the answer is the same message with the new ranking.</summary>
public class RacePostScoreMsg : RaceMsg
{
    public const int TYPE = 1505;

    public RacePostScoreMsg() => type = TYPE;

    public string clientId { get; set; } = "";
    public string version { get; set; } = "";
    public string raceId { get; set; } = "";

    /// <summary>Its place in the race, from 0.</summary>
    public int level { get; set; } = -1;

    public int score { get; set; } = -1;
    public RaceScoresInfo raceScoresInfo { get; set; } = new();
    public RaceCurrentRewards raceRewards { get; set; } = new();
}

public class RacePostScoreMsgSerializer(SerializersPool pool)
    : RecordSerializer<RacePostScoreMsg>(RacePostScoreMsg.TYPE, pool, new Fields<RacePostScoreMsg>()
        .wrapped(RaceMsg.RACE_TYPE)
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .text(m => m.version, (m, v) => m.version = v)
        .text(m => m.raceId, (m, v) => m.raceId = v)
        .number(m => m.level, (m, v) => m.level = v)
        .number(m => m.score, (m, v) => m.score = v)
        .record(m => m.raceScoresInfo, (m, v) => m.raceScoresInfo = v)
        .record(m => m.raceRewards, (m, v) => m.raceRewards = v));
