/*
 * Describes a table for a list and decides its place there. CompareTo puts full tables behind the
 * others, then empty ones behind those with users, and at last goes by how near the free seats are
 * to BEST_FREE_SEATS.
 */
namespace core;

/// <summary>One table in a list of tables.</summary>
public class GameInfo : Serializable, IComparable<GameInfo>
{
    public const int TYPE = 31;

    /// <summary>In the name of a table where everybody sees all cards.</summary>
    public const string INTRO_MARK = "__intro__";

    /// <summary>Tables with this many free seats are listed first.</summary>
    private const int BEST_FREE_SEATS = 2;

    public GameInfo() => type = TYPE;

    public GameInfo(int id, int code, string gameType, string name, int numPlayers, int numUsers, bool full) : this() =>
        (this.id, this.code, this.gameType, this.name, this.numPlayers, this.numUsers, this.full) =
            (id, code, gameType, name, numPlayers, numUsers, full);

    public int id { get; set; }
    public int code { get; set; }
    public string gameType { get; set; } = "";
    public string name { get; set; } = "";
    public int numPlayers { get; set; }
    public int numUsers { get; set; }

    // known to the server alone, never sent
    public bool full { get; set; }

    public bool isIntro() => name.Contains(INTRO_MARK);

    public int CompareTo(GameInfo? other)
    {
        if (other == null || full != other.full)
        {
            return full ? 1 : -1;
        }
        if ((numUsers == 0) != (other.numUsers == 0))
        {
            return numUsers == 0 ? 1 : -1;
        }
        // A table for 4 with 2 users has distance 0 and comes before one with 3 users, which has
        // 1. With 1 user it is also 1, so different tables can compare as equal, and a sorted set
        // would drop one of them.
        return distanceFromBest() - other.distanceFromBest();
    }

    private int distanceFromBest() => Math.Abs(numPlayers - numUsers - BEST_FREE_SEATS);
}

/// <summary>
/// numUsers travels before numPlayers, the other way round than in the constructor; both are
/// integers, so a mix-up would compile.
/// </summary>
public class GameInfoSerializer(SerializersPool pool) : RecordSerializer<GameInfo>(GameInfo.TYPE, pool,
    new Fields<GameInfo>()
        .number(g => g.id, (g, v) => g.id = v)
        .text(g => g.gameType, (g, v) => g.gameType = v)
        .text(g => g.name, (g, v) => g.name = v)
        .number(g => g.numUsers, (g, v) => g.numUsers = v)
        .number(g => g.numPlayers, (g, v) => g.numPlayers = v)
        .number(g => g.code, (g, v) => g.code = v));
