namespace core;

/// <summary>Asks the remote server to delete the account; the answer is the same message.</summary>
public class DeleteAccountMsg : ServerMsg
{
    public const int TYPE = 51;

    public DeleteAccountMsg() => type = TYPE;

    public string version { get; set; } = "";
    public string clientId { get; set; } = "";
    public bool deleteSuccess { get; set; }
}

public class DeleteAccountMsgSerializer(SerializersPool pool)
    : RecordSerializer<DeleteAccountMsg>(DeleteAccountMsg.TYPE, pool, new Fields<DeleteAccountMsg>()
        .wrapped(ServerMsg.SERVER_MSG_TYPE)
        .text(m => m.version, (m, v) => m.version = v)
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .flag(m => m.deleteSuccess, (m, v) => m.deleteSuccess = v));
