/*
 * Holds one row of a ranking, with -1 for position and points until they are set.
 */
namespace core;

/// <summary>A user's place in a race.</summary>
public class RaceUserRanking : Serializable
{
    public const int TYPE = 1504;

    public RaceUserRanking() => type = TYPE;

    public int position { get; set; } = -1;
    public int points { get; set; } = -1;
    /// <summary>
    /// Its text must hold no ";": RaceScoresInfo joins rankings by it, and splitting ignores
    /// brackets.
    /// </summary>
    public ClientUser user { get; set; } = new();
}

public class RaceUserRankingSerializer(SerializersPool pool)
    : RecordSerializer<RaceUserRanking>(RaceUserRanking.TYPE, pool, new Fields<RaceUserRanking>()
        .number(r => r.position, (r, v) => r.position = v)
        .number(r => r.points, (r, v) => r.points = v)
        .record(r => r.user, (r, v) => r.user = v));
