/*
 * Chooses a computer's move from its hand and the open cards. It lists and scores the possible
 * takes, picks one according to skill, and drops a card when there is none or a weak player
 * overlooks them. The hand must not be empty.
 */
using core;

namespace tablanet;

/// <summary>What a computer plays: the better, the more it looks at the points.</summary>
public static class ComputerMoves
{
    private const float GOOD_SKILL = 0.7f;
    private const float MIDDLE_SKILL = 0.4f;

    /// <summary>How often a weak one doesn't see that it could take.</summary>
    private const float OVERLOOKS = 0.6f;

    private record struct Take(Card takingCard, ulong takedCards, int score);

    public static PlayerMove computerPlayMove(int place, IReadOnlyList<Card> cardsInHand, IReadOnlyList<Card> bottomCards, float skill)
    {
        // Each taken card counts 100 times its points plus 1, the taking card just its plain
        // points. Taking two cards worth 1 and 0 points thus scores 102 plus those.
        List<Take> takes =
        [
            .. from card in cardsInHand from set in TablanetGameUtil.getPossibleTakesForCard(card, bottomCards)
               select new Take(card, set, TablanetModelUtil.getPoints(card) + TablanetGameUtil.getCombinationPoints(set, bottomCards)),
        ];
        // At a skill of 0.4 or less, a take is considered in about four of ten cases.
        if (takes.Count > 0 && (skill > MIDDLE_SKILL || Random.Shared.NextDouble() > OVERLOOKS))
        {
            takes.Sort((one, other) => other.score.CompareTo(one.score));
            (Card card, ulong set, _) = takes[skill > GOOD_SKILL ? 0 : Random.Shared.Next(takes.Count)];
            // Not null, since the set was built from groups that add up to this card.
            List<List<Card>> groups = TablanetGameUtil.constructTaking(card, TablanetGameUtil.cardsOf(set, bottomCards))!;
            return new TablanetTakeCardsMove { place = place, takingCard = card.hash, takenCards = CardModelUtil.convertTakenCardsCardToString(groups) };
        }
        Card dropped = skill > GOOD_SKILL ? findBestToDropCard(cardsInHand)
            : skill > MIDDLE_SKILL ? TablanetModelUtil.getLowestCard(cardsInHand)
            : oneOf(cardsInHand);
        return new TablanetDropCardMove { place = place, card = dropped.hash };
    }

    /// <summary>
    /// Chance decides between cards of equally few points, so the choice doesn't follow the order
    /// of the hand.
    /// </summary>
    private static Card findBestToDropCard(IReadOnlyList<Card> cards)
    {
        int fewest = cards.Min(TablanetModelUtil.getPoints);
        return oneOf([.. cards.Where(card => TablanetModelUtil.getPoints(card) == fewest)]);
    }

    private static Card oneOf(IReadOnlyList<Card> cards) => cards[Random.Shared.Next(cards.Count)];
}
