namespace core;

/// <summary>One user wants to be the friend of another, or answers that.</summary>
public class FriendRequestMsg : FriendsMsg
{
    public const int TYPE = 76;
    public const string ACTION_REQUEST = "req";
    public const string ACTION_ACCEPT = "acc";

    public FriendRequestMsg() => type = TYPE;

    public string version { get; set; } = "";

    /// <summary>Who asked.</summary>
    public string clientId1 { get; set; } = "";

    /// <summary>Who was asked.</summary>
    public string clientId2 { get; set; } = "";

    /// <summary>"req" for a request, "acc", "ign" or "del" for what became of it.</summary>
    public string action { get; set; } = "";

    /// <summary>"suc" or "info".</summary>
    public string result { get; set; } = "";
}

public class FriendRequestMsgSerializer(SerializersPool pool)
    : RecordSerializer<FriendRequestMsg>(FriendRequestMsg.TYPE, pool, new Fields<FriendRequestMsg>()
        .wrapped(FriendsMsg.FRIENDS_TYPE)
        .text(m => m.version, (m, v) => m.version = v)
        .text(m => m.clientId1, (m, v) => m.clientId1 = v)
        .text(m => m.clientId2, (m, v) => m.clientId2 = v)
        .text(m => m.action, (m, v) => m.action = v)
        .text(m => m.result, (m, v) => m.result = v));
