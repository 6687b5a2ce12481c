using core;

namespace spades;

/// <summary>Who is next, and what may be played.</summary>
public static class SpadesGameUtil
{
    private const int SEATS = SpadesModelConfig.SEATS;

    public static int getNextPlayerOnTurn(int currentPlayer) => (currentPlayer + 1) % SEATS;
    public static int getPrevPlayerOnTurn(int currentPlayer) => (currentPlayer + SEATS - 1) % SEATS;

    public static bool hasCardWithSuit(List<Card> cards, string suit) => cards.Exists(card => card.suit == suit);
    public static bool hasOtherSuitThenTrump(List<Card> cards, string trumpSuit) => cards.Exists(card => card.suit != trumpSuit);

    /// <summary>Any card may be a super card, but a trick has one of each at most.</summary>
    /// <param name="superCard">Empty for a card played as it is.</param>
    public static bool checkValidDrop(
        List<Card> cardsInHand, List<Card> bottomCards, SpadesStatus status, Card droppedCard, string superCard) => superCard switch
    {
        SpadesDropCardMove.SUPER_ACE => superAcePosition(bottomCards, status) < 0,
        SpadesDropCardMove.SUPER_TWO => superTwoPosition(bottomCards, status) < 0,
        "" when bottomCards is [var led, ..] => droppedCard.suit == led.suit || !hasCardWithSuit(cardsInHand, led.suit),
        "" => status.canThrowTrump || droppedCard.suit != status.trumpSuit || !hasOtherSuitThenTrump(cardsInHand, status.trumpSuit),
        _ => false,
    };

    /// <summary>What may be played as it is, in the order of the hand.</summary>
    public static List<Card> validMoves(List<Card> cardsInHand, List<Card> bottomCards, SpadesStatus status) =>
        cardsInHand.FindAll(card => checkValidDrop(cardsInHand, bottomCards, status, card, ""));

    /// <summary>The place of the super ace in this trick, or -1. The status keeps that of the trick before until a card lies here.</summary>
    public static int superAcePosition(List<Card> bottomCards, SpadesStatus status) =>
        bottomCards.Count > 0 ? status.superAceThrownBy : -1;

    /// <inheritdoc cref="superAcePosition"/>
    public static int superTwoPosition(List<Card> bottomCards, SpadesStatus status) =>
        bottomCards.Count > 0 ? status.superTwoThrownBy : -1;

    /// <summary>Whether the card would take the trick as it lies.</summary>
    public static bool canWinTheBottomCards(Card card, List<Card> bottomCards, SpadesStatus status) =>
        superAcePosition(bottomCards, status) < 0 && isBest(card, bottomCards, superTwoPosition(bottomCards, status), status.trumpSuit);

    /// <summary>Whether the card beats all others but the one at the place of the super two.</summary>
    public static bool isBest(Card card, List<Card> others, int superTwo, string trumpSuit)
    {
        int first = superTwo == 0 ? 1 : 0;
        for (int i = first; i < others.Count; i++)
        {
            if (i != superTwo && !SpadesModelUtil.isStronger(card, others[i], others[first].suit, trumpSuit))
            {
                return false;
            }
        }
        return true;
    }

    /// <summary>The place in the trick of the card that wins among those that count, or -1. A super ace is not considered.</summary>
    public static int strongestCardPosInBottomBox(List<Card> bottomCards, SpadesStatus status)
    {
        int superTwo = superTwoPosition(bottomCards, status);
        (int best, string firstSuit) = (-1, "");
        for (int i = 0; i < bottomCards.Count; i++)
        {
            if (i == superTwo)
            {
                continue;
            }
            if (best < 0)
            {
                (best, firstSuit) = (i, bottomCards[i].suit);
            }
            else if (SpadesModelUtil.isStronger(bottomCards[i], bottomCards[best], firstSuit, status.trumpSuit))
            {
                best = i;
            }
        }
        return best;
    }
}
