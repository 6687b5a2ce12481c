/*
 * Gives duel messages their common duelId, which starts at -1.
 */
namespace core;

/// <summary>Base of what concerns a duel.</summary>
public class DuelMsg : Message
{
    public const int DUEL_TYPE = 600;

    /// <summary>
    /// Constructors of derived messages run after this one and put their own type over it.
    /// </summary>
    public DuelMsg() => type = DUEL_TYPE;

    public int duelId { get; set; } = -1;
}

public class DuelMsgSerializer(SerializersPool pool) : RecordSerializer<DuelMsg>(DuelMsg.DUEL_TYPE, pool, new Fields<DuelMsg>()
    .wrapped(Message.MESSAGE_TYPE)
    .number(m => m.duelId, (m, v) => m.duelId = v));
