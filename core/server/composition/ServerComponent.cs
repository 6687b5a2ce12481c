/*
 * Creates the parts of a server and hands them to each other through their constructors. Messages
 * come in through the connection readers, go to the dispatcher and from there to games or
 * missions, and answers leave through the sender and the connection writers. One timer, one
 * connection pool and one serializer are shared by the parts that need them. Nothing is loaded and
 * no looper is started here; that happens in Server.start.
 */
namespace core;

/// <summary>Builds a server with everything it needs, for the program itself or, in tests, as a remote one.</summary>
public class ServerComponent
{
    private const int MAX_TABLES = 1000;

    private readonly Config config;
    public readonly IReadOnlyList<GameRules> games;
    private readonly NonFatalExceptionsRepo nonFatalExceptions = new();
    private readonly LocalConnectionListener localConnectionListener;
    private readonly MessageSender serverSender;
    private readonly QuestManager quests;
    private readonly Server localServer;

    /// <param name="inFront">Gives a processor that hears everything first and passes on what it does not answer itself.</param>
    /// <param name="texts">Where the quests come from, if there are any.</param>
    public ServerComponent(
        Config config, KeyValueStore store, IReadOnlyList<GameRules> games, Timer? timer = null, Func<MessageProcessor, MessageProcessor>? inFront = null,
        TextResources? texts = null)
    {
        (this.config, this.games) = (config, games);
        // The same timer goes to every part that takes one, so a caller that hands in its own
        // governs the time of all of them.
        timer ??= new Timer();
        var serializersPool = new SerializersPool();
        var serializer = new Serializer(serializersPool);
        var globalUsers = new GlobalUsers();

        var connectionPool = new ConnectionPool(config, timer);
        localConnectionListener = new LocalConnectionListener(connectionPool);
        var writers = new ConnectionWriters(config, connectionPool);
        var sender = new DefaultMessageSender(writers, serializer);
        serverSender = sender;

        var creators =
            from game in games from type in game.gameTypes select KeyValuePair.Create(type.gameType(), game.creatorOf(type, globalUsers, sender, config, timer));
        // The query above runs only now, and creatorOf with it. A game type offered twice, even by
        // two games, throws here, because it is the key.
        var pool = new GamePool(creators.ToDictionary(), MAX_TABLES);
        var serverGames = new ServerGames(pool, config, sender, globalUsers);

        var fixedGamesController = new FixedGamesController(serverGames, config.serverGameConfig, timer);
        games.SelectMany(game => game.lobbyTypes).ToList().ForEach(fixedGamesController.registerType);

        var missionPool = new MissionPool();
        var missionsFactory = new MissionsFactory(timer);
        // The serializer was made with this pool while it was still empty. It must be filled
        // before Server.start, which loads stored missions and games.
        LocalServerInitializer.initialize(games, serializersPool, missionsFactory);
        quests = new QuestManager(serializer, missionPool, store, texts, games);
        var missionHelper = new MissionProcessorHelper(serverGames, missionPool, missionsFactory);
        var missionPersistence = new MissionPersistence(
            missionPool, serializer, store, [.. games.SelectMany(game => game.gameTypes)], nonFatalExceptions);
        var serverMissions = new ServerMissions(sender, missionPool, missionHelper, quests, missionPersistence, timer);
        var missionsManager = new MissionsManager(missionHelper, missionPool, quests, games, nonFatalExceptions, timer);

        MessageProcessor dispatcher = new ServerDispatcher(serverGames, serverMissions, globalUsers, connectionPool, sender);
        // Without inFront, or when it gives null, the dispatcher itself hears the messages.
        dispatcher = inFront?.Invoke(dispatcher) ?? dispatcher;
        var gamesPersister = new GamesPersister(pool, serializer, store, nonFatalExceptions);
        // Server starts and stops the loopers in the order given here: writers first, then
        // readers, the checker and the games. Its stop saves missions and games only after stop
        // was called on all of them. The writers are the same object that the sender uses, so
        // answers go out through the looper started here.
        localServer = new Server(serverGames, missionsManager, missionPersistence, gamesPersister,
            writers,
            new ConnectionReaders(config, connectionPool, dispatcher, serializer),
            new ConnectionChecker(connectionPool, writers, timer),
            new ServerGamesLooper(config.generalConfig, serverGames, fixedGamesController, missionsManager, missionPersistence, gamesPersister, timer));
    }

    public Server server() => localServer;
    public LocalConnectionListener connectionListener() => localConnectionListener;
    public MessageSender sender() => serverSender;
    public QuestManager questManager() => quests;
    public NonFatalExceptionsRepo serverNonFatalExceptions() => nonFatalExceptions;
    public Config serverConfig() => config;
}
