/*
 * Tells whether one friend is online and in which table or tournament; MyFriendsMsg sends a list
 * of these.
 */
namespace core;

/// <summary>Whether a friend plays, and where.</summary>
public class FriendOnlineStatus : Serializable
{
    public const int TYPE = 80;

    public FriendOnlineStatus() => type = TYPE;

    public ClientUser user { get; set; } = new();
    public bool isOnline { get; set; }

    /// <summary>"multi" at a table, "tour" in a tournament.</summary>
    public string section { get; set; } = "";

    /// <summary>
    /// The ids start at -1, so a friend who is at no table or in no tournament is not mistaken for
    /// one at number 0.
    /// </summary>
    public int gameId { get; set; } = -1;
    public int tournamentId { get; set; } = -1;
    public int tournamentDurationType { get; set; } = -1;
}

/// <summary>
/// The two tournament fields are optional and therefore last: a text that ends after gameId still
/// has its earlier fields in place.
/// </summary>
public class FriendOnlineStatusSerializer(SerializersPool pool)
    : RecordSerializer<FriendOnlineStatus>(FriendOnlineStatus.TYPE, pool, new Fields<FriendOnlineStatus>()
        .record(f => f.user, (f, v) => f.user = v)
        .flag(f => f.isOnline, (f, v) => f.isOnline = v)
        .text(f => f.section, (f, v) => f.section = v)
        .number(f => f.gameId, (f, v) => f.gameId = v)
        .number(f => f.tournamentId, (f, v) => f.tournamentId = v, optional: true)
        .number(f => f.tournamentDurationType, (f, v) => f.tournamentDurationType = v, optional: true));
