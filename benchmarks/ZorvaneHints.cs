/*
 * Times the solver's hints on random positions and checks them against a plain search. For each
 * position, measure takes a state from anyPosition, times only the hint call, and asks PlainSearch
 * the same unless the solver was cut short. Where PlainSearch gives up with null, the position
 * counts for the times but not for the comparison.
 */
using System.Diagnostics;
using System.Numerics;
using core;
using tests;
using zorvane;

/// <summary>Asks for hints in the middle of random games, with good and bad moves behind them.</summary>
public static class ZorvaneHints
{
    private const double BUDGET_MS = 200;
    private const int LARGEST = 8;

    /// <summary>What takes longer isn't compared.</summary>
    private const int MOST_COMPARED = 100_000;

    /// <returns>Every hint came in time, and all that were not cut short were right.</returns>
    public static bool measure(int positions)
    {
        CardSet deck = CardSet.of(ZorvaneCard.loadCards);
        // The fixed seed lets a run be repeated with the same random choices.
        var random = new Random(1);
        var times = new List<double>();
        (int cutShort, int compared, int wrong) = (0, 0, 0);
        while (times.Count < positions)
        {
            ZorvaneState state = anyPosition(deck, random);
            var solver = new ZorvaneSolver(state.table);
            long begin = Stopwatch.GetTimestamp();
            (int place, int undos) hint = solver.hint(state);
            times.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
            cutShort += solver.isCutShort ? 1 : 0;
            if (!solver.isCutShort && new PlainSearch(state.table).hint(state) is { } expected)
            {
                compared++;
                // Place and undos must both match, so the solver has to name the lowest winning
                // place, as PlainSearch does.
                wrong += hint == expected ? 0 : 1;
            }
        }
        times.Sort();
        // The list must be sorted and not empty, so positions has to be at least 1. With 200
        // positions these are the entries 100, 198 and 199.
        Console.WriteLine($"{positions} hints: half within {times[positions / 2]:0.00} ms, 99 % within {times[positions * 99 / 100]:0.0} ms, the slowest "
            + $"{times[^1]:0.0} of {BUDGET_MS} ms; {cutShort} cut short; {wrong} of {compared} compared were wrong");
        return times[^1] <= BUDGET_MS && wrong == 0;
    }

    /// <summary>Half of the grids are of the largest size, which takes the longest. Half of the games go on until no card fits any more.</summary>
    private static ZorvaneState anyPosition(CardSet deck, Random random)
    {
        int smallest = random.Next(2) == 0 ? LARGEST : 2;
        ZorvaneTableModel grid = ZorvaneTestTable.anyGrid(random.Next(smallest, LARGEST + 1), random.Next(smallest, LARGEST + 1), random);
        var state = new ZorvaneState(new ZorvaneTable(grid, deck));
        int most = random.Next(2) == 0 ? ZorvaneTable.MOST_PLACES : random.Next(state.table.cards.Length);
        // The count is checked before the play, so the order can reach most + 1 cards.
        while (state.order.Count <= most && Enumerable.Range(0, state.table.cards.Length).Where(state.valid).ToArray() is { Length: > 0 } open)
        {
            state.play(open[random.Next(open.Length)]);
        }
        // A solved game leaves nothing to ask for, so one step is taken back.
        if (state.isSolved())
        {
            state.undo();
        }
        return state;
    }

    /// <summary>Tries everything and keeps what was hopeless, without a thought.</summary>
    private sealed class PlainSearch(ZorvaneTable table)
    {
        /// <summary>
        /// Keyed by the last card's suit and number, not its place, so equal cards share an entry
        /// when the same places are taken.
        /// </summary>
        private readonly HashSet<(ulong, string, int)> hopeless = [];

        /// <summary>Null when there is too much to try.</summary>
        public (int place, int undos)? hint(ZorvaneState state)
        {
            ulong taken = state.taken;
            // Goes back one card per round, so the first win found needs the fewest undos: with 5
            // cards played and a win after last = 2, that is 2.
            for (int last = state.order.Count - 1; last >= 0 && hopeless.Count < MOST_COMPARED; last--)
            {
                for (ulong places = table.valid(taken, state.order[last]); places != 0; places &= places - 1)
                {
                    int place = BitOperations.TrailingZeroCount(places);
                    if (isWon(taken | 1UL << place, place))
                    {
                        // At the limit isWon gives up with false, so a lower place may have been
                        // passed over wrongly.
                        return hopeless.Count < MOST_COMPARED ? (place, state.order.Count - 1 - last) : null;
                    }
                }
                taken &= ~(1UL << state.order[last]);
            }
            return hopeless.Count < MOST_COMPARED ? (ZorvaneSolver.NO_PLACE, 0) : null;
        }

        private bool isWon(ulong taken, int last)
        {
            (ulong, string, int) position = (taken, table.cards[last].suit, table.cards[last].number);
            if (taken == table.filled || hopeless.Count >= MOST_COMPARED || hopeless.Contains(position))
            {
                return taken == table.filled;
            }
            for (ulong places = table.valid(taken, last); places != 0; places &= places - 1)
            {
                int place = BitOperations.TrailingZeroCount(places);
                if (isWon(taken | 1UL << place, place))
                {
                    return true;
                }
            }
            // Once the limit is reached, unproven positions land here too; the count never
            // shrinks, so hint then answers null.
            hopeless.Add(position);
            return false;
        }
    }
}
