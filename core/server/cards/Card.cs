namespace core;

/// <summary>
/// One card of one table. Each exists once, in its table's <see cref="CardSet"/>; boxes hold references to it,
/// and a text becomes a card again only through that set.
/// </summary>
public class Card
{
    /// <summary>The text of a card that the receiver may not see.</summary>
    public const string BLANK = CardsSerializer.BLANK;

    public Card(int deck, int number, string suit)
    {
        (this.deck, this.number, this.suit) = (deck, number, suit);
        hash = serialize();
    }

    public int deck { get; }
    public int number { get; }
    public string suit { get; }

    /// <summary>The card's text form.</summary>
    public string hash { get; }

    public virtual string serialize() => FormattableString.Invariant($"{suit}{number}");

    public override string ToString() => hash;
}
