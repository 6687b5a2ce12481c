using core;

namespace tablanet;

/// <summary>The deck and what its cards count.</summary>
public static class TablanetModelUtil
{
    private const int MOST_CARDS = 27;
    private const int MOST_CARDS_POINTS = 3;

    private static readonly string[] SUITS = ["C", "H", "D", "S"];

    public static void loadCards(CardSet cardSet)
    {
        foreach (string suit in SUITS)
        {
            foreach (int number in Enumerable.Range(1, 14).Where(number => number != 11))
            {
                cardSet.addCard(new Card(0, number, suit));
            }
        }
    }

    public static int getPoints(Card card) => card.hash switch
    {
        "C2" => 1,
        "D10" => 2,
        _ => card.number is 1 or >= 10 ? 1 : 0,
    };

    /// <summary>More than half of the deck counts, too.</summary>
    public static int getTotalPoints(IReadOnlyCollection<Card> cards) =>
        cards.Sum(getPoints) + (cards.Count >= MOST_CARDS ? MOST_CARDS_POINTS : 0);

    /// <summary>The card with the fewest points, then with the lowest number.</summary>
    public static Card getLowestCard(IEnumerable<Card> cards) => cards.OrderBy(getPoints).ThenBy(card => card.number).First();
}
