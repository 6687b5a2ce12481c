namespace core;

/// <summary>The connections of one side; the place in the pool is the connection id that everything else uses.</summary>
public class ConnectionPool(Config config, Timer timer)
{
    private static readonly Logger logger = new("ConnectionPool");

    private readonly VirtualConnection?[] pool = new VirtualConnection?[config.generalConfig.maxNumberConnections];
    private readonly IdPool idPool = new(config.generalConfig.maxNumberConnections);

    // a late answer to one attempt must not bring a broken connection back while the next attempt begins: the server ends the
    // transport of the first with a goodbye, and that would end the conversation
    private readonly Lock changeOfTransport = new();

    public int size => pool.Length;

    /// <summary>Called when some channel has something to read.</summary>
    public Action? readable { get; set; }

    public VirtualConnection? connection(int pos) => pos >= 0 && pos < pool.Length ? Volatile.Read(ref pool[pos]) : null;

    /// <summary>Gives the new connection's id.</summary>
    public int newConnection(CommChannel commChannel) => add(commChannel, isTemporary: false);

    /// <summary>
    /// For a client that takes up a broken connection: gives the id of a temporary one, over which it presents the token of the
    /// broken one.
    /// </summary>
    public int newTemporaryConnection(int broken, CommChannel commChannel)
    {
        lock (changeOfTransport)
        {
            connection(broken)?.awaitTransport();
            for (int pos = 0; pos < pool.Length; pos++)
            {
                if (connection(pos) is { isTemporary: true } earlierAttempt)
                {
                    earlierAttempt.awaitTransport();
                    removeConnection(pos);
                }
            }
            return add(commChannel, isTemporary: true);
        }
    }

    public void removeConnection(int pos)
    {
        if (connection(pos) == null || Interlocked.Exchange(ref pool[pos], null) is not { } removed)
        {
            return;
        }
        logger.d($"Removing connection '{pos}'");
        removed.disconnect();
        idPool.removeId(pos);
    }

    /// <summary>
    /// Lets the connection with this token go on over the transport of another one, which ends. Gives its id, or -1.
    /// </summary>
    public int mergeConnections(int fromConnectionId, string toConnectionWithReconnectToken)
    {
        lock (changeOfTransport)
        {
            int found = Array.FindIndex(pool, slot => slot?.reconnectToken == toConnectionWithReconnectToken);
            if (found >= 0 && found != fromConnectionId)
            {
                if (connection(fromConnectionId) is not { } newer || !connection(found)!.takeTransport(newer))
                {
                    return -1;
                }
                removeConnection(fromConnectionId);
            }
            return found;
        }
    }

    /// <summary>
    /// Broken links inside the process that nobody will take up again, because its one client goes on with this one.
    /// </summary>
    public List<int> abandonedFor(int connectionInUse) => config is { isServer: true, isLocal: true }
        ? [.. Enumerable.Range(0, pool.Length).Where(id => id != connectionInUse && connection(id) is { isClosed: true })]
        : [];

    private int add(CommChannel commChannel, bool isTemporary)
    {
        int id = idPool.newId();
        if (id >= pool.Length)
        {
            commChannel.disconnect();
            throw new InvalidOperationException("ConnectionPool is full");
        }
        logger.d($"New Connection '{id}' server: '{config.isServer}'");
        bool isInside = shouldKeepAlwaysAlive(id);
        var transport = new Connection(commChannel, config.isServer, config.protocolVersion, timer) { awaitsHandshake = isInside };
        Volatile.Write(ref pool[id], new VirtualConnection(transport, timer)
        {
            commId = id, keepAlwaysAlive = isInside, isTemporary = isTemporary,
        });
        commChannel.readable = () => readable?.Invoke();
        readable?.Invoke();
        return id;
    }

    /// <summary>The link between the client and the server in the same process.</summary>
    private bool shouldKeepAlwaysAlive(int id) => config.isServer ? config.isLocal : id == 0;
}
