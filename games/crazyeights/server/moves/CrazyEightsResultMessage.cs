using core;

namespace crazyeights;

/// <summary>What the rules answer: a code, the cards put back into the stock and who drew what.</summary>
public class CrazyEightsResultMessage : ResultMessage
{
    public const int TYPE = 105;

    public CrazyEightsResultMessage() => type = TYPE;

    public CrazyEightsResultMessage(int code, int forMessage) : this() => (this.code, this.forMessage) = (code, forMessage);

    public List<string> addToDealBox { get; } = [];
    public List<CrazyEightsDraw> draws { get; } = [];

    /// <summary>The first who drew, or -1.</summary>
    public int drawer => draws is [var first, ..] ? first.drawer : -1;

    public List<string> drawCards => draws is [var first, ..] ? first.cards : [];
}

public class CrazyEightsResultMessageSerializer(SerializersPool pool) : RecordSerializer<CrazyEightsResultMessage>(
    CrazyEightsResultMessage.TYPE, pool, new Fields<CrazyEightsResultMessage>()
        .inline(ResultMessage.RESULT_MESSAGE_TYPE)
        // drawer and drawn cards follow from the draws; older readers want them
        .number(m => m.drawer, (_, _) => { })
        .cards(m => m.addToDealBox)
        .text(m => CardsSerializer.serializeListOfCards(m.drawCards), (_, _) => { })
        .records(m => m.draws, ';'));
