using System.Numerics;
using core;

namespace tablanet;

/// <summary>
/// Which cards a card can take: one or several groups, each of which adds up to its number. An ace counts 1 or 11.
/// Sets of table cards are written as bits, by their places on the table.
/// </summary>
public static class TablanetGameUtil
{
    private const int ACE = 1;
    private const int HIGH_ACE = 11;
    private const int BITS_A_NUMBER = 3;

    /// <summary>A full table offers millions of takes; a computer looks at so many.</summary>
    private const int MOST_TAKES = 5000;

    public static int findTeam(int numPlayers, int place) => numPlayers switch { 2 => place, 4 => place / 2, _ => -1 };

    /// <summary>Whether these cards can be split into groups that each add up to the card, however they were announced.</summary>
    public static bool isTakingLegal(Card takingCard, IReadOnlyCollection<Card> takedCards) =>
        takedCards.Count > 0 && constructTaking(takingCard, takedCards) != null;

    /// <summary>The groups of a take of exactly these cards, or null.</summary>
    public static List<List<Card>>? constructTaking(Card takingCard, IReadOnlyCollection<Card> takedCards)
    {
        // a lone ace is a group for an ace, and every other group of an ace adds up to 11
        int total = takingCard.number == ACE ? HIGH_ACE : takingCard.number;
        List<Card> left = [.. takedCards.OrderByDescending(card => card.number)];
        var groups = new List<List<Card>>();
        return left.All(card => card.number <= total) && split(left, total, groups, []) ? groups : null;
    }

    /// <summary>The cards of every possible take, in the order in which the table offers them.</summary>
    public static List<ulong> getPossibleTakesForCard(Card takingCard, IReadOnlyList<Card> cardsForTaking)
    {
        var groups = new List<ulong>();
        takesCombinations(0, takingCard.number, 0, cardsForTaking, groups);
        if (takingCard.number == ACE)
        {
            takesCombinations(0, HIGH_ACE, 0, cardsForTaking, groups);
        }
        var takes = new List<ulong>();
        mergeCombinations(groups, 0, 0, takes);
        return takes;
    }

    public static List<Card> cardsOf(ulong set, IReadOnlyList<Card> table) => [.. table.Where((_, place) => (set >> place & 1) == 1)];

    private static void takesCombinations(int index, int missing, ulong group, IReadOnlyList<Card> cards, List<ulong> found)
    {
        for (int place = index; place < cards.Count && found.Count < MOST_TAKES; place++)
        {
            add(cards[place].number);
            if (cards[place].number == ACE)
            {
                add(HIGH_ACE);
            }

            void add(int number)
            {
                ulong larger = group | 1UL << place;
                if (number == missing)
                {
                    found.Add(larger);
                }
                else if (number < missing)
                {
                    takesCombinations(place + 1, missing - number, larger, cards, found);
                }
            }
        }
    }

    private static void mergeCombinations(List<ulong> groups, int index, ulong taken, List<ulong> takes)
    {
        for (int place = index; place < groups.Count && takes.Count < MOST_TAKES; place++)
        {
            if ((groups[place] & taken) == 0)
            {
                takes.Add(taken | groups[place]);
                mergeCombinations(groups, place + 1, taken | groups[place], takes);
            }
        }
    }

    /// <summary>The highest card left begins a group; what has failed once is not tried again.</summary>
    private static bool split(List<Card> left, int total, List<List<Card>> groups, HashSet<long> failed)
    {
        if (left.Count == 0)
        {
            return true;
        }
        long numbers = left.Sum(card => 1L << BITS_A_NUMBER * card.number);
        if (failed.Contains(numbers))
        {
            return false;
        }
        Card highest = left[0];
        left.RemoveAt(0);
        List<Card> group = [highest];
        bool isSplit = complete(left, 0, total - highest.number, total, group, groups, failed)
            || (highest.number == ACE && complete(left, 0, total - HIGH_ACE, total, group, groups, failed));
        if (!isSplit)
        {
            left.Insert(0, highest);
            failed.Add(numbers);
        }
        return isSplit;
    }

    private static bool complete(
        List<Card> left, int from, int missing, int total, List<Card> group, List<List<Card>> groups, HashSet<long> failed)
    {
        if (missing <= 0)
        {
            if (missing < 0)
            {
                return false;
            }
            groups.Add([.. group]);
            if (split(left, total, groups, failed))
            {
                return true;
            }
            groups.RemoveAt(groups.Count - 1);
            return false;
        }
        for (int place = from; place < left.Count; place++)
        {
            Card card = left[place];
            // equal numbers are interchangeable
            if (card.number > missing || (place > from && left[place - 1].number == card.number))
            {
                continue;
            }
            left.RemoveAt(place);
            group.Add(card);
            if (complete(left, place, missing - card.number, total, group, groups, failed)
                || (card.number == ACE && complete(left, place, missing - HIGH_ACE, total, group, groups, failed)))
            {
                return true;
            }
            group.RemoveAt(group.Count - 1);
            left.Insert(place, card);
        }
        return false;
    }

    /// <summary>The points decide, then the number of cards.</summary>
    public static int getCombinationPoints(ulong set, IReadOnlyList<Card> table)
    {
        int points = 0;
        for (ulong rest = set; rest != 0; rest &= rest - 1)
        {
            points += 100 * TablanetModelUtil.getPoints(table[BitOperations.TrailingZeroCount(rest)]) + 1;
        }
        return points;
    }
}
