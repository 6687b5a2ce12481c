using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using core;

namespace tests;

/// <summary>
/// A remote server made of the program's own classes: tokens, profiles, rooms and real games for everybody who connects.
/// What the program's server can't answer itself is answered from <see cref="answers"/>.
/// </summary>
public class FullPeer : MessageProcessor, IDisposable
{
    private const int MOST_PEOPLE = 32;

    private readonly TcpListener listener;
    private readonly SkippingTime time = new();
    private readonly ConcurrentBag<NetworkCommChannel> channels = [];
    private readonly ServerComponent component;
    private MessageProcessor server = null!;

    /// <param name="clock">In place of the machine's.</param>
    /// <param name="port">0 for any that is free.</param>
    public FullPeer(core.Timer? clock = null, int port = 0)
    {
        this.clock = clock ?? time;
        listener = new TcpListener(IPAddress.Loopback, port);
        Config config = TestTable.loadConfig();
        config.isLocal = false;
        config.generalConfig.maxNumberConnections = MOST_PEOPLE;
        component = new ServerComponent(config, new MemoryStore(), Editions.CRAZY_EIGHTS.rules, this.clock, dispatcher =>
        {
            server = dispatcher;
            return this;
        });
        component.server().start();
        listener.Start();
        new Thread(accept) { IsBackground = true }.Start();
    }

    /// <summary>Whoever talks with it goes by the same one.</summary>
    public core.Timer clock { get; }

    public string address => IPAddress.Loopback.ToString();
    public int port => ((IPEndPoint)listener.LocalEndpoint).Port;
    public ServerGames games => component.server().serverGames;

    /// <summary>By the type of the request; null answers nothing. Set before the first client comes.</summary>
    public Dictionary<int, Func<Message, Message?>> answers { get; } = new()
    {
        [SyncMsg.TYPE] = request => request,
        [DeleteAccountMsg.TYPE] = request => new DeleteAccountMsg { uuid = request.uuid, deleteSuccess = true },
    };

    /// <summary>Says something unasked.</summary>
    public void send(Message message, int commId) => component.sender().sendMessage(message, commId);

    /// <summary>Breaks all connections as a bad network does; they may be taken up again.</summary>
    public void cut()
    {
        foreach (NetworkCommChannel channel in channels)
        {
            channel.disconnect();
        }
    }

    /// <summary>Lets the tables' pauses pass at once. More than 50 s without a word end a connection.</summary>
    public void skip(int millis) => time.skip(millis);

    public virtual void processMessage(Message? msg, int commId)
    {
        if (msg != null && answers.TryGetValue(msg.type, out Func<Message, Message?>? answer))
        {
            if (answer(msg) is { } reply)
            {
                send(reply, commId);
            }
            return;
        }
        server.processMessage(msg, commId);
    }

    public void commConnected(int commId) => server.commConnected(commId);
    public virtual void commDisconnected(int commId) => server.commDisconnected(commId);

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        listener.Dispose();
        component.server().stop();
    }

    private void accept()
    {
        try
        {
            while (true)
            {
                var channel = new NetworkCommChannel(listener.AcceptSocket());
                channels.Add(channel);
                component.connectionListener().accept(channel);
            }
        }
        catch (SocketException)
        {
            // the listener was closed
        }
    }

    /// <summary>Stands still while the whole server does: otherwise everybody's turn would be over when it wakes up.</summary>
    private class SkippingTime : core.Timer
    {
        private const int FROZEN_MS = 2000;

        private readonly Lock gate = new();
        private long skipped;
        private long last;

        public void skip(int millis)
        {
            lock (gate)
            {
                skipped += millis;
            }
        }

        public override long millis()
        {
            lock (gate)
            {
                // the tables look at it all the time
                long now = base.millis();
                skipped -= last > 0 && now - last > FROZEN_MS ? now - last : 0;
                last = now;
                return now + skipped;
            }
        }

        public override long steadyMillis() => millis();
        public override long localMills() => millis();
    }
}
