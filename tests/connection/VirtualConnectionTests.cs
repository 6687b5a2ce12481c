/*
 * Drives one VirtualConnection by hand, without threads or sockets, through a pair of local
 * channels. The peer's half writes framed texts with say and collects the answers with heard,
 * while read lets the connection work through what has arrived. Nothing is handled until a test
 * calls read, and time stands still unless it moves now or clockSet.
 */
using core;
using Xunit;

namespace tests;

/// <summary>The rules of numbered texts, seen from a peer with rules of its own.</summary>
public class VirtualConnectionTests
{
    private const long HOUR = 3_600_000;

    private readonly ManualTime time;
    private readonly LocalCommChannel peer;
    private readonly PeerFrames frames = new();
    private readonly VirtualConnection connection;

    public VirtualConnectionTests()
    {
        time = new ManualTime();
        (peer, LocalCommChannel own) = LocalCommChannel.pair();
        peer.writeBytes(PeerFrames.HANDSHAKE);
        connection = new VirtualConnection(new Connection(own, false, 1, time), time);
    }

    /// <summary>
    /// The number in an answer is the last one received in order, -1 if there is none. In the
    /// second case 2 arrives while 1 is missing, so c is dropped and gap|0 asks again; the repeated
    /// 0 is not delivered twice but brings another gap|0, and then 1 fits.
    /// </summary>
    [Theory]
    [InlineData("|0|a |1|b", "a b", "rcv|0")]
    [InlineData("|0|a |2|c |0|a |1|b", "a b", "rcv|0 gap|0 gap|0")]
    [InlineData("|1|b", "", "gap|-1")]
    [InlineData("ping 22[x] |0|ä|ö", "22[x] ä|ö", "rcv|0")]
    public void deliversWhatFollowsAndAsksForWhatIsMissing(string arriving, string delivered, string answered)
    {
        say(arriving);
        Assert.Equal(delivered, string.Join(' ', read()));
        Assert.Equal(answered, heard());
    }

    /// <summary>
    /// Both requests name the last text the peer has: gap|0 brings back 1 and 2. What was confirmed
    /// is gone, so after rcv|0 even gap|-1 starts at 1. A number far beyond the last one sent must
    /// neither repeat anything nor disturb the next number, 3.
    /// </summary>
    [Theory]
    [InlineData("rcv|2", "|3|x")]
    [InlineData("gap|0", "|1|b |2|c |3|x")]
    [InlineData("gap|-1", "|0|a |1|b |2|c |3|x")]
    [InlineData("rcv|0 gap|-1", "|1|b |2|c |3|x")]
    [InlineData("gap|0 rcv|1", "|2|c |3|x")]
    [InlineData("rcv|2147483647", "|3|x")]
    [InlineData("gap|2147483647", "|3|x")]
    public void repeatsWhatThePeerAsksForAndNeverFallsSilent(string request, string written)
    {
        foreach (string text in new[] { "a", "b", "c" })
        {
            connection.sendMessage(text);
        }
        Assert.Equal("|0|a |1|b |2|c", heard());
        say(request);
        read();
        connection.sendMessage("x");
        Assert.Equal(written, heard());
    }

    [Fact]
    public void theSameRequestCountsAgainAfterAWhile()
    {
        connection.sendMessage("a");
        // The same request comes at 0, 500 and 1100 ms. The second is ignored as a duplicate, the
        // third is far enough from the first to be answered again. The first answer also holds the
        // original sending.
        string[] answers = [.. new[] { 0, 500, 600 }.Select(passed =>
        {
            time.now += passed;
            say("gap|-1");
            read();
            connection.sendPendingMessages();
            return heard();
        })];
        Assert.Equal(["|0|a |0|a", "", "|0|a"], answers);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(400, 0)]
    [InlineData(0, HOUR)]
    [InlineData(0, -HOUR)]
    public void aBreakIsToldOnceAndLastsHalfAMinute(int unconfirmed, long clockSet)
    {
        read();
        for (int i = 0; i < unconfirmed; i++)
        {
            connection.sendMessage("a");
        }
        read();
        peer.disconnect();
        Assert.Throws<InitialDisconnectException>(connection.read);
        // Only the wall clock jumps, by an hour either way; the half minute is counted on the
        // steady clock and must not change.
        time.clockSet = clockSet;
        time.now += 30000;
        Assert.Null(connection.read());
        time.now += 1;
        Assert.Throws<DisconnectedException>(connection.read);
    }

    [Fact]
    public void tenPingsWithoutAnAnswerAreTheEnd()
    {
        for (int i = 0; i < 10; i++)
        {
            Assert.True(connection.isAlive());
            connection.sendMessage("ping");
        }
        // The clock has not moved, so it is the ten unanswered pings alone that end it, and one
        // pong clears the count.
        Assert.False(connection.isAlive());
        say("pong");
        read();
        Assert.True(connection.isAlive());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(HOUR)]
    [InlineData(-HOUR)]
    public void fiftySecondsOfSilenceAreTheEnd(long clockSet)
    {
        time.clockSet = clockSet;
        time.now += 49999;
        Assert.True(connection.isAlive());
        say("1[0]");
        read();
        time.now += 49999;
        Assert.True(connection.isAlive());
        time.now += 1;
        Assert.False(connection.isAlive());
    }

    [Fact]
    public void whoIsBeingTakenUpAgainIsNotGivenUpForSilence()
    {
        time.now += 40000;
        connection.awaitTransport();
        time.now += 20000;
        // Silence has reached 60000 ms here, beyond the usual fifty seconds. This call starts the
        // half minute anew, so reading still gives null after 30000 ms and throws one millisecond
        // later.
        connection.awaitTransport();
        time.now += 30000;
        Assert.True(connection.isAlive());
        Assert.Null(connection.read());
        time.now += 1;
        Assert.Throws<DisconnectedException>(connection.read);
    }

    private void say(string texts)
    {
        // Spaces separate the texts, so no text in the test data can contain one.
        foreach (string text in texts.Split(' '))
        {
            peer.writeBytes(PeerFrames.frame(text));
        }
    }

    private List<string> read()
    {
        var texts = new List<string>();
        while (connection.read() is { } text)
        {
            texts.Add(text);
        }
        return texts;
    }

    private string heard()
    {
        // One read has to take in all answers, so together they must stay within 1000 bytes.
        var buffer = new byte[1000];
        return string.Join(' ', frames.texts(buffer.AsSpan(0, peer.readBytes(buffer))));
    }
}
