/*
 * Carries the rows of a duel's result, with the duelId inherited from DuelMsg.
 */
namespace core;

/// <summary>The result of a duel.</summary>
public class DuelWinnerMsg : DuelMsg
{
    public const int TYPE = 608;

    public DuelWinnerMsg() => type = TYPE;

    public List<DuelWinner> winners { get; set; } = [];
}

/// <summary>
/// The base part comes first, then the rows, separated by ";".
/// </summary>
public class DuelWinnerMsgSerializer(SerializersPool pool)
    : RecordSerializer<DuelWinnerMsg>(DuelWinnerMsg.TYPE, pool, new Fields<DuelWinnerMsg>()
        .wrapped(DuelMsg.DUEL_TYPE)
        .records(m => m.winners, ';'));
