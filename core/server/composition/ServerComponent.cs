using crazy2vs2;
using crazyeights;

namespace core;

/// <summary>Builds a server with everything it needs, for the program itself or, in tests, as a remote one.</summary>
public class ServerComponent
{
    private const int MAX_TABLES = 1000;

    private readonly Config config;
    private readonly NonFatalExceptionsRepo nonFatalExceptions = new();
    private readonly LocalConnectionListener localConnectionListener;
    private readonly MessageSender serverSender;
    private readonly QuestManager quests;
    private readonly Server localServer;

    /// <param name="inFront">Gives a processor that hears everything first and passes on what it does not answer itself.</param>
    /// <param name="texts">Where the quests come from, if there are any.</param>
    public ServerComponent(
        Config config, KeyValueStore store, Timer? timer = null, Func<MessageProcessor, MessageProcessor>? inFront = null,
        TextResources? texts = null)
    {
        this.config = config;
        timer ??= new Timer();
        var serializersPool = new SerializersPool();
        var serializer = new Serializer(serializersPool);
        var globalUsers = new GlobalUsers();

        var connectionPool = new ConnectionPool(config, timer);
        localConnectionListener = new LocalConnectionListener(connectionPool);
        var writers = new ConnectionWriters(config, connectionPool);
        var sender = new DefaultMessageSender(writers, serializer);
        serverSender = sender;

        CardModelConfig[] gameTypes = [new CrazyEightsModelConfig(), new Crazy2vs2ModelConfig()];
        var pool = new GamePool(gameTypes.ToDictionary(game => game.gameType(), ServerGameCreator (game) =>
            new CrazyEightsServerGameCreator(game, globalUsers, sender, config, timer)), MAX_TABLES);
        var serverGames = new ServerGames(pool, config, sender, globalUsers);

        var missionPool = new MissionPool();
        var missionsFactory = new MissionsFactory(timer);
        LocalServerInitializer.initialize(serializersPool, missionsFactory);
        quests = new QuestManager(serializer, missionPool, store, texts);
        var missionHelper = new MissionProcessorHelper(serverGames, missionPool, missionsFactory);
        var serverMissions = new ServerMissions(sender, missionPool, missionHelper, quests);
        var missionsManager = new MissionsManager(missionHelper, missionPool, missionsFactory, quests, nonFatalExceptions, timer);
        var missionPersistence = new MissionPersistence(missionPool, serializer, store, nonFatalExceptions);

        MessageProcessor dispatcher = new ServerDispatcher(serverGames, serverMissions, globalUsers, connectionPool, sender);
        dispatcher = inFront?.Invoke(dispatcher) ?? dispatcher;
        var gamesPersister = new GamesPersister(pool, serializer, store, nonFatalExceptions);
        localServer = new Server(serverGames, missionsManager, missionPersistence, gamesPersister,
            writers,
            new ConnectionReaders(config, connectionPool, dispatcher, serializer),
            new ConnectionChecker(connectionPool, writers),
            new ServerGamesLooper(config.generalConfig, serverGames, missionsManager, missionPersistence, gamesPersister, timer));
    }

    public Server server() => localServer;
    public LocalConnectionListener connectionListener() => localConnectionListener;
    public MessageSender sender() => serverSender;
    public QuestManager questManager() => quests;
    public NonFatalExceptionsRepo serverNonFatalExceptions() => nonFatalExceptions;
    public Config serverConfig() => config;
}
