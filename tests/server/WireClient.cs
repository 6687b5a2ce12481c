/*
 * Runs the client side of a connection with its own pool, serializer and threads, over a link
 * inside the process or a TCP socket. Incoming messages reach processMessage, which queues them in
 * received, and the test's thread takes them out with next in the order of arrival. Outgoing ones
 * pass through the sender and the writers to the single connection. Dispose stops the loopers and
 * has to be called when the test is done.
 */
using System.Collections.Concurrent;
using System.Net.Sockets;
using core;
using crazyeights;

namespace tests;

/// <summary>A client that knows a server only through its messages.</summary>
public sealed class WireClient : MessageProcessor, IDisposable
{
    private const int CONNECTION = 0;

    private readonly BlockingCollection<Message> received = [];
    private readonly Looper[] loopers;
    private readonly ConnectionWriters writers;
    private readonly DefaultMessageSender sender;

    /// <summary>Over the link inside the process.</summary>
    public WireClient(ServerComponent server) : this(link(server), new core.Timer()) { }

    /// <summary>
    /// Shares the server's clock, so that both ends see the same time when connections are checked.
    /// </summary>
    public WireClient(FullPeer server) : this(line(server), server.clock) { }

    private WireClient(CommChannel channel, core.Timer timer)
    {
        var config = new Config { generalConfig = new GeneralConfig { maxNumberConnections = 4, numReaderThreads = 1, numWriterThreads = 1 } };
        // The client has its own registry of types, and both sets of messages must be in it before
        // the first one is read.
        var types = new SerializersPool();
        MessageTypesInitializer.registerMessages(types);
        CrazyEightsInitializer.registerMessages(types);
        serializer = new Serializer(types);
        var pool = new ConnectionPool(config, timer);
        writers = new ConnectionWriters(config, pool);
        sender = new DefaultMessageSender(writers, serializer);
        loopers =
        [
            writers, new ConnectionReaders(config, pool, this, serializer), new ConnectionChecker(pool, writers, timer),
        ];
        Array.ForEach(loopers, looper => looper.start());
        pool.newConnection(channel);
    }

    public Serializer serializer { get; }

    public void send(Message message) => sender.sendMessage(message, CONNECTION);

    public Message next() => next<Message>();

    /// <summary>The next message of this kind; others before it are dropped.</summary>
    public T next<T>() where T : Message
    {
        // One time limit covers the whole call, however many messages are dropped. When it runs
        // out, Take throws an OperationCanceledException, and the test fails instead of hanging.
        using var patience = new CancellationTokenSource(Wait.LONGEST);
        while (true)
        {
            if (received.Take(patience.Token) is T wanted)
            {
                return wanted;
            }
        }
    }

    /// <summary>
    /// Returns the first T in the queue, so one left over from earlier would be taken for the
    /// answer.
    /// </summary>
    public T ask<T>(Message request) where T : Message
    {
        send(request);
        return next<T>();
    }

    /// <summary>
    /// A null message is queued too, but next skips it, as null matches no type.
    /// </summary>
    public void processMessage(Message? msg, int commId) => received.Add(msg!);
    public void commConnected(int commId) { }
    public void commDisconnected(int commId) { }

    /// <summary>Says goodbye.</summary>
    public void leave() => writers.sendMessage("disconnect", CONNECTION);

    public void Dispose() => Array.ForEach(loopers, looper => looper.stop());

    /// <summary>
    /// One end goes to the server's listener as if a client had connected, the other becomes this
    /// client's channel.
    /// </summary>
    private static LocalCommChannel link(ServerComponent server)
    {
        (LocalCommChannel serverEnd, LocalCommChannel clientEnd) = LocalCommChannel.pair();
        server.connectionListener().accept(serverEnd);
        return clientEnd;
    }

    private static NetworkCommChannel line(FullPeer server)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        socket.Connect(server.address, server.port);
        return new NetworkCommChannel(socket);
    }
}
