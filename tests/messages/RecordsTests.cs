using core;
using Xunit;

namespace tests;

public class RecordsTests
{
    [Theory]
    [InlineData(0, 0, 1000)]
    [InlineData(4, 13, 6200)]
    public void dealingTakesTimeForEveryCard(int seats, int cards, long milliseconds)
    {
        var deal = new DealCardsMove();
        for (int seat = 0; seat < seats; seat++)
        {
            deal.playerCards(seat).AddRange(Enumerable.Repeat(CardsSerializer.BLANK, cards));
        }
        Assert.Equal(milliseconds, deal.clientDuration());
    }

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
