/*
 * Plays whole Spades games without a client: one test leaves people's random moves to
 * WildSpadesTable, the others let computer players finish matches.
 */
using spades;
using Xunit;

namespace tests;

public class SpadesWholeGamesTests
{
    /// <summary>The benchmark program plays any number of them with "spades 10000".</summary>
    private const int DEALS = 200;
    private const int MATCHES = 20;

    /// <summary>Half of such matches need about 50 deals.</summary>
    private const int LONGEST_MATCH = 200;

    [Fact]
    public void whateverPeopleSendEveryDealIsCountedRight() => WildSpadesTable.playDeals(DEALS);

    [Fact]
    public void aMatchEndsAlsoWhenEverybodyPlaysBadlyForHimself()
    {
        var table = new SpadesComputerTable(SpadesModelConfig.SOLO);
        int deals = 0;
        do
        {
            table.playDeal(0);
            // The count rises before it is checked, so a match without a winner fails at deal 201
            // instead of looping on.
            Assert.InRange(++deals, 1, LONGEST_MATCH);
        }
        while (!table.table.model.status().result.hasTotalWinner());
    }

    [Fact]
    public void skillWinsAndKeepsItsBids()
    {
        var table = new SpadesComputerTable();
        // Of 20 matches the skilled side must win at least 20 * 7 / 10 = 14.
        Assert.InRange(table.contest(0.9f, 0.2f, MATCHES), MATCHES * 7 / 10, MATCHES);
        Assert.InRange(table.kept, table.contracts * 6 / 10, table.contracts);
    }
}
