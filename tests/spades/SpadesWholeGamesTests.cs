using Xunit;

namespace tests;

public class SpadesWholeGamesTests
{
    /// <summary>The benchmark program plays any number of them with "spades 10000".</summary>
    private const int DEALS = 200;
    private const int MATCHES = 20;

    [Fact]
    public void whateverPeopleSendEveryDealIsCountedRight() => WildSpadesTable.playDeals(DEALS);

    [Fact]
    public void skillWinsAndKeepsItsBids()
    {
        var table = new SpadesComputerTable();
        Assert.InRange(table.contest(0.9f, 0.2f, MATCHES), MATCHES * 7 / 10, MATCHES);
        Assert.InRange(table.kept, table.contracts * 6 / 10, table.contracts);
    }
}
