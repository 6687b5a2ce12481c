using core;

namespace crazyeights;

/// <summary>The deck and what its cards are worth.</summary>
public static class CrazyEightsModelUtil
{
    private const int DECKS = 2;
    private const int NUMBERS = 14;
    private const int WILD_POINTS = 50;
    private const int ACTION_POINTS = 20;

    /// <summary>112 cards; the boosters are made when they are played.</summary>
    public static void loadCards(CardSet set)
    {
        for (int deck = 0; deck < DECKS; deck++)
        {
            foreach (string color in CrazyEightsCard.STRING_COLORS)
            {
                for (int number = 1; number <= NUMBERS; number++)
                {
                    set.addCard(new CrazyEightsCard(deck, number, color));
                }
            }
        }
    }

    public static int getCardPoints(Card card) => card.number switch
    {
        CrazyEightsCard.WILD_FOUR_NUMBER or CrazyEightsCard.WILD_COLOR_NUMBER => WILD_POINTS,
        < CrazyEightsCard.REVERSE_NUMBER => card.number,
        _ => ACTION_POINTS,
    };

    public static int getTotalPointsInHand(IEnumerable<Card> hand) => hand.Sum(getCardPoints);

    /// <summary>The first card that does nothing when it is turned up, or -1.</summary>
    public static int findFirstNonActionCard(CardBox box) =>
        box.cards().FindIndex(card => card.number < CrazyEightsCard.REVERSE_NUMBER);
}
