using core;

namespace spades;

/// <summary>The deck: 52 cards, the ace as number 1 and the jack as 12.</summary>
public static class SpadesModelUtil
{
    public const string TRUMP = "S";
    public const int ACE = 1;

    private const int UNUSED_NUMBER = 11;
    private const int KING = 14;

    public static readonly string[] SUITS = ["C", TRUMP, "H", "D"];

    public static void loadCards(CardSet cardSet)
    {
        foreach (string suit in SUITS)
        {
            foreach (int number in Enumerable.Range(ACE, KING).Where(number => number != UNUSED_NUMBER))
            {
                cardSet.addCard(new Card(0, number, suit));
            }
        }
    }

    /// <summary>Whether a card beats one that lies in the trick.</summary>
    public static bool isStronger(Card card, Card fromCard, string firstSuit, string trumpSuit)
    {
        if (card.suit != fromCard.suit)
        {
            return card.suit == trumpSuit || (fromCard.suit != trumpSuit && card.suit == firstSuit);
        }
        return strength(card) > strength(fromCard);
    }

    /// <summary>The number, but the ace is highest.</summary>
    public static int strength(Card card) => card.number == ACE ? KING + 1 : card.number;
}
