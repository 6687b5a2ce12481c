using core;

namespace spades;

/// <summary>Plays a card, as it is or as a super card.</summary>
public class SpadesDropCardMove : SpadesMove
{
    public const int TYPE = 301;

    /// <summary>Takes the trick whatever else lies in it.</summary>
    public const string SUPER_ACE = "A1";

    /// <summary>Never takes a trick.</summary>
    public const string SUPER_TWO = "A2";

    private const int CARD_MS = 700;
    private const int TRICK_MS = 1500;

    public SpadesDropCardMove() => type = TYPE;

    public SpadesDropCardMove(int place, string card) : this() => (this.place, this.card) = (place, card);

    public string card { get; set; } = "";

    /// <summary>Empty for a card played as it is.</summary>
    public string superCard { get; set; } = "";

    // what the client notes of the move before it shows it; never sent

    /// <summary>It breaks the spades.</summary>
    public bool spadeBroken { get; set; }

    /// <summary>By seat, what its pet does.</summary>
    public Dictionary<int, string> animalReactions { get; set; } = [];

    public override long clientDuration() => cardsTaker >= 0 ? TRICK_MS : CARD_MS;
}

public class SpadesDropCardMoveSerializer(SerializersPool pool) : RecordSerializer<SpadesDropCardMove>(
    SpadesDropCardMove.TYPE, pool, new Fields<SpadesDropCardMove>()
        .inline(SpadesMove.SPADES_MOVE_TYPE)
        .text(m => m.card, (m, v) => m.card = v)
        .text(m => m.superCard, (m, v) => m.superCard = v));
