namespace core;

/// <summary>Brings the player's account on the remote server and on this machine together.</summary>
public class SyncMsg : ServerMsg
{
    public const int TYPE = 49;

    public SyncMsg() => type = TYPE;

    public string version { get; set; } = "";
    public SyncIdsMsg syncIdsMsg { get; set; } = new();
    public SyncUserItemsMsg syncUserItemsMsg { get; set; } = new();
    public SyncMissionsMsg syncMissionsMsg { get; set; } = new();

    /// <summary>This side asks itself to begin; never sent.</summary>
    public bool localTrigger { get; set; }
}

public class SyncMsgSerializer(SerializersPool pool) : RecordSerializer<SyncMsg>(SyncMsg.TYPE, pool, new Fields<SyncMsg>()
    .wrapped(ServerMsg.SERVER_MSG_TYPE)
    .text(m => m.version, (m, v) => m.version = v)
    .record(m => m.syncIdsMsg, (m, v) => m.syncIdsMsg = v)
    .record(m => m.syncUserItemsMsg, (m, v) => m.syncUserItemsMsg = v, optional: true)
    .record(m => m.syncMissionsMsg, (m, v) => m.syncMissionsMsg = v, optional: true));
