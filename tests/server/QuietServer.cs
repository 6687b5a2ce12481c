using core;
using crazyeights;

namespace tests;

/// <summary>The tables of a server without threads and connections, on a clock that the test moves. Nobody hears them.</summary>
public class QuietServer : ServerGameCreator, MessageSender
{
    private readonly CrazyEightsServerGameCreator creator;
    private readonly core.Timer timer;
    private Func<bool>? nextWork;

    public QuietServer(int maxTables)
    {
        (timer, time) = ManualTime.create();
        users = new GlobalUsers(timer);
        creator = new CrazyEightsServerGameCreator(new CrazyEightsModelConfig(), users, this, config, new RatingUtil(), timer);
        var factory = new ServerGameFactory();
        factory.addCreator(CrazyEightsModelConfig.TYPE, this);
        pool = new GamePool(factory, maxTables);
        games = new ServerGames(pool, config, this, users);
        lobby = new FixedGamesController(games, config.serverGameConfig, timer);
    }

    public Config config { get; } = QuickServer.loadConfig();
    public ManualTime time { get; }
    public GlobalUsers users { get; }
    public GamePool pool { get; }
    public ServerGames games { get; }
    public FixedGamesController lobby { get; }

    /// <summary>A Crazy Eights table; it may do something else than its own work when it is looked after.</summary>
    public CardServerGame addTable(int seats, Func<bool>? work = null)
    {
        nextWork = work;
        return pool.createGame(CrazyEightsModelConfig.TYPE, "", seats, "", ServerGameLifecycleParams.ON_REQUEST)!;
    }

    CardServerGame ServerGameCreator.createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo)
    {
        CardServerGame table = creator.createServerGame(lifecycleParams, numPlayers, additionalInfo);
        return nextWork == null ? table : new Table(table, this, nextWork);
    }

    void MessageSender.sendMessage(Message message, int commId) { }
    void MessageSender.sendMessage(Message message, List<int> commIds) { }

    private class Table(CardServerGame real, QuietServer server, Func<bool> work)
        : CardServerGame(real.model, server.config, server, real.modelUtil, server.timer)
    {
        public override bool checkForStatus() => work();
        public override void playComputerMove(int place, float skill, int senderId) { }
    }
}
