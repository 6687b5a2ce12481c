/*
 * Runs a client's end over real loopback sockets against ScriptedPeer, which can refuse, stall,
 * break off or send nonsense. The constructor starts the client on a manual clock, so limits of
 * many seconds are reached by moving time.now, while until waits in real time for the other
 * threads. A test usually calls open, lets the peer misbehave, then looks at the client's opened,
 * broken, lost and received collections and at the peer's own counts.
 */
using System.Net.Sockets;
using core;
using Xunit;

namespace tests;

/// <summary>The client's end against a remote server that behaves, or does not.</summary>
public sealed class TcpTests : IDisposable
{
    private const int PATIENCE_MS = 20000;

    private readonly ScriptedPeer peer = new();
    private readonly LogLines log = new();
    private readonly ManualTime time;
    private readonly ClientEnd client;

    public TcpTests()
    {
        Logger.sink = log;
        (core.Timer timer, time) = ManualTime.create();
        client = new ClientEnd(timer);
        client.start();
    }

    public void Dispose()
    {
        // The sink is static and outlives the test object, so it has to be taken off here or later
        // log lines would still go to this test's log.
        Logger.sink = null;
        client.Dispose();
        peer.Dispose();
    }

    [Fact]
    public void aServerKnowsThePlayerAndListsItsTables()
    {
        int connection = open();
        client.send(new UserInfoServerMsg { user = { name = "Ada" } }, connection);
        client.send(new FindGamesSrvMsg { uuid = 12, filter = ["crazy_eights"] }, connection);
        until(() => client.received.Count == 2);
        Assert.Equal([(7, connection), (12, connection)], client.received);
    }

    [Fact]
    public void aConversationOutlivesAResetInTheMiddleOfAMessage()
    {
        peer.latencyMs = 20;
        int connection = open();
        for (int i = 0; i < 40; i++)
        {
            client.send(i, connection);
            if (i == 20)
            {
                peer.goAway();
                // Round 20 sends no whole text from the peer, only one cut off by the break. The
                // client keeps sending through rounds 21 to 39 without a transport, and those
                // messages must survive until the reconnect.
                peer.breakWithin("|0|1[0]");
            }
            else
            {
                peer.send($"1[{i}]");
            }
        }
        until(() => client.broken.TryDequeue(out int broken) && broken == connection);
        // With the peer gone, connecting itself must fail; only after comeBack can a new channel
        // be made.
        Assert.ThrowsAny<SocketException>(channel);
        peer.comeBack();
        string token = client.pool.connection(connection)!.reconnectToken;
        client.reconnect(connection, channel());
        // At least, not exactly, so that a repeated message ends the wait and is then caught by
        // the comparisons below. The peer expects 40 texts, the client 39.
        until(() => peer.received.Count >= 40 && client.received.Count >= 39);
        Assert.Equal(Enumerable.Range(0, 40).Select(i => $"1[{i}]"), peer.received);
        Assert.Equal(Enumerable.Range(0, 40).Where(i => i != 20).Select(i => (i, connection)), client.received);
        // Waits for the old transport to be closed before the peer sends its next text.
        until(() => peer.openConnections == 1);
        peer.sendUnnumbered($"34[{token}:0]");
        until(() => client.lost.Contains(connection));
        Assert.Contains(log.lines, line => line.Contains("'34['", StringComparison.Ordinal));
        // The log has to show which kind of text ended the connection, but not the token in it,
        // which could be used to take up the conversation.
        Assert.DoesNotContain(log.lines, line => line.Contains(token, StringComparison.Ordinal));
    }

    [Fact]
    public void aRefusedTokenBeginsANewConversation()
    {
        int connection = open();
        peer.knowsTokens = false;
        peer.breakWithin("1[0]");
        until(() => client.broken.TryDequeue(out _));
        // The conversation goes on under the id that reconnect returns, so the waits and messages
        // below use next instead of connection.
        int next = client.reconnect(connection, channel());
        until(() => client.opened.Contains(next));
        client.send(5, next);
        peer.send("1[6]");
        until(() => peer.received.Contains("1[5]") && client.received.Contains((6, next)));
    }

    [Fact]
    public void aPeerThatReadsSlowlyNeverGetsAMixedText()
    {
        int connection = open();
        peer.readPauseMs = 150;
        // Each text is 12004 characters long and differs only in its last digit, so a piece lost,
        // repeated or mixed into another shows up in the comparison.
        var texts = Enumerable.Range(0, 3).Select(i => $"1[{new string('7', 12000)}{i}]").ToList();
        texts.ForEach(text => client.sendText(text, connection));
        until(() => peer.received.Count >= texts.Count);
        Assert.Equal(texts, peer.received);
        Assert.Equal(1, peer.connections);
    }

    [Theory]
    [InlineData("|0|garbage")]
    [InlineData("|0|99999[]")]
    [InlineData("|0|1[x]")]
    [InlineData("|0|34[token")]
    [InlineData("no number, no record")]
    [InlineData("disconnect")]
    public void aTextThatMakesNoSenseEndsThatConnectionAlone(string text)
    {
        using var other = new ScriptedPeer();
        int connection = open();
        int healthy = open(other);
        peer.sendUnnumbered(text);
        until(() => client.lost.Contains(connection));
        other.send("1[8]");
        until(() => client.received.Contains((8, healthy)));
        Assert.Null(client.pool.connection(connection));
        until(() => peer.openConnections == 0);
    }

    [Fact]
    public void aPeerThatNeverSaysAWordIsGivenUpAndKeepsNobodyWaiting()
    {
        using var other = new ScriptedPeer();
        peer.speaks = false;
        // Connects without open(), which would wait for an opening that never comes.
        int silent = client.connect(channel());
        int healthy = open(other);
        // One step past ten seconds ends the connection that has never opened. The healthy one
        // goes through the same jump and must still deliver.
        time.now += 10001;
        until(() => client.broken.Contains(silent) && peer.openConnections == 0);
        other.send("1[8]");
        until(() => client.received.Contains((8, healthy)));
    }

    [Fact]
    public void aPeerThatFallsSilentIsGivenUp()
    {
        int connection = open();
        time.now += 49000;
        peer.send("1[0]");
        // The message must have been read before the clock moves again. Otherwise both steps would
        // add up to 98000 ms of silence and the connection would be given up, though each pause
        // alone is within the limit.
        until(() => !client.received.IsEmpty);
        time.now += 49000;
        peer.send("1[1]");
        until(() => client.received.Count == 2);
        Assert.Empty(client.lost);
        time.now += 50000;
        until(() => client.lost.Contains(connection) && peer.openConnections == 0);
    }

    private int open(ScriptedPeer? to = null)
    {
        int connection = client.connect(channel(to));
        until(() => client.opened.Contains(connection));
        return connection;
    }

    /// <summary>
    /// Needed beside the other overload because Assert.ThrowsAny takes it as a method group, which
    /// must have no parameters.
    /// </summary>
    private NetworkCommChannel channel() => channel(null);

    private NetworkCommChannel channel(ScriptedPeer? to)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        socket.Connect("127.0.0.1", (to ?? peer).port);
        return new NetworkCommChannel(socket);
    }

    private static void until(Func<bool> reached) =>
        Assert.True(SpinWait.SpinUntil(reached, PATIENCE_MS), "it did not happen");
}
