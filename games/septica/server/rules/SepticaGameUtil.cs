using core;

namespace septica;

/// <summary>What may be played, and who takes a trick. The cards of a trick lie in the order in which they were played.</summary>
public static class SepticaGameUtil
{
    /// <summary>A seven, or a card like the first of the trick.</summary>
    public static bool cuts(Card card, Card first) => card.number == SepticaModelUtil.SEVEN || card.number == first.number;

    public static bool isMoveValid(IReadOnlyCollection<Card> cardsInHand, IReadOnlyList<Card> bottomCards, Card dropCard) =>
        cardsInHand.Contains(dropCard) && (!canDoNotPlay(bottomCards.Count) || cuts(dropCard, bottomCards[0]));

    /// <summary>False when the trick is over for this hand: nobody cut it, or the hand can't cut back.</summary>
    public static bool hasValidMoves(IReadOnlyCollection<Card> cardsInHand, IReadOnlyList<Card> bottomCards) =>
        cardsInHand.Count > 0 && (!canDoNotPlay(bottomCards.Count)
            || (cuts(bottomCards[^1], bottomCards[0]) && validMoves(cardsInHand, bottomCards[0]).Count > 0));

    public static int strikeWinner(IReadOnlyList<Card> bottomCards, int firstPlayer) =>
        cuts(bottomCards[^1], bottomCards[0]) ? 1 - firstPlayer : firstPlayer;

    /// <summary>Only the leader may give a trick away, after an answer.</summary>
    public static bool canDoNotPlay(int numBottomCards) => numBottomCards > 0 && numBottomCards % 2 == 0;

    public static List<Card> validMoves(IEnumerable<Card> cardsInHand, Card? bottomCard) =>
        [.. cardsInHand.Where(card => bottomCard == null || cuts(card, bottomCard))];
}
