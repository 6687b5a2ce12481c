/*
 * Names the user and the club he enters.
 */
namespace core;

/// <summary>The player enters a club and waits for a duel.</summary>
public class JoinClubDuelMsg : DuelMsg
{
    public const int TYPE = 604;

    public JoinClubDuelMsg() => type = TYPE;

    public int userId { get; set; }
    public int clubId { get; set; }
}

/// <summary>
/// Both ids are plain numbers starting at 0, whereas the inherited duelId starts at -1; their order
/// here must stay as it is for reading.
/// </summary>
public class JoinClubDuelMsgSerializer(SerializersPool pool)
    : RecordSerializer<JoinClubDuelMsg>(JoinClubDuelMsg.TYPE, pool, new Fields<JoinClubDuelMsg>()
        .wrapped(DuelMsg.DUEL_TYPE)
        .number(m => m.userId, (m, v) => m.userId = v)
        .number(m => m.clubId, (m, v) => m.clubId = v));
