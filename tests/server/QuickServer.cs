using core;

namespace tests;

/// <summary>The server as the program runs it, but on a quick clock and with someone who always looks after the tables.</summary>
public sealed class QuickServer : IDisposable
{
    private const int TIMES_AS_FAST = 2000;

    private readonly Thread sweeper;
    private volatile bool open = true;

    public QuickServer(KeyValueStore store)
    {
        Config config = TestTable.loadConfig();
        // people don't get quicker, and on a busy machine a test can take long
        config.serverGameConfig.waitForKick = long.MaxValue;
        config.serverGameConfig.waitForEmptyGame = long.MaxValue;
        config.serverGameConfig.waitForNotStartedGame = long.MaxValue;
        component = new ServerComponent(config, store, Editions.CRAZY_EIGHTS.rules, new FastTime(TIMES_AS_FAST));
        component.server().start();
        sweeper = new Thread(sweep) { IsBackground = true };
        sweeper.Start();
    }

    public ServerComponent component { get; }
    public ServerGames games => component.server().serverGames;

    public void Dispose()
    {
        open = false;
        sweeper.Join();
        component.server().stop();
    }

    private void sweep()
    {
        while (open)
        {
            games.serverLooper();
            Thread.Sleep(1);
        }
    }
}
