/*
 * Checks how the pool hands out ids, moves a conversation to another transport by its token, and
 * refuses when full, and when the checker or the readers end a connection. xUnit makes a new
 * instance of the class for each test, so each starts with an empty pool of three places. The
 * helpers take chance out of the timing: SteppedChecker does one pass per call on a manual clock,
 * and ClosingChannel runs a callback at the very moment when the program disconnects or checks it.
 */
using core;
using Xunit;

namespace tests;

public class ConnectionPoolTests
{
    /// <summary>
    /// Limits how long the closing callback waits: if the merge has to wait for the pool call that
    /// is running the callback, an endless wait would block both.
    /// </summary>
    private const int LATE_ANSWER_MS = 50;

    private readonly ConnectionPool pool = new(new Config { generalConfig = new GeneralConfig { maxNumberConnections = 3 } }, new core.Timer());

    [Fact]
    public void aConversationMovesToYoungerTransportsOnly()
    {
        (int old, int first, int second) = (open(), open(), open());
        string token = pool.connection(old)!.reconnectToken;
        // A merge returns the id under which the conversation goes on, or -1 if it is refused.
        // Merging a connection with its own token changes nothing.
        Assert.Equal(old, pool.mergeConnections(old, token));
        Assert.Equal(old, pool.mergeConnections(second, token));
        // The conversation now has the transport of second, which was opened after first, so first
        // comes too late.
        Assert.Equal(-1, pool.mergeConnections(first, token));
        Assert.Equal(-1, pool.mergeConnections(first, "unknown"));
        // The refused first keeps its place, while second has given up its id to old.
        Assert.Equal((true, true, false), (has(old), has(first), has(second)));
    }

    /// <summary>Its server would end that transport with a goodbye, which must not reach the conversation.</summary>
    [Fact]
    public async Task aLateAnswerBringsNoTransportWhileTheNextAttemptBegins()
    {
        Task lateAnswer = Task.CompletedTask;
        int broken = 0;
        int attempt = 0;
        var transport = new ClosingChannel(() =>
        {
            // Runs on another thread because a lock does not hold back the thread that already
            // owns it. The ids are read when the callback runs, so they must be assigned before
            // the disconnect that matters.
            lateAnswer = Task.Run(() => pool.mergeConnections(attempt, pool.connection(broken)!.reconnectToken));
            lateAnswer.Wait(LATE_ANSWER_MS);
        });
        broken = pool.newConnection(transport);
        (LocalCommChannel first, LocalCommChannel server) = LocalCommChannel.pair();
        attempt = pool.newTemporaryConnection(broken, first);
        pool.newTemporaryConnection(broken, LocalCommChannel.pair().Item1);
        await lateAnswer;
        // The earlier attempt must have been disconnected, and the conversation must still be
        // without a transport although the answer carried the right token.
        Assert.Throws<NotConnectedException>(server.checkIfConnected);
        Assert.True(pool.connection(broken)!.isClosed);
    }

    [Fact]
    public void aFullPoolRefusesAndClosesTheChannel()
    {
        (int first, int second, _) = (open(), open(), open());
        (LocalCommChannel refused, LocalCommChannel peer) = LocalCommChannel.pair();
        Assert.Throws<InvalidOperationException>(() => pool.newConnection(refused));
        Assert.Throws<NotConnectedException>(peer.checkIfConnected);
        pool.removeConnection(second);
        pool.removeConnection(first);
        // Freed ids are used again: second and then first were removed, and the next two
        // connections get first and then second.
        Assert.Equal([first, second], new[] { open(), open() });
    }

    [Fact]
    public void whoIsComingBackIsNotTakenForDead()
    {
        open();
        int broken = open();
        // This call makes the difference: the same twelve passes, 5000 ms apart, end a connection
        // that is merely silent.
        pool.connection(broken)!.awaitTransport();
        var time = new ManualTime();
        var checker = new SteppedChecker(pool, time);
        for (int pass = 0; pass < 12; pass++, time.now += 5000)
        {
            checker.step();
        }
        Assert.True(pool.connection(broken)!.isAlive());
    }

    [Fact]
    public void aConnectionThatIsEndedWhileItIsReadHasNotBroken()
    {
        using var client = new ClientEnd(new ManualTime());
        int ended = 0;
        // The check removes the connection and only then throws, so the readers meet the exception
        // for an id that is already gone. The callback reads ended when it runs, after the
        // assignment.
        ended = client.pool.newConnection(new ClosingChannel(() => { }, () => client.pool.removeConnection(ended)));
        client.stepReaders();
        client.stepDispatcher();
        Assert.Null(client.pool.connection(ended));
        Assert.Empty(client.broken);
        Assert.Empty(client.lost);
    }

    /// <summary>The pauses may be those of a quick clock.</summary>
    [Theory]
    [InlineData(5000, false)]
    [InlineData(100, true)]
    public void pingsWithoutAnAnswerEndAConnectionOnlyAfterAWhile(int passMs, bool isAlive)
    {
        open();
        int silent = open();
        var time = new ManualTime();
        var checker = new SteppedChecker(pool, time);
        // The clock moves after each pass, so the last pass sees 55000 ms in one case and 1100 ms
        // in the other. The number of unanswered pings alone must not decide.
        for (int pass = 0; pass < 12; pass++, time.now += passMs)
        {
            checker.step();
        }
        Assert.Equal(isAlive, pool.connection(silent)!.isAlive());
    }

    /// <summary>
    /// Its writers belong to no test and are never stepped.
    /// </summary>
    private class SteppedChecker(ConnectionPool pool, core.Timer timer) : ConnectionChecker(pool, new ConnectionWriters(new Config(), pool), timer)
    {
        public void step() => doWork();
    }

    /// <summary>
    /// Delivers no bytes and fails each check of the connection, after running the reading callback
    /// if there is one.
    /// </summary>
    private class ClosingChannel(Action closing, Action? reading = null) : CommChannel
    {
        public Action? readable
        {
            set { }
        }

        public void writeBytes(byte[] bytes) { }
        public int readBytes(byte[] bytes) => 0;
        public void disconnect() => closing();

        public void checkIfConnected()
        {
            reading?.Invoke();
            throw new NotConnectedException("closed");
        }
    }

    private int open() => pool.newConnection(LocalCommChannel.pair().Item1);
    private bool has(int id) => pool.connection(id) != null;
}
