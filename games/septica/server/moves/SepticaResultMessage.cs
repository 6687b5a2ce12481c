using core;

namespace septica;

/// <summary>What the rules answer: a code, who took the trick and what each seat was dealt after it.</summary>
public class SepticaResultMessage : ResultMessage
{
    public const int TYPE = 403;

    public SepticaResultMessage() : this(0, -1) { }

    public SepticaResultMessage(int code, int forMessage) => (type, this.code, this.forMessage) = (TYPE, code, forMessage);

    public int moveCardsToTakenBox { get; set; } = -1;
    public List<string> dealToPlayer0 { get; } = [];
    public List<string> dealToPlayer1 { get; } = [];
}

public class SepticaResultMessageSerializer(SerializersPool pool) : RecordSerializer<SepticaResultMessage>(SepticaResultMessage.TYPE, pool,
    new Fields<SepticaResultMessage>()
        .wrapped(ResultMessage.RESULT_MESSAGE_TYPE)
        .number(m => m.moveCardsToTakenBox, (m, v) => m.moveCardsToTakenBox = v)
        .cards(m => m.dealToPlayer0)
        .cards(m => m.dealToPlayer1));
