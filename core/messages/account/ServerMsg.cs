namespace core;

/// <summary>Base of what concerns a server rather than one table.</summary>
public class ServerMsg : Message
{
    public const int SERVER_MSG_TYPE = 20;

    public ServerMsg() => type = SERVER_MSG_TYPE;
}

public class ServerMsgSerializer(SerializersPool pool) : RecordSerializer<ServerMsg>(ServerMsg.SERVER_MSG_TYPE, pool,
    new Fields<ServerMsg>().inline(Message.MESSAGE_TYPE));
