/*
 * Carries the dealt hands by seat and tells how long showing them takes. Its serializer is written
 * by hand: after the fields of Move come the number of seats and then one hand per seat, parted by
 * colons. Reading takes the same order and fills the move through playerCards.
 */
namespace core;

/// <summary>Every seat gets cards; a receiver sees the others' as hidden ones.</summary>
public class DealCardsMove : Move
{
    public const int TYPE = 4;
    private const int START_MS = 1000;
    private const int CARD_MS = 100;

    public DealCardsMove() => type = TYPE;

    public DealCardsMove(Dictionary<int, List<string>> cards) : this() => this.cards = cards;

    /// <summary>Card texts by seat, for the seats 0 to n - 1.</summary>
    public Dictionary<int, List<string>> cards { get; } = [];

    /// <summary>Milliseconds for games that show their deal in a time of their own; never sent.</summary>
    public long overrideClientDuration { get; set; } = -1;

    /// <summary>
    /// Only a positive override counts; 0 and -1 fall back to the sum. Four hands of 13 cards give
    /// 1000 + 100 * 52 = 6200 ms.
    /// </summary>
    public override long clientDuration() => overrideClientDuration > 0
        ? overrideClientDuration
        : START_MS + CARD_MS * cards.Values.Sum(hand => hand.Count);

    /// <summary>
    /// A missing hand is created and stored, so cards added to the result belong to the move. Even
    /// a mere look at a new seat thus raises cards.Count, which is written as the seat count.
    /// </summary>
    public List<string> playerCards(int pos)
    {
        if (!cards.TryGetValue(pos, out List<string>? hand))
        {
            cards[pos] = hand = [];
        }
        return hand;
    }
}

public class DealCardsMoveSerializer(SerializersPool pool) : AbstractSerializer(DealCardsMove.TYPE, pool)
{
    public override Serializable newObj() => new DealCardsMove();

    public override void writeContent(TextBuffer output, Serializable record)
    {
        var move = (DealCardsMove)record;
        serializersPool.findSerializer(Move.MOVE_TYPE).writeContent(output, move);
        output.append(':');
        output.append(move.cards.Count);
        output.append(':');
        // Seats are looked up by number, so a gap in the keys throws: with seats 0 and 2, Count is
        // 2 and cards[1] is missing.
        for (int seat = 0; seat < move.cards.Count; seat++)
        {
            if (seat > 0)
            {
                output.append(':');
            }
            CardsSerializer.write(output, move.cards[seat]);
        }
    }

    public override void deserializeContent(Serializable record, Tokenizer fields)
    {
        var move = (DealCardsMove)record;
        serializersPool.findSerializer(Move.MOVE_TYPE).deserializeContent(move, fields);
        int seats = fields.nextSlice().seats();
        for (int seat = 0; seat < seats; seat++)
        {
            CardsSerializer.read(fields.nextSlice(), move.playerCards(seat), fields);
        }
    }
}
