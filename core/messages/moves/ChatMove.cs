/*
 * Carries a chat line from a user, either as a code or as text, with the speaker's place as an
 * optional last field.
 */
namespace core;

/// <summary>Somebody says something.</summary>
public class ChatMove : Move
{
    public const int TYPE = 33;

    public ChatMove() => type = TYPE;

    public int userId { get; set; }
    public int place { get; set; } = -1;

    /// <summary>A ready phrase or an emoji; -1 for free text.</summary>
    public int msgCode { get; set; }
    /// <summary>
    /// Setting the text alone is not enough: msgCode starts at 0, so free text needs -1 there too.
    /// </summary>
    public string? textMessage { get; set; }

    public override bool isImmediate() => true;
}

public class ChatMoveSerializer(SerializersPool pool) : RecordSerializer<ChatMove>(ChatMove.TYPE, pool,
    new Fields<ChatMove>().inline(Move.MOVE_TYPE)
        .number(m => m.userId, (m, v) => m.userId = v)
        .number(m => m.msgCode, (m, v) => m.msgCode = v)
        .escaped(m => m.textMessage, (m, v) => m.textMessage = v)
        .number(m => m.place, (m, v) => m.place = v, optional: true));
