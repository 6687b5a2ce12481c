/*
 * Checks the solver on small grids with known answers, against a plain search that tries
 * everything, and by playing its hints out on large grids. Most tests build a table from a grid
 * and the deck and put a ZorvaneState on it. next and plainNext both name the lowest place that
 * still leads to taking all cards, or -1, so their answers compare directly.
 */
using core;
using zorvane;
using Xunit;

namespace tests;

public class ZorvaneSolverTests
{
    private const int GRIDS = 300;
    private const int LARGE_GRIDS = 20;

    /// <summary>Seeds of grids that are hard to see through from the middle.</summary>
    private static readonly int[] HARD_GRIDS = [3216, 10351, 24400];

    private readonly CardSet deck = CardSet.of(ZorvaneCard.loadCards);

    /// <summary>
    /// Neighbours can follow each other if they share the letter or the last digit. In the third
    /// grid all cards are R, yet 0 can't reach 2 across the gap, so the line is 3, 4, 5, 2.
    /// </summary>
    [Theory]
    [InlineData(2, "0R1 0R2 0B1 0B2", 0, 1)]
    [InlineData(2, "0R1 0G2 0B3 0B2", 0, -1)]
    [InlineData(3, "0R1 - 0R2 0R3 0R4 0R5", 0, 3)]
    [InlineData(3, "0R1 0R2 0R3 0G3 0G4 0R4", 0, 1)]
    public void theLowestPlaceOfAWinningLineIsNamed(int width, string cards, int first, int expected) =>
        Assert.Equal(expected, next(new ZorvaneState(table(ZorvaneTestTable.grid(width, cards, first)))));

    /// <summary>
    /// 0 means there is no way to win. In the last grid 0-1-2-3 wins, with a diagonal step from 1
    /// to 2, while 0-2-1 and 0-2-3 get stuck: one good way in three gives 3.
    /// </summary>
    [Theory]
    [InlineData(1, "0R1", 1)]
    [InlineData(2, "0R1 0G2 0B3 0B2", 0)]
    [InlineData(2, "0R1 0R2 0R3 0B3", 3)]
    public void aPositionIsAsHardAsWaysFail(int width, string cards, float expected)
    {
        var state = new ZorvaneState(table(ZorvaneTestTable.grid(width, cards)));
        Assert.Equal(expected, new ZorvaneSolver(state.table).solve(state));
    }

    [Fact]
    public void itAgreesWithTryingEverything()
    {
        for (int i = 0; i < GRIDS; i++)
        {
            var state = new ZorvaneState(table(ZorvaneTestTable.anyGrid(4, 3)));
            // plainNext takes back each card it plays, so the solver is asked about the same
            // position.
            Assert.Equal(plainNext(state), next(state));
        }
    }

    /// <summary>What a hint says holds: after the steps back, following the hints takes all cards.</summary>
    [Fact]
    public void hintsLeadToTheEndOfLargeGrids()
    {
        foreach (int seed in Enumerable.Range(0, LARGE_GRIDS).Concat(HARD_GRIDS))
        {
            var state = new ZorvaneState(table(ZorvaneTestTable.anyGrid(8, 8, new Random(seed))));
            for (int place = next(state); place != ZorvaneSolver.NO_PLACE; place = next(state))
            {
                Assert.True(state.play(place));
                Assert.True(state.isSolved() || next(state) != ZorvaneSolver.NO_PLACE);
            }
        }
    }

    /// <summary>
    /// Width 0 stands for a bare model, because grid divides by the width and would throw something
    /// other than the FormatException expected here.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(9, "0R1 0R2 0R3 0R4 0R5 0R6 0R7 0B1 0B2 0B3 0B4 0B5 0B6 0B7 0G1 0G2 0G3 0G4 0G5 0G6 0G7 0Y1 0Y2 0Y3 0Y4 0Y5 0Y6 0Y7 "
        + "1R1 1R2 1R3 1R4 1R5 1R6 1R7 1B1 1B2 1B3 1B4 1B5 1B6 1B7 1G1 1G2 1G3 1G4 1G5 1G6 1G7 1Y1 1Y2 1Y3 1Y4 1Y5 1Y6 1Y7 0R0 0B0 0G0 0Y0 1R0 1B0 1G0 1Y0 - - - - - - - -")]
    [InlineData(2, "0R1 0R1")]
    [InlineData(2, "0R1 0X1")]
    [InlineData(3, "0R1 - 0R2")]
    [InlineData(2, "- 0R1")]
    public void whatCantBePlayedIsRefused(int width, string cards) => Assert.Throws<FormatException>(() =>
        table(width == 0 ? new ZorvaneTableModel() : ZorvaneTestTable.grid(width, cards)));

    private ZorvaneTable table(ZorvaneTableModel grid) => new(grid, deck);

    private static int next(ZorvaneState state) => new ZorvaneSolver(state.table).nextCard(state.taken, state.lastPlayedPlace());

    private static int plainNext(ZorvaneState state)
    {
        for (int place = 0; place < state.table.cards.Length; place++)
        {
            if (state.play(place))
            {
                // A solved position has no next card either, so it has to be told from a dead end
                // before searching deeper.
                bool isWon = state.isSolved() || plainNext(state) >= 0;
                state.undo();
                if (isWon)
                {
                    return place;
                }
            }
        }
        return -1;
    }
}
