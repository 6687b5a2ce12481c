/*
 * Holds four counts of one participant, as a record that TournamentResultUpdateMsg and
 * TournamentUserStatus carry inside themselves.
 */
namespace core;

/// <summary>A standing in a tournament. What it inherits is not sent.</summary>
public class TournamentPosition : MissionMsg
{
    public const int TYPE = 808;

    public TournamentPosition() => type = TYPE;

    public int totalPoints { get; set; }
    public int moveAttempts { get; set; }
    public int position { get; set; }
    public int matchAttempts { get; set; }
}

/// <summary>
/// All four are plain integers, so exchanging two of them here would still compile and give wrong
/// standings without an error. Only matchAttempts is optional, and it stands last.
/// </summary>
public class TournamentPositionSerializer(SerializersPool pool)
    : RecordSerializer<TournamentPosition>(TournamentPosition.TYPE, pool, new Fields<TournamentPosition>()
        .number(m => m.totalPoints, (m, v) => m.totalPoints = v)
        .number(m => m.moveAttempts, (m, v) => m.moveAttempts = v)
        .number(m => m.position, (m, v) => m.position = v)
        .number(m => m.matchAttempts, (m, v) => m.matchAttempts = v, optional: true));
