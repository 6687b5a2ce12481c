/*
 * Simulates a long conversation between a client and a remote server in steps of ten milliseconds,
 * all on the caller's thread. The constructor connects and steps until the client reports an open
 * conversation; afterwards talk, listen and breakTransport can be called in any order. Both sides
 * send running numbers, so comparing what was sent with what was received reveals lost, doubled or
 * swapped messages. Chance comes from one seeded generator, so a run can be repeated, but an added
 * or moved call to it changes the course of each seed.
 */
namespace tests;

/// <summary>
/// A client and a remote server that go on talking while their transport breaks again and again; on a model clock.
/// </summary>
public sealed class BreakingTalk : IDisposable
{
    private const int STEP_MS = 10;
    /// <summary>
    /// The dispatcher gets its turn in one step out of four on average, so arrived messages pile up
    /// in between.
    /// </summary>
    private const int DISPATCHER_BUSY = 4;
    private const int LONGEST_SILENCE_MS = 300;
    private const int LONGEST_RETRY_MS = 500;
    private const int LONGEST_UNNOTICED_MS = 20000;

    private readonly ManualTime time;
    private readonly Random random;
    private readonly int latency;
    private readonly ClientEnd client;
    private readonly RemoteServer server;
    private readonly int connection;
    private DelayedChannel clientEnd = null!;
    private DelayedChannel serverEnd = null!;
    private long clientSpeaksAt;
    private long serverSpeaksAt;
    /// <summary>
    /// The largest value means that no reconnect is planned.
    /// </summary>
    private long reconnectAt = long.MaxValue;
    private int sentByClient;
    private int sentByServer;

    public BreakingTalk(int latency, int seed, Func<ManualTime, RemoteServer> createServer)
    {
        time = new ManualTime();
        (this.latency, random) = (latency, new Random(seed));
        (client, server) = (new ClientEnd(time), createServer(time));
        connection = client.connect(newTransport());
        while (client.opened.IsEmpty)
        {
            step(talking: false);
        }
    }

    /// <summary>
    /// The sent numbers are rebuilt from the counter: after three messages they are 0, 1 and 2.
    /// </summary>
    public (List<int> sent, List<int> received) toServer => ([.. Enumerable.Range(0, sentByClient)], server.received());

    /// <summary>
    /// Each number is paired with the connection, so a message delivered under another id counts as
    /// wrong.
    /// </summary>
    public (List<(int, int)> sent, List<(int, int)> received) toClient =>
        ([.. Enumerable.Range(0, sentByServer).Select(number => (number, connection))], [.. client.received]);

    /// <summary>
    /// Covers only the current pair of transports; a reconnect replaces both ends.
    /// </summary>
    public long written => clientEnd.written + serverEnd.written;

    public void Dispose() => client.Dispose();

    /// <summary>
    /// The length is drawn from 0 up to, but not including, the given limit.
    /// </summary>
    public void talk(int longest) => pass(random.Next(longest), talking: true);
    public void listen(int millis) => pass(millis, talking: false);

    public void breakTransport()
    {
        clientEnd.breakNow(random, random.Next(LONGEST_RETRY_MS));
        // The server's end gets a delay of up to 20 seconds, the client's only up to half a
        // second, so the client can be back before the server knows of the break.
        serverEnd.breakNow(random, random.Next(LONGEST_UNNOTICED_MS));
    }

    private void pass(int millis, bool talking)
    {
        // Part of a step counts as a whole one: 25 milliseconds take three steps.
        for (long end = time.now + millis; time.now < end;)
        {
            step(talking);
        }
    }

    private void step(bool talking)
    {
        time.now += STEP_MS;
        if (talking && time.now >= clientSpeaksAt)
        {
            client.send(sentByClient++, connection);
            clientSpeaksAt = time.now + random.Next(LONGEST_SILENCE_MS);
        }
        if (talking && time.now >= serverSpeaksAt)
        {
            server.send(sentByServer++);
            serverSpeaksAt = time.now + random.Next(LONGEST_SILENCE_MS);
        }
        // Takes at most one report per step and drops those about other connections.
        if (client.broken.TryDequeue(out int broken) && broken == connection)
        {
            reconnectAt = time.now + random.Next(LONGEST_RETRY_MS);
        }
        if (time.now >= reconnectAt)
        {
            // Cleared first, so one break leads to one attempt; a new one is planned only after
            // another report.
            reconnectAt = long.MaxValue;
            client.reconnect(connection, newTransport());
        }
        server.step();
        client.stepReaders();
        if (random.Next(DISPATCHER_BUSY) == 0)
        {
            client.stepDispatcher();
        }
        client.stepWriters();
    }

    private DelayedChannel newTransport()
    {
        (clientEnd, serverEnd) = DelayedChannel.pair(time, latency);
        // The server has its end before the client sends anything over the other.
        server.accept(serverEnd);
        return clientEnd;
    }

    /// <summary>
    /// The server is given as functions, so the same talk can run against different kinds of
    /// server.
    /// </summary>
    public record RemoteServer(Action<DelayedChannel> accept, Action<int> send, Action step, Func<List<int>> received);
}
