namespace core;

/// <summary>Every card of one table's game.</summary>
public class CardSet
{
    private readonly List<Card> all = [];
    private readonly Dictionary<string, Card> byText = [];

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
