namespace core;

/// <summary>Asks for the list of tables; the answer is the same message with the list.</summary>
public class FindGamesSrvMsg : ServerMsg
{
    public const int TYPE = 19;

    public FindGamesSrvMsg() => type = TYPE;

    public int requestResults { get; set; }

    /// <summary>Wanted game types; none means all.</summary>
    public List<string> filter { get; set; } = [];

    public List<GameInfo> result { get; set; } = [];
}

public class FindGamesSrvMsgSerializer(SerializersPool pool) : RecordSerializer<FindGamesSrvMsg>(FindGamesSrvMsg.TYPE, pool,
    new Fields<FindGamesSrvMsg>().inline(ServerMsg.SERVER_MSG_TYPE)
        .number(m => m.requestResults, (m, v) => m.requestResults = v)
        .texts(m => m.filter)
        .records(m => m.result, ';'));
