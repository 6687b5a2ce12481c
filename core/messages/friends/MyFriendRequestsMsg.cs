/*
 * Lists the users who asked for friendship, together with the client's id and version.
 */
namespace core;

/// <summary>Who wants to be a friend.</summary>
public class MyFriendRequestsMsg : Serializable
{
    public const int TYPE = 77;

    public MyFriendRequestsMsg() => type = TYPE;

    public string version { get; set; } = "";
    public string clientId { get; set; } = "";
    public List<ClientUser> requests { get; set; } = [];
}

/// <summary>
/// The class derives straight from Serializable, not from FriendsMsg, so no base part precedes
/// version.
/// </summary>
public class MyFriendRequestsMsgSerializer(SerializersPool pool)
    : RecordSerializer<MyFriendRequestsMsg>(MyFriendRequestsMsg.TYPE, pool, new Fields<MyFriendRequestsMsg>()
        .text(m => m.version, (m, v) => m.version = v)
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .records(m => m.requests, ';'));
