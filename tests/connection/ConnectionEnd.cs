/*
 * Joins a connection pool, its readers, its writers and a sender over one config, and hands itself
 * to the readers as the processor of what arrives. A test either calls start and lets the workers
 * run, or calls stepReaders and stepWriters, each of which does one pass of work on the calling
 * thread. Sending goes through the sender to the writers; a subclass decides in processMessage
 * what becomes of a message that came in.
 */
using System.Collections.Concurrent;
using client;
using core;

namespace tests;

/// <summary>One end of connections with its real workers. They run by themselves after <see cref="start"/>, or step by step.</summary>
public abstract class ConnectionEnd : MessageProcessor, IDisposable
{
    private readonly SteppedReaders readers;
    private readonly SteppedWriters writers;

    /// <summary>
    /// Only a server that is not local gets room for 64 connections; a client or a local server
    /// gets 4, so a test can fill those quickly.
    /// </summary>
    protected ConnectionEnd(core.Timer timer, bool isServer = false, bool isLocal = false)
    {
        var config = new Config
        {
            isServer = isServer,
            isLocal = isLocal,
            protocolVersion = 1,
            generalConfig = new GeneralConfig { maxNumberConnections = isServer && !isLocal ? 64 : 4, numReaderThreads = 2, numWriterThreads = 2 },
        };
        var types = new SerializersPool();
        MessageTypesInitializer.registerMessages(types);
        var serializer = new Serializer(types);
        pool = new ConnectionPool(config, timer);
        writers = new SteppedWriters(config, pool);
        // The readers receive this end before a subclass constructor has run its body, so nothing
        // may start or step them until construction is over.
        readers = new SteppedReaders(config, pool, this, serializer);
        sender = new ClientSender(writers, serializer);
    }

    public ConnectionPool pool { get; }

    /// <summary>The numbers of the messages in the order in which they came, each with its connection.</summary>
    public ConcurrentQueue<(int number, int connection)> received { get; } = new();

    /// <summary>Connections that are gone for good.</summary>
    public ConcurrentQueue<int> lost { get; } = new();

    protected ClientSender sender { get; }

    /// <summary>
    /// The element type is spelled out because the two workers have different classes and share
    /// only Looper.
    /// </summary>
    public virtual void start() => Array.ForEach<Looper>([readers, writers], looper => looper.start());
    public virtual void Dispose() => Array.ForEach<Looper>([readers, writers], looper => looper.stop());

    /// <summary>
    /// The number travels as the uuid of an otherwise empty message.
    /// </summary>
    public void send(int number, int connection) => send(new Message { uuid = number }, connection);
    public void send(Message message, int connection) => sender.sendMessage(message, connection);
    public void stepReaders() => readers.step();
    public void stepWriters() => writers.step();

    public abstract void processMessage(Message? msg, int commId);
    public void commConnected(int commId) { }
    public void commDisconnected(int commId) => lost.Enqueue(commId);

    private class SteppedReaders(Config config, ConnectionPool pool, MessageProcessor processor, Serializer serializer)
        : ConnectionReaders(config, pool, processor, serializer)
    {
        public void step() => doWork();
    }

    private class SteppedWriters(Config config, ConnectionPool pool) : ConnectionWriters(config, pool)
    {
        public void step() => doWork();
    }
}
