/*
 * Travels both ways: the request names user, game and settings, and the answer adds users, card
 * boxes, computer players and a code. The ids of mission, duel and race tell what the table is
 * played for. JoinMoveSerializer lists the fields after those of Move.
 */
namespace core;

/// <summary>The request to join a table and, filled in by the server, the answer that describes it.</summary>
public class JoinMove : Move
{
    public const int TYPE = 6;

    public JoinMove() => type = TYPE;

    /// <summary>
    /// Stays -1 until it is set, so 0 can be told apart from no code yet.
    /// </summary>
    public int code { get; set; } = -1;
    public int userId { get; set; }
    public string? gameType { get; set; }
    public string? gameName { get; set; }

    /// <summary>The only user of the table; the table takes the settings of the request.</summary>
    public bool isFistUser { get; set; }
    public List<ClientUser> users { get; set; } = [];
    public List<ClientCardBox> cardBoxes { get; set; } = [];
    public List<ComputerPlayer> computerPlayers { get; set; } = [];
    public CardSettings settings { get; set; } = new();
    public int missionId { get; set; } = -1;
    /// <summary>
    /// Here -1 stands for no duel, as it does for missionId and raceLevelNum, while an empty raceId
    /// stands for no race.
    /// </summary>
    public int duelId { get; set; } = -1;
    public string raceId { get; set; } = "";
    public int raceLevelNum { get; set; } = -1;

    public override long clientDuration() => 300;
}

/// <summary>
/// The order of this chain, not that of the properties, sets the order of the fields: code comes
/// after the three lists. The optional entries stand together at the end.
/// </summary>
public class JoinMoveSerializer(SerializersPool pool) : RecordSerializer<JoinMove>(JoinMove.TYPE, pool,
    new Fields<JoinMove>().inline(Move.MOVE_TYPE)
        .number(m => m.userId, (m, v) => m.userId = v)
        .text(m => m.gameType, (m, v) => m.gameType = v)
        .text(m => m.gameName, (m, v) => m.gameName = v)
        .flag(m => m.isFistUser, (m, v) => m.isFistUser = v)
        .records(m => m.users, ';')
        .records(m => m.cardBoxes, ';')
        .records(m => m.computerPlayers, ';')
        .number(m => m.code, (m, v) => m.code = v)
        .record(m => m.settings, (m, v) => m.settings = v)
        .number(m => m.missionId, (m, v) => m.missionId = v)
        .number(m => m.duelId, (m, v) => m.duelId = v, optional: true)
        .text(m => m.raceId, (m, v) => m.raceId = v, optional: true)
        .number(m => m.raceLevelNum, (m, v) => m.raceLevelNum = v, optional: true));
