namespace core;

/// <summary>Gives a connection the secret by which it can be taken up again after a break, and asks for that.</summary>
public class ReconnectTokenServerMsg : ServerMsg
{
    public const int TYPE = 34;

    public ReconnectTokenServerMsg() => type = TYPE;

    public ReconnectTokenServerMsg(string? token, bool reconnectAccepted) : this() =>
        (this.token, this.reconnectAccepted) = (token, reconnectAccepted);

    public string? token { get; set; }
    public bool reconnectAccepted { get; set; }
}

public class ReconnectTokenServerMsgSerializer(SerializersPool pool)
    : RecordSerializer<ReconnectTokenServerMsg>(ReconnectTokenServerMsg.TYPE, pool, new Fields<ReconnectTokenServerMsg>()
        .inline(ServerMsg.SERVER_MSG_TYPE)
        .text(m => m.token, (m, v) => m.token = v)
        .flag(m => m.reconnectAccepted, (m, v) => m.reconnectAccepted = v));
