/*
 * Pairs a game type with a number of wins; ClientUser sends lists of these for games and for
 * missions.
 */
namespace core;

/// <summary>How often something was won in one game type.</summary>
public class StatisticsWins : Serializable
{
    public const int TYPE = 27;

    public StatisticsWins() => type = TYPE;

    public StatisticsWins(string gameType, int wins) : this() => (this.gameType, this.wins) = (gameType, wins);

    public string gameType { get; set; } = "";
    public int wins { get; set; }
}

/// <summary>
/// The type of game comes first, then the number, and both are required.
/// </summary>
public class StatisticsWinsSerializer(SerializersPool pool) : RecordSerializer<StatisticsWins>(StatisticsWins.TYPE, pool,
    new Fields<StatisticsWins>()
        .text(s => s.gameType, (s, v) => s.gameType = v)
        .number(s => s.wins, (s, v) => s.wins = v));
