/*
 * Puts together the game and mission parts of a server so that a test can drive them step by step
 * on its own thread. A message given to ask is passed to the missions or the games, which send
 * their answers through this same object, as it is also their MessageSender. It is the creator of
 * Crazy Eights tables too, so that addTable can slip in one with a replaced status check. Since
 * everything runs in the caller's thread and the clock is manual, what was sent in reply is
 * already in heard when ask collects it.
 */
using core;
using crazyeights;

namespace tests;

/// <summary>The tables of a server without threads and connections, on a clock that the test moves.</summary>
public class QuietServer : ServerGameCreator, MessageSender
{
    private readonly CrazyEightsServerGameCreator creator;
    private readonly ServerMissions serverMissions;
    /// <summary>
    /// Read when a Crazy Eights table is created and kept until the next addTable sets it anew,
    /// with null for an ordinary table.
    /// </summary>
    private Func<bool>? nextWork;

    /// <param name="rules">Of other games beside Crazy Eights.</param>
    public QuietServer(int maxTables = 10, params GameRules[] rules)
    {
        rules = [new CrazyEightsRules(), .. rules];
        time = new ManualTime();
        var factoryOfMissions = new MissionsFactory(time);
        // Fills the serializer's pool and the missions from the rules of all games; messages can't
        // be encoded before that.
        LocalServerInitializer.initialize(rules, serializer.serializersPool, factoryOfMissions);
        users = new GlobalUsers();
        creator = new CrazyEightsServerGameCreator(new CrazyEightsModelConfig(), users, this, config, time);
        // Each game type gets the creator from its own rules; the entry for Crazy Eights is then
        // replaced by this object, whose createServerGame hands the work on to creator.
        var creators = new Dictionary<string, ServerGameCreator>(
            from game in rules from type in game.gameTypes select KeyValuePair.Create(type.gameType(), game.creatorOf(type, users, this, config, time)))
        {
            [CrazyEightsModelConfig.TYPE] = this,
        };
        pool = new GamePool(creators, maxTables);
        games = new ServerGames(pool, config, this, users);
        var helper = new MissionProcessorHelper(games, missions, factoryOfMissions);
        quests = new QuestManager(serializer, missions, store, null, rules);
        var persistence = new MissionPersistence(missions, serializer, store, [.. rules.SelectMany(game => game.gameTypes)], failures);
        serverMissions = new ServerMissions(this, missions, helper, quests, persistence, time);
        missionsManager = new MissionsManager(helper, missions, quests, rules, failures, time);
    }

    public Config config { get; } = TestTable.loadConfig();
    /// <summary>
    /// Like the other properties with a value here, it is set before the constructor's body runs,
    /// which already uses it.
    /// </summary>
    public Serializer serializer { get; } = new(new SerializersPool());
    public ManualTime time { get; }
    public GlobalUsers users { get; }
    public GamePool pool { get; }
    public ServerGames games { get; }
    public MissionPool missions { get; } = new();
    public MissionsManager missionsManager { get; }
    public QuestManager quests { get; }
    public MemoryStore store { get; } = new();
    public NonFatalExceptionsRepo failures { get; } = new();

    /// <summary>What was sent since the last question, as its receivers read it.</summary>
    public List<(int receiver, Message message)> heard { get; private set; } = [];

    /// <summary>A Crazy Eights table; it may do something else than its own work when it is looked after.</summary>
    public CardServerGame addTable(int seats, Func<bool>? work = null)
    {
        nextWork = work;
        return pool.createGame(CrazyEightsModelConfig.TYPE, "", seats, ServerGameLifecycleParams.ON_REQUEST)!;
    }

    CardServerGame ServerGameCreator.createServerGame(ServerGameLifecycleParams lifecycleParams, int numPlayers, string additionalInfo)
    {
        CardServerGame table = creator.createServerGame(lifecycleParams, numPlayers, additionalInfo);
        return nextWork == null ? table : new Table(table, this, nextWork);
    }

    /// <summary>The answers to one message, of this or that kind.</summary>
    public List<(int receiver, M message)> ask<M>(Message message, int sender) where M : Message
    {
        // Starts a new list, so answers to earlier messages don't mix with those to this one.
        // Messages sent later, such as by a check of the games, are added to it until the next
        // question.
        heard = [];
        if (message is MissionMsg mission)
        {
            serverMissions.processMessage(mission, sender);
        }
        else
        {
            games.processMessage(message, sender);
        }
        // Kinds derived from M count as well, and the order of sending is kept.
        return [.. heard.Where(entry => entry.message is M).Select(entry => (entry.receiver, (M)entry.message))];
    }

    void MessageSender.sendMessage(Message message, int commId) => ((MessageSender)this).sendMessage(message, [commId]);

    void MessageSender.sendMessage(Message message, List<int> commIds)
    {
        // Encoded once but decoded for each receiver, so everyone has a copy of his own that later
        // changes at the table can't reach. A field its serializer leaves out is missing here,
        // just as it would be for a client.
        string text = serializer.encode(message);
        heard.AddRange(commIds.Select(id => (id, serializer.decode<Message>(text)!)));
    }

    /// <summary>
    /// Shares the model of the table it replaces, but its status check is the test's own function
    /// and its computer players make no moves, so nothing happens beyond what the test asks for.
    /// </summary>
    private class Table(CardServerGame real, QuietServer server, Func<bool> work)
        : CardServerGame(real.model, server.config, server, server.time)
    {
        public override bool checkForStatus() => work();
        public override void playComputerMove(int place, float skill, int senderId) { }
    }
}
