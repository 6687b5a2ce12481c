/*
 * Fills the static Sheet with slots of mixed sizes and checks how tightly they are packed and how
 * rarely tidying starts a new generation. Both tests order until a second page opens, which shows
 * that the first had no room left for the last slot. The sheet is cleared before and after, as its
 * pages outlive a test.
 */
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class SheetTests : IDisposable
{
    public void Dispose() => Sheet.clear();

    [Fact]
    public void nothingOverlapsAndLittleOfAPageStaysEmpty()
    {
        Sheet.clear();
        // The fixed seed gives the same sizes in each run.
        var random = new Random(8);
        List<Slot> slots = [];
        while (Sheet.pageCount < 2)
        {
            // letters, icons and now and then a large picture
            int most = random.Next(40) == 0 ? 700 : random.Next(3) == 0 ? 120 : 30;
            slots.Add(Sheet.order(random.Next(1, most), random.Next(1, most), _ => { }));
        }

        bool[] taken = new bool[Sheet.SIDE * Sheet.SIDE];
        // The last slot opened the second page; the others share the first, so one map of pixels
        // is enough.
        foreach (Slot slot in slots.SkipLast(1))
        {
            // The gap to the right and below counts as taken, so slots that touch fail as well.
            for (int y = slot.y; y < slot.y + slot.height + Sheet.GAP; y++)
            {
                Span<bool> row = taken.AsSpan(y * Sheet.SIDE + slot.x, slot.width + Sheet.GAP);
                Assert.False(row.Contains(true), $"{slot} lies on another");
                row.Fill(true);
            }
        }
        Assert.InRange(taken.Count(pixel => pixel), taken.Length * 2 / 3, taken.Length);
    }

    [Fact]
    public void whatNeedsTwoPagesAtOnceIsPaintedNoMoreThanTwice()
    {
        Sheet.clear();
        int[] generations = [.. Enumerable.Range(0, 6).Select(_ =>
        {
            while (Sheet.pageCount < 2)
            {
                Sheet.order(500, 500, _ => { });
            }
            Sheet.tidy();
            return Sheet.generation;
        })];
        // The first number is taken after the first tidying, which thus isn't counted. One
        // generation more in each round would make the difference 5.
        Assert.InRange(generations[^1] - generations[0], 0, 1);
    }
}
