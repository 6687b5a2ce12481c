using System.Collections.Concurrent;
using core;
using crazyeights;

namespace tests;

/// <summary>A client that knows a server only through its messages.</summary>
public sealed class WireClient : MessageProcessor, IDisposable
{
    private const int PATIENCE_MS = 10000;

    private readonly BlockingCollection<Message> received = [];
    private readonly Looper[] loopers;
    private readonly DefaultMessageSender sender;

    /// <summary>Over the link inside the process.</summary>
    public WireClient(ServerComponent server)
    {
        var config = new Config { generalConfig = new GeneralConfig { maxNumberConnections = 4, numReaderThreads = 1, numWriterThreads = 1 } };
        var types = new SerializersPool();
        MessageTypesInitializer.registerMessages(types);
        CrazyEightsInitializer.registerMessages(types);
        serializer = new Serializer(types);
        pool = new ConnectionPool(config, new core.Timer());
        var writers = new ConnectionWriters(config, pool);
        sender = new DefaultMessageSender(writers, serializer);
        loopers = [writers, new ConnectionReaders(config, pool, this, serializer, new core.Timer())];
        Array.ForEach(loopers, looper => looper.start());
        connect(server);
    }

    public ConnectionPool pool { get; }
    public Serializer serializer { get; }

    public int connect(ServerComponent server)
    {
        (LocalCommChannel serverEnd, LocalCommChannel clientEnd) = LocalCommChannel.pair();
        server.connectionListener().accept(serverEnd);
        return pool.newConnection(clientEnd);
    }

    public void send(Message message, int connection = 0) => sender.sendMessage(message, connection);

    public Message next() => next<Message>();

    /// <summary>The next message of this kind; others before it are dropped.</summary>
    public T next<T>() where T : Message
    {
        using var patience = new CancellationTokenSource(PATIENCE_MS);
        while (true)
        {
            if (received.Take(patience.Token) is T wanted)
            {
                return wanted;
            }
        }
    }

    public T ask<T>(Message request) where T : Message
    {
        send(request);
        return next<T>();
    }

    public void processMessage(Message? msg, int commId) => received.Add(msg!);
    public void commConnected(int commId) { }
    public void commDisconnected(int commId) { }

    public void Dispose() => Array.ForEach(loopers, looper => looper.stop());
}
