namespace core;

/// <summary>The ranking of a race: the player, those around him and the leaders.</summary>
public class RaceScoresInfo : Serializable
{
    public const int TYPE = 1506;

    public RaceScoresInfo() => type = TYPE;

    public RaceUserRanking myScore { get; set; } = new();
    public List<RaceUserRanking> myRankings { get; set; } = [];
    public List<RaceUserRanking> leaders { get; set; } = [];
}

public class RaceScoresInfoSerializer(SerializersPool pool)
    : RecordSerializer<RaceScoresInfo>(RaceScoresInfo.TYPE, pool, new Fields<RaceScoresInfo>()
        .record(r => r.myScore, (r, v) => r.myScore = v)
        .records(r => r.myRankings, ';')
        .records(r => r.leaders, ';'));
