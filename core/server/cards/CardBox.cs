namespace core;

/// <summary>A named, ordered pile of cards; position 0 is the first one, the top of a deal box.</summary>
public class CardBox(string boxName)
{
    public const string DEAL_CARDS = "deal_cards";
    public const string BOTTOM_CARDS = "bottom_cards";

    /// <summary>Followed by the number of the seat or team.</summary>
    public const string TAKEN_CARDS = "taken_cards";

    /// <summary>Followed by the seat number.</summary>
    public const string PLAYER_CARDS = "player_cards";

    private readonly List<Card> content = [];

    public string name() => boxName;

    /// <summary>The box's own list: who changes it changes the box.</summary>
    public List<Card> cards() => content;

    public void add(Card card) => content.Add(card);
    public void addAll(IEnumerable<Card> addCards) => content.AddRange(addCards);
    public int size() => content.Count;
    public bool isEmpty() => content.Count == 0;
    public Card? cardOnPos(int pos) => pos >= 0 && pos < content.Count ? content[pos] : null;
    public Card? firstCard() => cardOnPos(0);
    public Card? lastCard() => cardOnPos(size() - 1);
    public void remove(Card card) => content.Remove(card);
    public bool contains(Card card) => content.Contains(card);
    public void clear() => content.Clear();
}
