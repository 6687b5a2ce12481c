/*
 * Describes how a level's table is set up: game, seats, card boxes, opponents and settings.
 * RaceConfiguration holds a list of these, and the serializer here writes each as a record of its
 * own.
 */
namespace core;

/// <summary>One level of a race: a table with given cards and opponents.</summary>
public class RaceLevelInitialState : Serializable
{
    public const int TYPE = 1501;

    public RaceLevelInitialState() => type = TYPE;

    public int orderNum { get; set; }
    public string gameType { get; set; } = "";
    public int numPlayers { get; set; }
    public string additionalInfo { get; set; } = "";
    public List<ClientCardBox> cardBoxes { get; set; } = [];
    public List<string> opponents { get; set; } = [];
    public CardSettings settings { get; set; } = new();
    /// <summary>
    /// A fraction, hence real in the serializer instead of number; a level that sets nothing plays
    /// with 0.7.
    /// </summary>
    public float computerSkill { get; set; } = 0.7f;
}

/// <summary>
/// The card boxes are parted by ';', so a list of levels needs another separator.
/// </summary>
public class RaceLevelInitialStateSerializer(SerializersPool pool)
    : RecordSerializer<RaceLevelInitialState>(RaceLevelInitialState.TYPE, pool, new Fields<RaceLevelInitialState>()
        .number(r => r.orderNum, (r, v) => r.orderNum = v)
        .text(r => r.gameType, (r, v) => r.gameType = v)
        .number(r => r.numPlayers, (r, v) => r.numPlayers = v)
        .text(r => r.additionalInfo, (r, v) => r.additionalInfo = v)
        .records(r => r.cardBoxes, ';')
        .texts(r => r.opponents)
        .record(r => r.settings, (r, v) => r.settings = v)
        .real(r => r.computerSkill, (r, v) => r.computerSkill = v));
