using System.Numerics;

namespace zorvane;

/// <summary>
/// Looks for a way to take all cards of one grid. What it has found to be hopeless it remembers, so ask the same solver
/// about all positions of one question.
/// </summary>
public class ZorvaneSolver(ZorvaneTable table)
{
    public const int NO_PLACE = -1;

    /// <summary>For each first take that is tried. A hint blocks its table, so it must come within a moment.</summary>
    private const int MOST_POSITIONS = 20000;

    /// <summary>For a whole question; what is tried after that gets only a short look.</summary>
    private const int MOST_IN_ALL = 60000;
    private const int SHORT_LOOK = 500;

    private readonly HashSet<(ulong taken, int last)> hopeless = [];
    private int left;
    private int leftInAll = MOST_IN_ALL;
    private bool hasLookedLong;

    /// <summary>Where the line begins that was found last.</summary>
    private int start = NO_PLACE;

    /// <summary>Something was given up undecided, so a better answer may exist.</summary>
    public bool isCutShort { get; private set; }

    /// <summary>The next card of a winning line, after as few steps back as it needs.</summary>
    public (int place, int undos) hint(ZorvaneState state)
    {
        ulong taken = state.taken;
        for (int last = state.order.Count - 1; last >= 0; last--)
        {
            if (nextCard(taken, state.order[last]) is var place and not NO_PLACE)
            {
                return (place, state.order.Count - 1 - last);
            }
            taken &= ~(1UL << state.order[last]);
        }
        return (NO_PLACE, 0);
    }

    /// <summary>The lowest place with which a winning line begins, or <see cref="NO_PLACE"/>.</summary>
    public int nextCard(ulong taken, int last)
    {
        for (ulong places = table.valid(taken, last); places != 0; places &= places - 1)
        {
            int place = BitOperations.TrailingZeroCount(places);
            int most = Math.Clamp(leftInAll, SHORT_LOOK, MOST_POSITIONS);
            left = most;
            if (isWon(taken | 1UL << place, place))
            {
                return place;
            }
            leftInAll -= most - left;
        }
        return isCutShort ? lookLong(taken, last) : NO_PLACE;
    }

    /// <summary>
    /// Once for a question: the way on which a hint has led the player here is found again in the order in which it was found.
    /// </summary>
    private int lookLong(ulong taken, int last)
    {
        if (hasLookedLong)
        {
            return NO_PLACE;
        }
        hasLookedLong = true;
        left = MOST_POSITIONS;
        return isWon(taken, last) ? start : NO_PLACE;
    }

    /// <summary>
    /// How hard a position is: of all ways to play on, one in so many takes every card; 0 when none does. Grids of more than
    /// some 25 places have too many ways to count.
    /// </summary>
    public float solve(ZorvaneState state)
    {
        (long ways, long won) = count(state.taken, state.lastPlayedPlace(), []);
        return won > 0 ? (float)ways / won : 0;
    }

    private (long ways, long won) count(ulong taken, int last, Dictionary<(ulong, int), (long, long)> counted)
    {
        if (taken == table.filled)
        {
            return (1, 1);
        }
        if (counted.TryGetValue((taken, last), out (long, long) known))
        {
            return known;
        }
        (long ways, long won) = (0, 0);
        for (ulong places = table.valid(taken, last); places != 0; places &= places - 1)
        {
            int place = BitOperations.TrailingZeroCount(places);
            (long more, long moreWon) = count(taken | 1UL << place, place, counted);
            (ways, won) = (ways + more, won + moreWon);
        }
        return counted[(taken, last)] = (Math.Max(1, ways), won);
    }

    private bool isWon(ulong taken, int last)
    {
        if (taken == table.filled)
        {
            return true;
        }
        if (left <= 0)
        {
            isCutShort = true;
            return false;
        }
        left--;
        if (hopeless.Contains((taken, last)))
        {
            return false;
        }
        if (canBeWon(table.filled & ~taken, last))
        {
            // cards with few partners first: they are the ones that are left over otherwise
            ulong open = table.filled & ~taken;
            Span<int> places = stackalloc int[ZorvaneTable.MOST_PLACES];
            int count = 0;
            for (ulong rest = table.valid(taken, last); rest != 0; rest &= rest - 1)
            {
                int place = BitOperations.TrailingZeroCount(rest);
                places[count++] = BitOperations.PopCount(table.partnersOf(place) & open) << 8 | place;
            }
            places[..count].Sort();
            for (int i = 0; i < count; i++)
            {
                int place = places[i] & 0xFF;
                if (isWon(taken | 1UL << place, place))
                {
                    start = place;
                    return true;
                }
            }
        }
        if (left > 0)
        {
            // a search that was cut short has decided nothing
            hopeless.Add((taken, last));
        }
        return false;
    }

    /// <summary>All cards left must hang together with the last one by colour or number, and only one can be the end of the line.</summary>
    private bool canBeWon(ulong open, int last)
    {
        ulong all = open | 1UL << last;
        int ends = 0;
        for (ulong rest = open; rest != 0; rest &= rest - 1)
        {
            int partners = BitOperations.PopCount(table.partnersOf(BitOperations.TrailingZeroCount(rest)) & all);
            if (partners == 0 || (partners == 1 && ++ends > 1))
            {
                return false;
            }
        }
        ulong reached = 1UL << last;
        for (ulong fresh = reached; fresh != 0;)
        {
            ulong found = table.partnersOf(BitOperations.TrailingZeroCount(fresh)) & all & ~reached;
            reached |= found;
            fresh = (fresh & (fresh - 1)) | found;
        }
        return reached == all;
    }
}
