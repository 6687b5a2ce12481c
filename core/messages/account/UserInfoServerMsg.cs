/*
 * Wraps one ClientUser in a server message.
 */
namespace core;

/// <summary>The client tells who its user is.</summary>
public class UserInfoServerMsg : ServerMsg
{
    public const int TYPE = 21;

    public UserInfoServerMsg() => type = TYPE;

    /// <summary>
    /// Starts as an empty profile rather than null, because the serializer does not let this record
    /// be missing.
    /// </summary>
    public ClientUser user { get; set; } = new();
}

public class UserInfoServerMsgSerializer(SerializersPool pool) : RecordSerializer<UserInfoServerMsg>(UserInfoServerMsg.TYPE, pool,
    new Fields<UserInfoServerMsg>().inline(ServerMsg.SERVER_MSG_TYPE).record(m => m.user, (m, v) => m.user = v));
