namespace core;

/// <summary>A notice from the people who run the remote server, shown to the player.</summary>
public class AdminNotificationSrvMsg : ServerMsg
{
    public const int TYPE = 68;

    public AdminNotificationSrvMsg() => type = TYPE;

    public int userId { get; set; }
    public int gameId { get; set; }
    public string message { get; set; } = "";
}

public class AdminNotificationSrvMsgSerializer(SerializersPool pool)
    : RecordSerializer<AdminNotificationSrvMsg>(AdminNotificationSrvMsg.TYPE, pool, new Fields<AdminNotificationSrvMsg>()
        .inline(ServerMsg.SERVER_MSG_TYPE)
        .number(m => m.userId, (m, v) => m.userId = v)
        .number(m => m.gameId, (m, v) => m.gameId = v)
        .escaped(m => m.message, (m, v) => m.message = v));
