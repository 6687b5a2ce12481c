/*
 * Checks the small calculations that records do themselves, namely dealing time, race totals and
 * the order of tables, against fixed numbers and without a connection.
 */
using core;
using Xunit;

namespace tests;

public class RecordsTests
{
    /// <summary>
    /// The expected times fit 1000 ms plus 100 ms per card: 4 seats with 13 cards are 52 cards, so
    /// 6200. An own duration of -1 or 0 leaves that sum in force, while 4500 replaces it.
    /// </summary>
    [Theory]
    [InlineData(0, 0, -1, 1000)]
    [InlineData(4, 13, -1, 6200)]
    [InlineData(4, 13, 0, 6200)]
    [InlineData(4, 13, 4500, 4500)]
    public void dealingTakesTimeForEveryCardOrAsTheGameSays(int seats, int cards, long ownDuration, long milliseconds)
    {
        var deal = new DealCardsMove { overrideClientDuration = ownDuration };
        for (int seat = 0; seat < seats; seat++)
        {
            deal.playerCards(seat).AddRange(Enumerable.Repeat(CardsSerializer.BLANK, cards));
        }
        Assert.Equal(milliseconds, deal.clientDuration());
    }

    /// <summary>
    /// The total takes in the 30 after the gap, but scorePoints ends at the first level with 0, so
    /// 40, 25, 0, 30 gives just 40 and 25.
    /// </summary>
    [Theory]
    [InlineData(new[] { 40, 25, 0, 30 }, 95, 3, new[] { 40, 25 })]
    [InlineData(new[] { 0, 30 }, 30, 1, new int[0])]
    [InlineData(new int[0], 0, 0, new int[0])]
    public void aRaceCountsItsLevels(int[] scores, int total, int passed, int[] leading)
    {
        var race = new RaceLocalScores { scores = [.. scores.Select(score => new RaceLevelLocalScore { score = score })] };
        Assert.Equal((total, passed), (race.totalScore(), race.numPassedLevels()));
        Assert.Equal(leading, race.scorePoints());
        Assert.Equal(scores, Enumerable.Range(0, scores.Length).Select(race.levelPoints));
    }

    /// <summary>
    /// The list starts in exactly the reverse of the expected order, so a comparison that does
    /// nothing fails.
    /// </summary>
    [Fact]
    public void tablesWithCompanyAndRoomComeFirst()
    {
        List<GameInfo> tables =
        [
            new(1, 0, "g", "full", 4, 4, true),
            new(2, 0, "g", "empty", 4, 0, false),
            new(3, 0, "g", "nearly full", 4, 3, false),
            new(4, 0, "g", "half full", 4, 2, false),
        ];
        tables.Sort();
        Assert.Equal([4, 3, 2, 1], tables.Select(table => table.id));
    }
}
