/*
 * Checks how the pool sweeps its tables and hands out ids: a table that throws or takes long must
 * not hold up the others, and a full pool must refuse. The tables are given small functions that
 * stand for their status check, where true means ended.
 */
using core;
using Xunit;

namespace tests;

public class GamePoolTests
{
    private readonly QuietServer server = new(3);

    private GamePool pool => server.pool;

    [Fact]
    public void aFailingTableAndAnEndedOneLeaveTheOthersAlone()
    {
        int looks = 0;
        server.addTable(2, () => throw new InvalidOperationException("a fault in the rules"));
        CardServerGame ended = server.addTable(2, () => true);
        // Never true, so this table goes on and only counts how often it is looked at.
        server.addTable(2, () => ++looks < 0);
        pool.checkGamesStatus();
        pool.checkGamesStatus();
        // Both sweeps got past the failing table, which stays in the pool beside the counting one;
        // only the ended one is gone.
        Assert.Equal((2, 2), (looks, pool.findGames().Count));
        Assert.Null(pool.game(ended.model.id));
    }

    [Fact]
    public void nobodyWaitsForATableThatThinks()
    {
        using var thinking = new ManualResetEventSlim();
        using var thought = new ManualResetEventSlim();
        server.addTable(2, () =>
        {
            thinking.Set();
            thought.Wait();
            return false;
        });
        var sweep = new Thread(pool.checkGamesStatus);
        sweep.Start();
        // Waits until the sweep is inside the slow table; otherwise the calls below might run
        // before it had begun.
        thinking.Wait(TestContext.Current.CancellationToken);
        CardServerGame other = server.addTable(2);
        Assert.Same(other, pool.game(other.model.id));
        Assert.Equal(2, pool.findGames().Count);
        // Still alive, so adding and finding tables did not wait for the sweep. It must be
        // released before Join, which would otherwise never return.
        Assert.True(sweep.IsAlive);
        thought.Set();
        sweep.Join();
    }

    [Fact]
    public void aFullPoolRefusesAndAnIdRestsBeforeItIsUsedAgain()
    {
        CardServerGame[] tables = [server.addTable(2), server.addTable(2), server.addTable(2)];
        Assert.Equal([0, 1, 2], tables.Select(table => table.model.id));
        Assert.Throws<InvalidOperationException>(() => server.addTable(2));
        pool.remove(tables[1]);
        // Id 1 is free again, but the new table gets 3, so that late messages for the old one
        // don't reach it.
        Assert.Equal(3, server.addTable(2).model.id);
    }
}
