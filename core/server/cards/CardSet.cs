namespace core;

/// <summary>Every card of one table's game.</summary>
public class CardSet
{
    private readonly List<Card> all = [];
    private readonly Dictionary<string, Card> byText = [];

    /// <param name="loadCards">Adds the cards of a game.</param>
    public static CardSet of(Action<CardSet> loadCards)
    {
        var deck = new CardSet();
        loadCards(deck);
        return deck;
    }

    public void addCard(Card card)
    {
        all.Add(card);
        byText.TryAdd(card.hash, card);
    }

    public void putCardsToCardBox(CardBox cardBox) => cardBox.addAll(all);

    /// <summary>Null when the deck has no such card.</summary>
    public virtual Card? deserializeCard(string hash) => byText.GetValueOrDefault(hash);

    public List<Card> cards() => all;
}
