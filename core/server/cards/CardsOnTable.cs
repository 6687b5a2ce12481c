namespace core;

/// <summary>The boxes of a table that belong to no seat.</summary>
/// <param name="takenPiles">How many piles of won cards there are: one a seat or one a team, as the game counts.</param>
public class CardsOnTable(CardSet cardSet, CardBox dealCards, CardBox bottomCards, int takenPiles = 0)
{
    public CardSet cardSet { get; } = cardSet;

    /// <summary>The stock from which cards are dealt and drawn.</summary>
    public CardBox dealCards { get; } = dealCards;

    /// <summary>The pile of played cards.</summary>
    public CardBox bottomCards { get; } = bottomCards;

    public IReadOnlyList<CardBox> takenCardBoxes { get; } =
        [.. Enumerable.Range(0, takenPiles).Select(pile => new CardBox(CardBox.TAKEN_CARDS + pile))];

    /// <summary>A new table, whose stock holds the whole deck.</summary>
    public static CardsOnTable withFullStock(CardSet deck, int takenPiles = 0)
    {
        var cardsOnTable = new CardsOnTable(deck, new CardBox(CardBox.DEAL_CARDS), new CardBox(CardBox.BOTTOM_CARDS), takenPiles);
        deck.putCardsToCardBox(cardsOnTable.dealCards);
        return cardsOnTable;
    }

    public CardBox takenCards(int pos) => takenCardBoxes[pos];

    public void clearAllBoxes() => allCardBoxes().ForEach(box => box.clear());

    public virtual List<CardBox> allCardBoxes() => [bottomCards, dealCards, .. takenCardBoxes];

    public List<Card> allCards() => [.. allCardBoxes().SelectMany(box => box.cards())];
}
