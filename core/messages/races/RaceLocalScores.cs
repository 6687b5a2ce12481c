namespace core;

/// <summary>The player's scores in a race, level by level.</summary>
public class RaceLocalScores : Serializable
{
    public const int TYPE = 1510;

    public RaceLocalScores() => type = TYPE;

    public string raceId { get; set; } = "";
    public List<RaceLevelLocalScore> scores { get; set; } = [];

    public int totalScore() => scores.Sum(level => level.score);

    /// <param name="level">Its place in the list.</param>
    public int levelPoints(int level) => scores[level].score;

    public int numPassedLevels() => scores.Count(level => level.score > 0);

    /// <summary>The points of the first levels, up to one that is not passed.</summary>
    public List<int> scorePoints() => [.. scores.Select(level => level.score).TakeWhile(score => score > 0)];
}

public class RaceLocalScoresSerializer(SerializersPool pool)
    : RecordSerializer<RaceLocalScores>(RaceLocalScores.TYPE, pool, new Fields<RaceLocalScores>()
        .text(r => r.raceId, (r, v) => r.raceId = v)
        .records(r => r.scores, '|'));
