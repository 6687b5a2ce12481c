using core;
using crazyeights;
using Xunit;

namespace tests;

public class GamePoolTests
{
    private readonly StubTables tables = new();
    private readonly GamePool pool;

    public GamePoolTests()
    {
        var factory = new ServerGameFactory();
        factory.addCreator("crazy_eights", tables);
        pool = new GamePool(factory, 3);
    }

    [Fact]
    public void aFailingTableAndAnEndedOneLeaveTheOthersAlone()
    {
        int looks = 0;
        add(() => throw new InvalidOperationException("a fault in the rules"));
        CardServerGame ended = add(() => true);
        add(() => ++looks < 0);
        pool.checkGamesStatus();
        pool.checkGamesStatus();
        Assert.Equal((2, 2), (looks, pool.findGames().Count));
        Assert.Null(pool.game(ended.model.id));
    }

    [Fact]
    public void nobodyWaitsForATableThatThinks()
    {
        using var thinking = new ManualResetEventSlim();
        using var thought = new ManualResetEventSlim();
        add(() =>
        {
            thinking.Set();
            thought.Wait();
            return false;
        });
        var sweep = new Thread(pool.checkGamesStatus);
        sweep.Start();
        thinking.Wait(TestContext.Current.CancellationToken);
        CardServerGame other = add(() => false);
        Assert.Same(other, pool.game(other.model.id));
        Assert.Equal(2, pool.findGames().Count);
        Assert.True(sweep.IsAlive);
        thought.Set();
        sweep.Join();
    }

    [Fact]
    public void aFullPoolRefusesAndAnUnknownGameHasNoTable()
    {
        Assert.Null(pool.createGame("spades", "", 4, "", ServerGameLifecycleParams.LOCAL));
        CardServerGame[] all = [add(() => false), add(() => false), add(() => false)];
        Assert.Equal([0, 1, 2], all.Select(table => table.model.id));
        Assert.Throws<InvalidOperationException>(() => add(() => false));
        pool.remove(all[1]);
        Assert.Equal(3, add(() => false).model.id);
    }

    [Fact]
    public void theLobbyGrowsUntilThereIsRoomForEverybody()
    {
        (core.Timer timer, ManualTime time) = ManualTime.create();
        var games = new ServerGames(pool, tables.config, tables, tables.users);
        var wanted = new ServerGameConfig { fixedGamesMinFreePlaces = 3, fixedGamesMinFreeGames = 2, fixedGamesMaxGames = 3 };
        var lobby = new FixedGamesController(games, wanted, timer);
        lobby.registerType(new CrazyEightsModelConfig());
        for (int second = 0; second < 10; second++)
        {
            lobby.check();
            lobby.check();
            time.now += 1001;
        }
        Assert.True(games.hasGameOfType("crazy_eights", "Crazy Eights 2"));
        Assert.Null(games.findGame(2));
    }

    private CardServerGame add(Func<bool> checkForStatus)
    {
        tables.checkForStatus = checkForStatus;
        return pool.createGame("crazy_eights", "", 2, "", ServerGameLifecycleParams.LOCAL)!;
    }
}
