/*
 * Tells the sender of a request how it went: forMessage repeats the uuid of the request, and code
 * holds the outcome.
 */
namespace core;

/// <summary>The answer to a request.</summary>
public class ResultMessage : Message
{
    public const int RESULT_MESSAGE_TYPE = 2;

    public ResultMessage() => type = RESULT_MESSAGE_TYPE;

    /// <summary>
    /// Goes through the plain constructor, which sets the type. Drawn uuids run from 0 to 99999, so
    /// -1 matches none of them.
    /// </summary>
    public ResultMessage(int code, int forMessage = -1) : this() => (this.code, this.forMessage) = (code, forMessage);

    /// <summary>A <see cref="ResultCode"/>.</summary>
    public int code { get; set; }

    public bool isSuccess => code is >= 200 and < 300;

    /// <summary>The request's uuid, or -1.</summary>
    public int forMessage { get; set; }

    public int gameId { get; set; }
}

/// <summary>
/// The content for uuid 17, success, request 42 and game 5 is "17:200:42:5".
/// </summary>
public class ResultMessageSerializer(SerializersPool pool) : RecordSerializer<ResultMessage>(
    ResultMessage.RESULT_MESSAGE_TYPE, pool, new Fields<ResultMessage>()
        .inline(Message.MESSAGE_TYPE)
        .number(m => m.code, (m, v) => m.code = v)
        .number(m => m.forMessage, (m, v) => m.forMessage = v)
        .number(m => m.gameId, (m, v) => m.gameId = v));
