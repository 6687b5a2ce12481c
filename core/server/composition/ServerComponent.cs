using crazyeights;

namespace core;

/// <summary>Builds a server with everything it needs, for the program itself or, in tests, as a remote one.</summary>
public class ServerComponent
{
    public ServerComponent(Config config, KeyValueStore store, Timer? timer = null)
    {
        timer ??= new Timer();
        this.config = config;
        MessageTypesInitializer.registerMessages(serializersPool);
        CrazyEightsInitializer.registerMessages(serializersPool);
        var serializer = new Serializer(serializersPool);
        var globalUsers = new GlobalUsers(timer);
        var ratingUtil = new RatingUtil();
        connectionPool = new ConnectionPool(config, timer);
        var writers = new ConnectionWriters(config, connectionPool);
        var sender = new DefaultMessageSender(writers, serializer);
        pool = new GamePool([.. new CardModelConfig[] { new CrazyEightsModelConfig(), new Crazy2vs2ModelConfig() }
            .Select(game => new CrazyEightsServerGameCreator(game, globalUsers, sender, config, ratingUtil, timer))]);
        var dispatcher = new ServerDispatcher(config, pool, globalUsers, connectionPool, sender);
        var persister = new GamesPersister(pool, serializer, store, nonFatalExceptions);
        connectionListener = new LocalConnectionListener(connectionPool);
        server = new Server(persister,
            writers,
            new ConnectionReaders(config, connectionPool, dispatcher, serializer, timer),
            new ConnectionChecker(connectionPool, writers),
            new ServerGamesLooper(config.generalConfig, pool, persister, timer));
    }

    public Config config { get; }
    public Server server { get; }
    public GamePool pool { get; }
    public ConnectionPool connectionPool { get; }
    public LocalConnectionListener connectionListener { get; }
    public NonFatalExceptionsRepo nonFatalExceptions { get; } = new();
    public SerializersPool serializersPool { get; } = new();
}
