/*
 * Checks that a booster used under a clock set a year ahead still grows back within half an hour
 * once the clock is right.
 */
using client;
using Xunit;

namespace tests;

public class BoostersTests
{
    private const long YEAR_MS = 365 * core.Timer.DAY_MS;

    [Fact]
    public void whatWasUsedWhileTheClockWasAheadGrowsBackFromNowOn()
    {
        var time = new ManualTime();
        // Every call builds a new item, so the state has to come from the store.
        TimedItem shield(MemoryStore store) => new(store, time, Booster.shield(cap: 5));
        var store = new MemoryStore();
        time.clockSet = YEAR_MS;
        Assert.True(shield(store).use());
        time.clockSet = 0;

        Assert.Equal(4, shield(store).available());
        time.now += 30 * 60_000 + 1;
        Assert.Equal(5, shield(store).available());
    }
}
