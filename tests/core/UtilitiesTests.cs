/*
 * Checks four small helpers of core that do not depend on each other: the id pool, version texts,
 * the priority queue and the rating formula.
 */
using core;
using Xunit;

namespace tests;

public class UtilitiesTests
{
    [Fact]
    public void idsRotateAndAFullPoolAnswersItsSize()
    {
        var pool = new IdPool(3);
        // The ids are 0 to 2, so the fourth answer, 3, is the pool's size and means that none is
        // free.
        Assert.Equal([0, 1, 2, 3], new[] { pool.newId(), pool.newId(), pool.newId(), pool.newId() });
        pool.removeId(1);
        Assert.Equal(1, pool.newId());
        pool.removeId(0);
        pool.removeId(1);
        Assert.Equal(0, pool.newId());
    }

    /// <summary>
    /// The first part is the game, the last the version, and everything between is the market,
    /// underscores included. With fewer than three parts, or a version that is not all numbers, all
    /// three fall back together.
    /// </summary>
    [Theory]
    [InlineData("cards_store_2.10.3", "cards", "store", "2.10.3")]
    [InlineData("cards_my_store_1.0.0", "cards", "my_store", "1.0.0")]
    [InlineData("cards_1.2.3", "", "unknown", "0.0.0")]
    [InlineData("1.2.3", "", "unknown", "0.0.0")]
    [InlineData("a_b_1.x.3", "", "unknown", "0.0.0")]
    [InlineData("", "", "unknown", "0.0.0")]
    public void readsVersionTexts(string text, string game, string market, string version)
    {
        GameVersion read = GameVersion.from(text);
        Assert.Equal((game, market, version), (read.game, read.market, read.version()));
    }

    [Fact]
    public void queueSortsAndKeepsEqualsInOrder()
    {
        var queue = new PriorityQueue<Entry>();
        foreach (Entry entry in new Entry[] { new(5, 'a'), new(3, 'b'), new(5, 'c'), new(1, 'd'), new(3, 'e') })
        {
            queue.offer(entry);
        }
        Assert.Equal('d', queue.peek()!.name);
        Assert.Equal("dbeac", string.Concat(Enumerable.Range(0, 5).Select(_ => queue.poll()!.name)));
        Assert.Null(queue.poll());
    }

    /// <summary>
    /// The change is shared among a side's players: evenly rated sides move 60 points, so two
    /// winners gain 30 each and three losers drop 20 each.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1500, 1500, 1, 1560, 1440)]
    [InlineData(2, 3, 1500, 1500, 1, 1530, 1480)]
    [InlineData(1, 1, 1600, 1400, 1, 1629, 1371)]
    [InlineData(1, 1, 1600, 1400, -1, 1509, 1491)]
    [InlineData(1, 1, 1600, 1400, 0, 1538, 1462)]
    [InlineData(1, 1, 1400, 1600, 0, 1462, 1538)]
    [InlineData(1, 1, 1500, 1500, 0, 1500, 1500)]
    public void ratesBothSides(int players1, int players2, double rating1, double rating2, int result, double new1, double new2) =>
        Assert.Equal((new1, new2), RatingUtil.eloRating((players1, players2), (rating1, rating2), result));

    private record Entry(int order, char name) : IComparable<Entry>
    {
        /// <summary>
        /// Compares order alone, so entries with equal order are told apart only by name, which
        /// shows whether they kept their sequence.
        /// </summary>
        public int CompareTo(Entry? other) => order.CompareTo(other!.order);
    }
}
