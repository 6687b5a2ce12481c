/*
 * Gives friend messages a common base that adds no fields to Message; FriendRequestMsg builds on
 * it.
 */
namespace core;

/// <summary>Base of what concerns friends.</summary>
public class FriendsMsg : Message
{
    public const int FRIENDS_TYPE = 75;

    public FriendsMsg() => type = FRIENDS_TYPE;
}

public class FriendsMsgSerializer(SerializersPool pool) : RecordSerializer<FriendsMsg>(FriendsMsg.FRIENDS_TYPE, pool,
    new Fields<FriendsMsg>().wrapped(Message.MESSAGE_TYPE));
