using core;

namespace spades;

/// <summary>One finished trick.</summary>
public class SpadesHand : Serializable
{
    public const int TYPE = 311;

    public SpadesHand() => type = TYPE;

    public int taker { get; set; } = -1;

    /// <summary>The seat that led.</summary>
    public int firstPlayer { get; set; } = -1;

    /// <summary>In the order played.</summary>
    public List<string> cards { get; set; } = [];

    /// <summary>The place of the super ace among the cards, or -1.</summary>
    public int superAcePos { get; set; } = -1;

    /// <summary>The place of the super two among the cards, or -1.</summary>
    public int superTwoPos { get; set; } = -1;
}

public class SpadesHandSerializer(SerializersPool pool) : RecordSerializer<SpadesHand>(SpadesHand.TYPE, pool, new Fields<SpadesHand>()
    .number(h => h.taker, (h, v) => h.taker = v)
    .number(h => h.firstPlayer, (h, v) => h.firstPlayer = v)
    .number(h => h.superAcePos, (h, v) => h.superAcePos = v)
    .number(h => h.superTwoPos, (h, v) => h.superTwoPos = v)
    .cards(h => h.cards));
