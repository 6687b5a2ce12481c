/*
 * Describes one unlocked item by kind, name and expiry; SyncUserItemsMsg carries it singly and in
 * lists.
 */
namespace core;

/// <summary>Something the player has unlocked.</summary>
public class UserItemMsg : Serializable
{
    public const int TYPE = 52;

    public UserItemMsg() => type = TYPE;

    /// <summary>"background", "frame", "animal", "avatar" or "quest".</summary>
    public string itemType { get; set; } = "";

    public string itemName { get; set; } = "";
    public long expiresIn { get; set; } = -1;
}

/// <summary>
/// As text, 52[frame:oak:-1] reads as the frame "oak" with expiresIn at its starting value of -1.
/// </summary>
public class UserItemMsgSerializer(SerializersPool pool)
    : RecordSerializer<UserItemMsg>(UserItemMsg.TYPE, pool, new Fields<UserItemMsg>()
        .text(m => m.itemType, (m, v) => m.itemType = v)
        .text(m => m.itemName, (m, v) => m.itemName = v)
        .longNumber(m => m.expiresIn, (m, v) => m.expiresIn = v));
