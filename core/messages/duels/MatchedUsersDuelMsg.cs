/*
 * Lists the users brought together in the duel that the inherited duelId names.
 */
namespace core;

/// <summary>Who meets in a duel.</summary>
public class MatchedUsersDuelMsg : DuelMsg
{
    public const int TYPE = 603;

    public MatchedUsersDuelMsg() => type = TYPE;

    public List<ClientUser> users { get; set; } = [];
}

/// <summary>
/// Slice.split cuts at ";" even inside brackets, so a user's own text must not contain one.
/// </summary>
public class MatchedUsersDuelMsgSerializer(SerializersPool pool)
    : RecordSerializer<MatchedUsersDuelMsg>(MatchedUsersDuelMsg.TYPE, pool, new Fields<MatchedUsersDuelMsg>()
        .wrapped(DuelMsg.DUEL_TYPE)
        .records(m => m.users, ';'));
