namespace core;

/// <summary>The boxes of a table that belong to no seat.</summary>
public class CardsOnTable(CardSet cardSet, CardBox dealCards, CardBox bottomCards)
{
    public CardSet cardSet { get; } = cardSet;

    /// <summary>The stock from which cards are dealt and drawn.</summary>
    public CardBox dealCards { get; } = dealCards;

    /// <summary>The pile of played cards.</summary>
    public CardBox bottomCards { get; } = bottomCards;

    public virtual void clearAllBoxes()
    {
        dealCards.clear();
        bottomCards.clear();
    }

    public virtual List<CardBox> allCardBoxes() => [bottomCards, dealCards];

    public List<Card> allCards() => [.. allCardBoxes().SelectMany(box => box.cards())];
}
