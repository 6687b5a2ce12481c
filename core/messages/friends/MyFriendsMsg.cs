/*
 * Lists a client's friends with their online status.
 */
namespace core;

/// <summary>The friends and where they are.</summary>
public class MyFriendsMsg : Serializable
{
    public const int TYPE = 78;

    public MyFriendsMsg() => type = TYPE;

    public string version { get; set; } = "";
    public string clientId { get; set; } = "";
    public List<FriendOnlineStatus> friends { get; set; } = [];
}

/// <summary>
/// Entries are cut at ";" regardless of brackets, so a list added to FriendOnlineStatus would need
/// another separator.
/// </summary>
public class MyFriendsMsgSerializer(SerializersPool pool)
    : RecordSerializer<MyFriendsMsg>(MyFriendsMsg.TYPE, pool, new Fields<MyFriendsMsg>()
        .text(m => m.version, (m, v) => m.version = v)
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .records(m => m.friends, ';'));
