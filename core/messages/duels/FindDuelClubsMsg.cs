/*
 * Carries the wanted game types and version one way and the clubs the other.
 */
namespace core;

/// <summary>Asks for the duel clubs; the answer is the same message with them.</summary>
public class FindDuelClubsMsg : DuelMsg
{
    public const int TYPE = 601;

    public FindDuelClubsMsg() => type = TYPE;

    public List<DuelClub> clubs { get; set; } = [];
    public List<string> gameTypes { get; set; } = [];
    public string version { get; set; } = "";
}

/// <summary>
/// The clubs are not optional, while the two fields after them are; being found by position,
/// optional fields must stay at the end.
/// </summary>
public class FindDuelClubsMsgSerializer(SerializersPool pool)
    : RecordSerializer<FindDuelClubsMsg>(FindDuelClubsMsg.TYPE, pool, new Fields<FindDuelClubsMsg>()
        .wrapped(DuelMsg.DUEL_TYPE)
        .records(m => m.clubs, ';')
        .texts(m => m.gameTypes, optional: true)
        .text(m => m.version, (m, v) => m.version = v, optional: true));
