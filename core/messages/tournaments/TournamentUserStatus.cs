/*
 * Joins a user's id, his standing and his public data into one row, which TournamentLeadersMsg and
 * TournamentRankingMsg send in lists.
 */
namespace core;

/// <summary>One row of a ranking. What it inherits is not sent.</summary>
public class TournamentUserStatus : MissionMsg
{
    public const int TYPE = 809;

    public TournamentUserStatus() => type = TYPE;

    public string userUUID { get; set; } = "";
    public TournamentPosition missionPosition { get; set; } = new();
    public ClientUser user { get; set; } = new();
}

/// <summary>
/// No field is optional here. The two nested records are replaced as whole objects through their
/// setters.
/// </summary>
public class TournamentUserStatusSerializer(SerializersPool pool)
    : RecordSerializer<TournamentUserStatus>(TournamentUserStatus.TYPE, pool, new Fields<TournamentUserStatus>()
        .text(m => m.userUUID, (m, v) => m.userUUID = v)
        .record(m => m.missionPosition, (m, v) => m.missionPosition = v)
        .record(m => m.user, (m, v) => m.user = v));
