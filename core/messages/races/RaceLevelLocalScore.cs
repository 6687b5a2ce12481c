/*
 * Keeps score and attempts for one level; RaceLocalScores gathers these and counts a level as
 * passed when its score is above 0.
 */
namespace core;

/// <summary>The player's best score in one level.</summary>
public class RaceLevelLocalScore : Serializable
{
    public const int TYPE = 1509;

    public RaceLevelLocalScore() => type = TYPE;

    /// <summary>
    /// Is -1 until set, so an unfilled score does not pass for level 0.
    /// </summary>
    public int levelOrderNum { get; set; } = -1;
    public int score { get; set; }
    public int attempts { get; set; }
}

public class RaceLevelLocalScoreSerializer(SerializersPool pool)
    : RecordSerializer<RaceLevelLocalScore>(RaceLevelLocalScore.TYPE, pool, new Fields<RaceLevelLocalScore>()
        .number(r => r.levelOrderNum, (r, v) => r.levelOrderNum = v)
        .number(r => r.score, (r, v) => r.score = v)
        .number(r => r.attempts, (r, v) => r.attempts = v));
