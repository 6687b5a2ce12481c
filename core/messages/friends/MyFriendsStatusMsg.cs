/*
 * Pairs a message holding a client's version and id, friend requests and friends with the
 * serializer that lists those fields. Constructor and serializer share TYPE, so both go by one
 * number.
 */
namespace core;

/// <summary>Asks for friends and requests; the answer is the same message with them.</summary>
public class MyFriendsStatusMsg : FriendsMsg
{
    public const int TYPE = 79;

    public MyFriendsStatusMsg() => type = TYPE;

    public string version { get; set; } = "";
    public string clientId { get; set; } = "";
    public MyFriendRequestsMsg requests { get; set; } = new();
    public MyFriendsMsg friends { get; set; } = new();
}

/// <summary>
/// Neither record is marked mayBeMissing; both start as empty objects, so keep them non-null.
/// </summary>
public class MyFriendsStatusMsgSerializer(SerializersPool pool)
    : RecordSerializer<MyFriendsStatusMsg>(MyFriendsStatusMsg.TYPE, pool, new Fields<MyFriendsStatusMsg>()
        .wrapped(FriendsMsg.FRIENDS_TYPE)
        .text(m => m.version, (m, v) => m.version = v)
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .record(m => m.requests, (m, v) => m.requests = v)
        .record(m => m.friends, (m, v) => m.friends = v));
