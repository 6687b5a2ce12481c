namespace core;

/// <summary>What a game type does with cards; one instance serves all its tables, on any thread.</summary>
public class CardModelUtil
{
    private const int SHUFFLE_STEPS = 500;

    private static readonly Logger logger = new("CardModelUtil");

    private readonly Random randomGenerator;

    public CardModelUtil(Random? randomGenerator = null) => this.randomGenerator = randomGenerator ?? new Random();

    public void moveCardToTheBox(CardBox fromCardBox, CardBox toCardBox, Card card)
    {
        if (!fromCardBox.contains(card))
        {
            logger.i($"Card '{card.hash}' not found in the fromCardBox");
        }
        fromCardBox.remove(card);
        toCardBox.add(card);
    }

    public void randomizeCards(List<Card> cards) => randomizeList(cards);

    /// <summary>Takes an element out and puts it back elsewhere, again and again.</summary>
    public void randomizeList<T>(List<T> list)
    {
        if (list.Count == 0)
        {
            return;
        }
        lock (randomGenerator)
        {
            for (int step = 0; step < SHUFFLE_STEPS; step++)
            {
                int from = randomGenerator.Next(list.Count);
                int to = randomGenerator.Next(list.Count);
                T element = list[from];
                list.RemoveAt(from);
                list.Insert(to, element);
            }
        }
    }

    /// <summary>Texts that name no card of the deck are left out.</summary>
    public List<Card> convertListStringToCard(CardSet cardSet, IEnumerable<string> cardsHashes)
    {
        var cards = new List<Card>();
        foreach (string text in cardsHashes)
        {
            if (cardSet.deserializeCard(text) is { } card)
            {
                cards.Add(card);
            }
            else
            {
                logger.d($"Cannot deserialize card '{text}'");
            }
        }
        return cards;
    }

    public List<string> convertListCardToString(IEnumerable<Card> cards) => [.. cards.Select(card => card.hash)];

    public virtual ClientCardBox convertCardBoxToClientCardBox(CardBox cardBox, bool anonymized) =>
        new(cardBox.name(), cardBox.cards().Select(card => anonymized ? Card.BLANK : card.hash));

    public virtual bool sameTeam(int p1, int p2) => p1 == p2;
}
