/*
 * Runs a ClientEnd and a local ServerEnd on one manual clock and checks that their conversation
 * survives each renewal of the link. Nothing moves unless a test steps it, so a test can reopen
 * the link or send at a moment when the other end has not yet looked. Calls to exchange then let
 * both sides catch up before the results are compared.
 */
using core;
using Xunit;

namespace tests;

/// <summary>The link between the client and the server inside the program, step by step.</summary>
public class LocalLinkTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(12)]
    public void opensAgainAsOftenAsItMust(int opensBeforeTheServerLooks)
    {
        var time = new ManualTime();
        using var server = new ServerEnd(time, isLocal: true);
        using var client = new ClientEnd(time, server);
        exchange(client, server);
        for (int i = 0; i < 10; i++)
        {
            // Both messages are sent before the link is replaced, so they have to outlive the
            // transport they were meant for.
            client.send(i, 0);
            server.send(i, 0);
            for (int opened = 0; opened < opensBeforeTheServerLooks; opened++)
            {
                client.reopenLocalLink(server);
            }
            exchange(client, server);
        }
        Assert.Equal(Enumerable.Range(0, 10).Select(i => (i, 0)), client.received);
        Assert.Equal(Enumerable.Range(0, 10).Select(i => (i, 0)), server.received);
        // Only the first connection may remain; the ones opened in between have to be gone.
        Assert.Equal([0], Enumerable.Range(0, server.pool.size).Where(id => server.pool.connection(id) != null));
    }

    [Fact]
    public void staysAsLongAsItWorks()
    {
        var time = new ManualTime();
        using var server = new ServerEnd(time, isLocal: true);
        using var client = new ClientEnd(time, server);
        exchange(client, server);
        for (int i = 0; i < 12; i++)
        {
            // Asking, unlike reopening, must leave a working link alone, so twelve requests still
            // end in one connection.
            client.askForLocalLink(server);
        }
        Assert.Equal([0], Enumerable.Range(0, server.pool.size).Where(id => server.pool.connection(id) != null));
        server.send(1, 0);
        exchange(client, server);
        Assert.Equal([(1, 0)], client.received);
    }

    [Fact]
    public void goesOnWhenItBreaksWhileTheServerTakesItUp()
    {
        var time = new ManualTime();
        using var server = new ServerEnd(time, isLocal: true);
        using var client = new ClientEnd(time, server);
        exchange(client, server);
        string token = client.pool.connection(0)!.reconnectToken;
        client.reopenLocalLink(server);
        client.reopenLocalLink(server);
        // Gives the server the token as if it had just come over connection 1, at a point where
        // the link has been reopened twice and the server has not been stepped since.
        server.processMessage(new ReconnectTokenServerMsg(token, false), commId: 1);
        server.send(5, 0);
        exchange(client, server);
        Assert.Equal([(5, 0)], client.received);
        // The client hears of one opening only, since the conversation went on.
        Assert.Equal([0], client.opened);
    }

    [Fact]
    public void waitsForAServerThatIsStillStarting()
    {
        var time = new ManualTime();
        using var server = new ServerEnd(time, isLocal: true);
        using var client = new ClientEnd(time, server);
        client.stepReaders();
        // An hour passes without a single step of the server, and the client must neither give up
        // nor report a break.
        time.now += 3_600_000;
        client.stepReaders();
        client.send(1, 0);
        exchange(client, server);
        Assert.Equal([(1, 0)], server.received);
        Assert.Empty(client.broken);
    }

    private static void exchange(ClientEnd client, ServerEnd server)
    {
        // Within a round each end writes before the other reads, so a message and its answer can
        // both cross. Twenty rounds leave room for opening the link as well as for the messages.
        for (int i = 0; i < 20; i++)
        {
            client.stepWriters();
            server.stepReaders();
            server.stepWriters();
            client.stepReaders();
            client.stepDispatcher();
        }
    }
}
