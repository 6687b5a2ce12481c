/*
 * Has no fields of its own; the inherited duelId says which duel is left, so the sender must set
 * it.
 */
namespace core;

/// <summary>The player leaves a duel.</summary>
public class ExitDuelMsg : DuelMsg
{
    public const int TYPE = 609;

    public ExitDuelMsg() => type = TYPE;
}

public class ExitDuelMsgSerializer(SerializersPool pool) : RecordSerializer<ExitDuelMsg>(ExitDuelMsg.TYPE, pool,
    new Fields<ExitDuelMsg>().wrapped(DuelMsg.DUEL_TYPE));
