namespace core;

/// <summary>Who the player is, here and in the accounts he signed in with.</summary>
public class SyncIdsMsg : Serializable
{
    public const int TYPE = 50;

    public SyncIdsMsg() => type = TYPE;

    public string clientId { get; set; } = "";
    public string facebookId { get; set; } = "";
    public string appleId { get; set; } = "";
    public ClientUser user { get; set; } = new();

    /// <summary>The profile as the server knows it.</summary>
    public ClientUser updatedUser { get; set; } = new();
}

public class SyncIdsMsgSerializer(SerializersPool pool)
    : RecordSerializer<SyncIdsMsg>(SyncIdsMsg.TYPE, pool, new Fields<SyncIdsMsg>()
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .text(m => m.facebookId, (m, v) => m.facebookId = v)
        .text(m => m.appleId, (m, v) => m.appleId = v)
        .record(m => m.user, (m, v) => m.user = v, optional: true)
        .record(m => m.updatedUser, (m, v) => m.updatedUser = v, optional: true));
