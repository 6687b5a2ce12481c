using core;

namespace spades;

/// <summary>What the rules answer to a move.</summary>
public class SpadesResultMessage : ResultMessage
{
    public const int TYPE = 303;

    public SpadesResultMessage() => type = TYPE;

    public SpadesResultMessage(int code, int responseFor) : this() => (this.code, forMessage) = (code, responseFor);

    /// <summary>The seat that took the completed trick, or -1.</summary>
    public int cardsTaker { get; set; } = -1;
}

public class SpadesResultMessageSerializer(SerializersPool pool) : RecordSerializer<SpadesResultMessage>(
    SpadesResultMessage.TYPE, pool, new Fields<SpadesResultMessage>()
        .inline(ResultMessage.RESULT_MESSAGE_TYPE)
        .number(m => m.cardsTaker, (m, v) => m.cardsTaker = v));
