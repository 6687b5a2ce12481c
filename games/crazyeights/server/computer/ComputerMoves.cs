/*
 * Picks a computer's move from its hand, its partners' hands and the state of the table, with more
 * left to chance the lower the skill. computerPlayMove settles whether to draw, pass or play and
 * leaves the choice of card to makeDrop, which either picks at random, takes the highest number or
 * follows a plan for the colours the team needs. superCardMove is a separate entry for boosters
 * and keeps in player.boostersUsed what has been spent. Both only return a move, and the colour
 * helpers also serve MissionMoves.
 */
using core;
using static crazyeights.CrazyEightsGameUtil;

namespace crazyeights;

/// <summary>What a computer plays, by its skill from 0 to 1 and above.</summary>
public static class ComputerMoves
{
    // from this skill up a computer no longer plays at random, and from the next one always with a plan
    private const double PLAYS_BY_VALUE = 0.4;
    private const double PLANS = 0.7;
    /// <summary>
    /// Between the two skill limits a drop is planned in 30% of cases; 40% of the other 70%, so
    /// 28%, are random, and the last 42% take the highest number.
    /// </summary>
    private const double PLAN_CHANCE = 0.3;
    private const double RANDOM_CHANCE = 0.4;
    private const float BOOSTER_CHANCE = 0.3f;
    private const int HELD_BACK_CARDS = 4;
    private const int FEW_CARDS = 3;
    private const int WEIGHT_OF_A_COLOR = 5;

    /// <summary>A draw, a pass or a card to play; null when the table waits for something else.</summary>
    public static CrazyEightsMove? computerPlayMove(
        int place, List<CrazyEightsCard> hand, List<List<CrazyEightsCard>> teamMatesCards, CrazyEightsCard? bottomCard,
        string? currentColor, int status, float skill, int stackedCards, bool boostersEnabled)
    {
        // Shortest hand first, because findCardWithNextColor settles for the first colour it can
        // serve.
        List<List<CrazyEightsCard>> partners = [.. teamMatesCards.OrderBy(cards => cards.Count)];
        // Highest number first: makeDrop falls back on valid[0], and Find and FindLast in
        // findCardWithNextColor depend on this order.
        List<CrazyEightsCard> valid = [.. validDrops(hand, bottomCard, currentColor, stackedCards > 0, boostersEnabled)
            .OrderByDescending(card => card.number)];
        switch (status)
        {
            // A short hand may draw although it could play: at skill 0.2 this happens when
            // chance() exceeds 0.4, about 60% of the time, and from 0.5 up it cannot happen.
            case CardStatus.WAIT_FOR_MOVE
                when valid.Count == 0 || (hand.Count <= HELD_BACK_CARDS && chance() > 2 * skill):
                return new CrazyEightsDrawCardMove { place = place };
            case CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW when valid.Count == 0:
                return new CrazyEightsPassMove { place = place };
            // The cases above have taken out an empty valid list, which makeDrop relies on when it
            // reads valid[0].
            case CardStatus.WAIT_FOR_MOVE or CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW:
                return makeDrop(place, hand, partners, findCardsPointsByColor(hand, partners), valid, skill);
            default:
                return null;
        }
    }

    /// <summary>A booster of a strong opponent when he needs one, each at most once a game.</summary>
    public static CrazyEightsDropCardMove? superCardMove(CrazyEightsModel model, ComputerPlayer player, int place)
    {
        List<CrazyEightsCard> hand = cardsOf(model.playerCards(place));
        List<List<CrazyEightsCard>> partners = findTeamMatesCards(model, place);
        bool canPlay = validDrops(model).Count > 0;
        // A last card that can be played needs no booster.
        if (canPlay && hand.Count == 1)
        {
            return null;
        }
        string colorCard = CrazyEightsCard.booster(CrazyEightsCard.SUPER_WILD_COLOR_NUMBER).hash;
        string drawCard = CrazyEightsCard.booster(CrazyEightsCard.SUPER_WILD_DRAW_TWO_NUMBER).hash;
        // The chance is rolled only when no card fits; if the roll fails, the draw booster below
        // is still considered.
        if (!canPlay && chance() < BOOSTER_CHANCE && !player.boostersUsed.Contains(colorCard))
        {
            player.boostersUsed.Add(colorCard);
            string color = pickColor(findCardsPointsByColor(hand, partners), 1);
            return new CrazyEightsDropCardMove { place = place, card = colorCard, nextColor = color };
        }
        // One card in an opponent's hand is danger enough; up to three count only while this
        // computer is stuck.
        bool inDanger = opponentsHaveFewCards(model, 1, place) || (!canPlay && opponentsHaveFewCards(model, FEW_CARDS, place));
        if (!inDanger || player.boostersUsed.Contains(drawCard))
        {
            return null;
        }
        // Marked as soon as it is chosen, so a later call for this player won't pick it again.
        player.boostersUsed.Add(drawCard);
        string current = model.crazyEightsStatus().currentColor ?? "";
        return new CrazyEightsDropCardMove { place = place, card = drawCard, nextColor = current };
    }

    /// <summary>How much each colour is wanted by the hand and its partners.</summary>
    public static Dictionary<string, int> findCardsPointsByColor(
        List<CrazyEightsCard> hand, List<List<CrazyEightsCard>> teamMatesCards) =>
        CrazyEightsCard.STRING_COLORS.ToDictionary(color => color, color => teamMatesCards.Append(hand).Sum(cards =>
        {
            // The bonus goes to each hand that holds the colour, so spread beats number: hands
            // with 3 and 1 red give 8 + 6 = 14, a single hand with 6 red only 11. Wild cards count
            // for no colour.
            int count = cards.Count(card => !card.isWild && card.suit == color);
            return count > 0 ? count + WEIGHT_OF_A_COLOR : 0;
        }));

    /// <summary>
    /// Above 0.7 the heaviest colour wins; above 0.4 it is a random one among those with weight;
    /// otherwise, or when nothing has weight, any colour.
    /// </summary>
    public static string pickColor(Dictionary<string, int> weights, float skill)
    {
        if (skill > PLANS)
        {
            return weights.MaxBy(entry => entry.Value).Key;
        }
        string[] wanted = skill > PLAYS_BY_VALUE ? [.. weights.Keys.Where(color => weights[color] > 0)] : [];
        return oneOf(wanted.Length > 0 ? wanted : CrazyEightsCard.STRING_COLORS);
    }

    private static CrazyEightsDropCardMove makeDrop(
        int place, List<CrazyEightsCard> hand, List<List<CrazyEightsCard>> partners, Dictionary<string, int> weights,
        List<CrazyEightsCard> valid, float skill)
    {
        CrazyEightsCard card = valid[0];
        if (skill < PLAYS_BY_VALUE)
        {
            card = oneOf(valid);
        }
        else if (skill > PLANS || chance() < PLAN_CHANCE)
        {
            // Partners on their last card come before the wider needs of the team, as the colours
            // are tried in this order.
            if (findCardWithNextColor(lastCardColors(partners).Concat(teamNeedsColor(hand, partners)), valid) is { } found)
            {
                return new CrazyEightsDropCardMove { place = place, card = found.card.hash, nextColor = found.color };
            }
            // Never null here, because valid holds at least one card.
            card = highestCard(valid, pickColor(weights, skill))!;
        }
        else if (chance() < RANDOM_CHANCE)
        {
            card = oneOf(valid);
        }
        string next = card.isWild ? pickColor(weights, skill) : card.suit;
        return new CrazyEightsDropCardMove { place = place, card = card.hash, nextColor = next };
    }

    /// <summary>What partners with one card left can play.</summary>
    internal static IEnumerable<string> lastCardColors(List<List<CrazyEightsCard>> partners) =>
        partners.Where(cards => cards is [{ isWild: false }]).Select(cards => cards[0].suit);

    /// <summary>The colours that end the game soonest: those of a short hand, else those of partners with one.</summary>
    internal static IEnumerable<string> teamNeedsColor(List<CrazyEightsCard> hand, List<List<CrazyEightsCard>> partners) =>
        (hand.Count <= FEW_CARDS ? [hand] : partners.FindAll(cards => cards.Count <= FEW_CARDS))
            .SelectMany(cards => cards.Where(card => !card.isWild).Select(card => card.suit).Distinct());

    /// <summary>A card after which the first of these colours holds that can be had.</summary>
    internal static (CrazyEightsCard card, string color)? findCardWithNextColor(
        IEnumerable<string> colors, List<CrazyEightsCard> cards)
    {
        foreach (string color in colors)
        {
            // The order of colours outranks saving wild cards: a wild card for the first colour is
            // taken before a plain card of the second. Within one colour a plain card goes first.
            if ((cards.Find(card => !card.isWild && card.suit == color) ?? cards.FindLast(card => card.isWild)) is { } found)
            {
                return (found, color);
            }
        }
        return null;
    }

    /// <summary>Of this colour if possible, and a wild card only when there is no other.</summary>
    internal static CrazyEightsCard? highestCard(List<CrazyEightsCard> cards, string color)
    {
        // MaxBy gives null for an empty list of cards, which lets each step fall through to the
        // next; the result is null only if cards is empty.
        List<CrazyEightsCard> plain = cards.FindAll(card => !card.isWild);
        return plain.FindAll(card => card.suit == color).MaxBy(card => card.number)
            ?? plain.MaxBy(card => card.number)
            ?? cards.FirstOrDefault();
    }

    private static bool opponentsHaveFewCards(CardModel model, int few, int place) =>
        Enumerable.Range(0, model.status.numPlayers)
            .Any(seat => !model.sameTeam(seat, place) && model.playerCards(seat).size() <= few);

    private static double chance() => Random.Shared.NextDouble();

    /// <summary>
    /// The list must not be empty, or the index fails.
    /// </summary>
    internal static T oneOf<T>(IReadOnlyList<T> list) => list[Random.Shared.Next(list.Count)];
}
