/*
 * Describes one tournament, and its serializer fixes the order in which the values travel.
 * FindTournamentsMsg carries a list of these. Properties start with usable values, so a new record
 * has no null texts or lists.
 */
namespace core;

/// <summary>A tournament of the remote server.</summary>
public class TournamentState : Serializable
{
    public const int MISSION_STATE_TYPE = 801;

    public TournamentState() => type = MISSION_STATE_TYPE;

    public int tournamentId { get; set; }
    public int tournamentType { get; set; }
    public string gameType { get; set; } = "";
    public int numPlayers { get; set; }
    public long validUntil { get; set; }

    /// <summary>Milliseconds left when it was sent.</summary>
    public long expiresIn { get; set; }

    public float difficulty { get; set; }
    public List<int> games { get; set; } = [];

    /// <summary>What stands in the places of its translated name.</summary>
    public List<string> parameters { get; set; } = [];

    public string rewardsGiven { get; set; } = "1111111111";
    /// <summary>
    /// Both limits start at -1, so a record in which they were not set differs from one with a
    /// limit of 0.
    /// </summary>
    public int maxMatchAttempts { get; set; } = -1;
    public int maxMoveAttempts { get; set; } = -1;
    public string questId { get; set; } = "";
}

/// <summary>
/// The place of a field is its only mark, so new ones belong at the end. unused() holds a place
/// between parameters and rewardsGiven; without it the four optional fields would each move up by
/// one. expiresIn needs a long, as an int of milliseconds ends after about 24.8 days.
/// </summary>
public class TournamentStateSerializer(SerializersPool pool)
    : RecordSerializer<TournamentState>(TournamentState.MISSION_STATE_TYPE, pool, new Fields<TournamentState>()
        .number(t => t.tournamentId, (t, v) => t.tournamentId = v)
        .number(t => t.tournamentType, (t, v) => t.tournamentType = v)
        .text(t => t.gameType, (t, v) => t.gameType = v)
        .number(t => t.numPlayers, (t, v) => t.numPlayers = v)
        .longNumber(t => t.validUntil, (t, v) => t.validUntil = v)
        .longNumber(t => t.expiresIn, (t, v) => t.expiresIn = v)
        .real(t => t.difficulty, (t, v) => t.difficulty = v)
        .numbers(t => t.games)
        .texts(t => t.parameters)
        .unused()
        .text(t => t.rewardsGiven, (t, v) => t.rewardsGiven = v, optional: true)
        .number(t => t.maxMatchAttempts, (t, v) => t.maxMatchAttempts = v, optional: true)
        .number(t => t.maxMoveAttempts, (t, v) => t.maxMoveAttempts = v, optional: true)
        .text(t => t.questId, (t, v) => t.questId = v, optional: true));
