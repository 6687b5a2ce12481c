/*
 * Chooses a card or a pass for one seat from its hand and the trick. The skill picks the path:
 * below 0.7 chanceCard plays at random among the cards that cut, from there on leadingCard or
 * answeringCard follows fixed preferences. A null card stands for a pass and comes up only when
 * the trick allows one. The hand must not be empty, as a card is drawn from it by index.
 */
using core;

namespace septica;

/// <summary>What a computer plays: by chance when it is weak, and from 0.7 on with an eye on aces, tens and sevens.</summary>
public static class ComputerMoves
{
    private const double MIDDLE_SKILL = 0.4;
    private const double GOOD_SKILL = 0.7;
    private const double GIVES_AWAY = 0.5;
    private const int MANY = 3;

    public static SepticaMove computerPlayMove(int place, IReadOnlyList<Card> cardsInHand, IReadOnlyList<Card> bottomCards, float skill)
    {
        bool canStay = SepticaGameUtil.canDoNotPlay(bottomCards.Count);
        Card? first = bottomCards.FirstOrDefault();
        List<Card> cutting = SepticaGameUtil.validMoves(cardsInHand, first);
        Card? chosen = skill < GOOD_SKILL ? chanceCard(cardsInHand, cutting, canStay, skill)
            : first == null ? leadingCard(cardsInHand)
            : answeringCard(cardsInHand, cutting, first, canStay);
        return chosen == null ? new SepticaDoNotPlayMove { place = place } : new SepticaDropCardMove { place = place, card = chosen.hash };
    }

    /// <summary>
    /// Below 0.4 half of the possible cuts back are given up; from 0.4 on it passes only when
    /// nothing cuts.
    /// </summary>
    private static Card? chanceCard(IReadOnlyList<Card> hand, List<Card> cutting, bool canStay, double skill) =>
        canStay && (cutting.Count == 0 || (skill < MIDDLE_SKILL && Random.Shared.NextDouble() < GIVES_AWAY)) ? null
        : oneOf(cutting.Count > 0 ? cutting : hand);

    private static Card leadingCard(IReadOnlyList<Card> hand)
    {
        List<Card> regular = [.. hand.Where(isRegular)];
        // Sevens count for both numbers: D1, S1 and C7 make three for the ace, enough to lead from
        // them.
        bool hasMany = throwsForNumber(hand, SepticaModelUtil.ACE).Count >= MANY || throwsForNumber(hand, SepticaModelUtil.TEN).Count >= MANY;
        return hasMany || regular.Count == 0 ? throwAceOrTen(hand) : oneOf(regular);
    }

    /// <summary>
    /// A led seven is not fought over: the leader passes, and the other seat puts down a regular
    /// card if it has one.
    /// </summary>
    private static Card? answeringCard(IReadOnlyList<Card> hand, List<Card> cutting, Card first, bool canStay)
    {
        if (cutting.Count > 0 && first.number != SepticaModelUtil.SEVEN)
        {
            return oneOf(cutting);
        }
        List<Card> regular = [.. hand.Where(isRegular)];
        return canStay ? null : oneOf(regular.Count > 0 ? regular : cutting.Count > 0 ? cutting : hand);
    }

    /// <summary>Of which there are more; a seven when there are neither.</summary>
    private static Card throwAceOrTen(IReadOnlyList<Card> hand)
    {
        List<Card> aces = throwsForNumber(hand, SepticaModelUtil.ACE);
        List<Card> tens = throwsForNumber(hand, SepticaModelUtil.TEN);
        int wanted = aces.Count > tens.Count ? SepticaModelUtil.ACE : SepticaModelUtil.TEN;
        // With neither aces nor tens the wanted number is ten and finds nothing; both lists then
        // hold just the sevens, and one of them is taken.
        return hand.FirstOrDefault(card => card.number == wanted) ?? tens.Concat(aces).First();
    }

    private static List<Card> throwsForNumber(IEnumerable<Card> hand, int number) =>
        [.. hand.Where(card => card.number == SepticaModelUtil.SEVEN || card.number == number)];

    private static bool isRegular(Card card) =>
        card.number is not (SepticaModelUtil.SEVEN or SepticaModelUtil.TEN or SepticaModelUtil.ACE);

    private static Card oneOf(IReadOnlyList<Card> cards) => cards[Random.Shared.Next(cards.Count)];
}
