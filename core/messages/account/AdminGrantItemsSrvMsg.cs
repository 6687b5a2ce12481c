/*
 * Carries a granted item and its count for one user and game, together with the field list by
 * which the pool writes and reads it.
 */
namespace core;

/// <summary>A present from the people who run the remote server.</summary>
public class AdminGrantItemsSrvMsg : ServerMsg
{
    public const int TYPE = 69;

    /// <summary>
    /// The ServerMsg constructor has already set 20; this replaces it, and SerializersPool picks
    /// the serializer by that number when writing.
    /// </summary>
    public AdminGrantItemsSrvMsg() => type = TYPE;

    public int userId { get; set; }
    public int gameId { get; set; }
    public string item { get; set; } = "";
    public int count { get; set; }
    public bool isServerPresent { get; set; }
}

/// <summary>
/// Tokenizer hands out fields by position, without names, so the order of these calls is part of
/// the format.
/// </summary>
public class AdminGrantItemsSrvMsgSerializer(SerializersPool pool)
    : RecordSerializer<AdminGrantItemsSrvMsg>(AdminGrantItemsSrvMsg.TYPE, pool, new Fields<AdminGrantItemsSrvMsg>()
        .inline(ServerMsg.SERVER_MSG_TYPE)
        .number(m => m.userId, (m, v) => m.userId = v)
        .number(m => m.gameId, (m, v) => m.gameId = v)
        .text(m => m.item, (m, v) => m.item = v)
        .number(m => m.count, (m, v) => m.count = v)
        .flag(m => m.isServerPresent, (m, v) => m.isServerPresent = v));
