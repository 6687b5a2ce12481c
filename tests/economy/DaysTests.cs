/*
 * Moves the clock by whole days and checks investments, presents for big spenders, daily coins and
 * the report about regular players. The services and the tests share one memory store, so a test
 * can read what was saved or build a second manager on it.
 */
using client;
using Xunit;

namespace tests;

/// <summary>What depends on how many days have passed.</summary>
public sealed class DaysTests : IDisposable
{
    private const long DAY_MS = 86400000;

    private readonly MemoryStore store = new();
    private readonly ClientServices player;

    public DaysTests() => player = new ClientServices(store);

    public void Dispose() => player.Dispose();

    [Fact]
    public void anInvestmentPaysOnceADayUntilItEndsAndNothingForMissedDays()
    {
        var investments = player.get<InvestmentManager>();
        investments.buyPlan(3);
        investments.buyPlan(1);
        int[] earned = [.. new[] { 0, 1, 5, 4, 1 }.Select(days =>
        {
            player.time.now += days * DAY_MS;
            // A second manager on the same store sees only what was saved, which proves that
            // earlier pickups were written down.
            int today = new InvestmentManager(store, player.get<core.Timer>()).totalEarningsToday();
            investments.pickUpEarnings();
            Assert.Equal(0, investments.totalEarningsToday());
            return today;
        })];
        // The steps land on days 0, 1, 6, 10 and 11. The five days up to day 6 pay 6 like a single
        // day, and on day 11 nothing is left to pay.
        Assert.Equal([0, 6, 6, 6, 0], earned);
        Assert.StartsWith("[1,", store.getString("investments_key"));
    }

    /// <summary>
    /// With a price of 30, spending 60 is enough and 59 isn't, and 30 coins left are enough to go
    /// on without help. A price of 41 gets nothing even after spending 100.
    /// </summary>
    [Theory]
    [InlineData(30, 60, 20, 30)]
    [InlineData(30, 59, 20, 0)]
    [InlineData(30, 60, 30, 0)]
    [InlineData(41, 100, 20, 0)]
    public void whoSpentMuchTodayAndCantGoOnGetsThePriceOnce(int price, int spent, int left, int present)
    {
        var coins = player.get<CoinManager>();
        coins.use(coins.numCoins() - left);
        var presents = new ExtraPresentStats("duel", store, coins, player.get<core.Timer>());
        presents.coinsSpent(spent);
        Assert.Equal(present, presents.presentCoins(price));

        presents.presentClaimed();
        Assert.Equal(0, presents.presentCoins(price));
        player.time.now += DAY_MS;
        Assert.Equal(0, presents.presentCoins(price));
    }

    [Fact]
    public void aWrongClockNeitherWithholdsTheDailyCoinsNorBreaksTheirRow()
    {
        var coins = player.get<DailyFreeCoinsChecker>();
        coins.rewardClaimed();
        player.time.now -= 30 * DAY_MS;
        Assert.True(coins.isDue);
        // Thirty days back and 31 forward is one day after the claim, so the row goes on with 2.
        player.time.now += 31 * DAY_MS;
        Assert.Equal(2, coins.todayStrike());
    }

    [Fact]
    public void aRegularIsReportedOnceInSixteenDays()
    {
        var games = player.get<UserPlayedGames>();
        // Each pair is games played and days passed before them. The 26th game triggers the
        // report; after 14 days without games it stands, and 26 games on day 16 renew it. One game
        // on day 56 doesn't.
        int[] reports = [.. new[] { (25, 0), (1, 0), (1, 0), (0, 14), (26, 2), (1, 40) }.Select(step =>
        {
            player.time.now += step.Item2 * DAY_MS;
            for (int i = 0; i < step.Item1; i++)
            {
                games.gamePlayed("quick_play");
            }
            return store.getInt("event_last_sent_quick_play_player");
        })];
        int today = reports[1];
        Assert.Equal([0, today, today, today, today + 16, today + 16], reports);
        Assert.StartsWith($"{today + 56},1,0,0,", store.getString("quick_play_played_games_key"));
    }
}
