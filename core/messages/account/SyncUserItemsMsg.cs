/*
 * Exchanges unlocked items in the same shape as SyncMissionsMsg does missions: one purchased item,
 * the client's list and the list to be updated. SyncMsg carries it as an optional part.
 */
namespace core;

/// <summary>The unlocked items in a synchronisation.</summary>
public class SyncUserItemsMsg : Serializable
{
    public const int TYPE = 53;

    public SyncUserItemsMsg() => type = TYPE;

    public string clientId { get; set; } = "";

    /// <summary>The last one the server gave.</summary>
    public long checksum { get; set; } = -1;

    /// <summary>The server wants the whole list.</summary>
    public bool requestSync { get; set; }

    /// <summary>
    /// An unset purchase is an item with empty type and name, not null; this field is not marked as
    /// one that may be missing.
    /// </summary>
    public UserItemMsg purchasedItem { get; set; } = new();
    public List<UserItemMsg> clientItems { get; set; } = [];
    public List<UserItemMsg> itemsForUpdate { get; set; } = [];
}

/// <summary>
/// Both lists use the same separator without clashing, since they are separate fields divided by
/// ":".
/// </summary>
public class SyncUserItemsMsgSerializer(SerializersPool pool)
    : RecordSerializer<SyncUserItemsMsg>(SyncUserItemsMsg.TYPE, pool, new Fields<SyncUserItemsMsg>()
        .text(m => m.clientId, (m, v) => m.clientId = v)
        .longNumber(m => m.checksum, (m, v) => m.checksum = v)
        .flag(m => m.requestSync, (m, v) => m.requestSync = v)
        .record(m => m.purchasedItem, (m, v) => m.purchasedItem = v)
        .records(m => m.clientItems, ';')
        .records(m => m.itemsForUpdate, ';'));
