namespace core;

/// <summary>The player's scores in a race, level by level.</summary>
public class RaceLocalScores : Serializable
{
    public const int TYPE = 1510;

    public RaceLocalScores() => type = TYPE;

    public string raceId { get; set; } = "";
    public List<RaceLevelLocalScore> scores { get; set; } = [];
}

public class RaceLocalScoresSerializer(SerializersPool pool)
    : RecordSerializer<RaceLocalScores>(RaceLocalScores.TYPE, pool, new Fields<RaceLocalScores>()
        .text(r => r.raceId, (r, v) => r.raceId = v)
        .records(r => r.scores, '|'));
