/*
 * Holds the settings and identity of a table in one message that serves as request and answer, and
 * lists its fields for the serializer.
 */
namespace core;

/// <summary>Asks for a new table; the answer is the same message with the table's id and name.</summary>
public class CreateGameSrvMsg : ServerMsg
{
    public const int TYPE = 18;

    public CreateGameSrvMsg() => type = TYPE;

    /// <summary>
    /// Null until set, unlike additionalInfo, which starts as an empty text.
    /// </summary>
    public string? gameName { get; set; }
    public string? gameType { get; set; }
    public int gameId { get; set; }
    public int numPlayers { get; set; }
    public float computerSkill { get; set; }
    public int code { get; set; }
    public string additionalInfo { get; set; } = "";
}

/// <summary>
/// The fields have no names in the text and are told apart by position, so one that may be absent
/// has to come last, as additionalInfo does. A new optional field belongs after it.
/// </summary>
public class CreateGameSrvMsgSerializer(SerializersPool pool) : RecordSerializer<CreateGameSrvMsg>(CreateGameSrvMsg.TYPE, pool,
    new Fields<CreateGameSrvMsg>().inline(ServerMsg.SERVER_MSG_TYPE)
        .text(m => m.gameName, (m, v) => m.gameName = v)
        .text(m => m.gameType, (m, v) => m.gameType = v)
        .number(m => m.gameId, (m, v) => m.gameId = v)
        .number(m => m.numPlayers, (m, v) => m.numPlayers = v)
        .real(m => m.computerSkill, (m, v) => m.computerSkill = v)
        .number(m => m.code, (m, v) => m.code = v)
        .text(m => m.additionalInfo, (m, v) => m.additionalInfo = v, optional: true));
