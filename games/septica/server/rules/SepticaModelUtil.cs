/*
 * Defines the deck of 4 suits with 8 numbers each, 32 cards, and the points they carry. Only aces
 * and tens count, one point each, so the 4 aces and 4 tens make up the 8 of POINTS; a change to
 * cardPoints or the deck must keep that sum.
 */
using core;

namespace septica;

/// <summary>The deck and what its cards count.</summary>
public static class SepticaModelUtil
{
    public const int ACE = 1;
    public const int SEVEN = 7;
    public const int TEN = 10;

    /// <summary>Of all cards.</summary>
    public const int POINTS = 8;

    private static readonly string[] SUITS = ["C", "H", "D", "S"];
    private static readonly int[] NUMBERS = [7, 8, 9, 10, ACE, 12, 13, 14];

    public static void loadCards(CardSet cardSet)
    {
        foreach (string suit in SUITS)
        {
            foreach (int number in NUMBERS)
            {
                cardSet.addCard(new Card(0, number, suit));
            }
        }
    }

    public static int cardPoints(Card card) => card.number is ACE or TEN ? 1 : 0;
    public static int calculatePointsOfCards(IEnumerable<Card> cards) => cards.Sum(cardPoints);
}
