/*
 * Breaks the transport of a conversation again and again and checks that both directions still
 * deliver each number once and in order. Each test wraps its server in a RemoteServer, given as
 * functions to accept a channel, send a number, do a step and list what came. The shared loop
 * drives it through BreakingTalk.
 */
using Xunit;
using static tests.BreakingTalk;

namespace tests;

public class ReconnectTests
{
    private const int TALKS = 8;
    private const int BREAKS_OF_A_TALK = 20;

    [Theory]
    [InlineData(60)]
    [InlineData(120)]
    public void nothingIsLostRepeatedOrReorderedBetweenOurOwnEnds(int latency) => breakAgainAndAgain(latency, time =>
    {
        var server = new ServerEnd(time);
        return new RemoteServer(
            channel => server.pool.newConnection(channel),
            number => server.send(number, 0),
            () =>
            {
                server.stepReaders();
                server.stepWriters();
            },
            () => [.. server.received.Select(entry => entry.number)]);
    });

    [Theory]
    [InlineData(60)]
    [InlineData(120)]
    public void norWithAServerThatFollowsEveryRequestForARepetition(int latency) => breakAgainAndAgain(latency, time =>
    {
        var server = new ForeignServer(time);
        // The number waits in the talk until a step flushes it; the talk exists only after the
        // client's first request.
        return new RemoteServer(server.accept, number => server.talk!.add($"1[{number}]"), server.step, () => server.received);
    });

    private static void breakAgainAndAgain(int latency, Func<ManualTime, RemoteServer> createServer)
    {
        // The seed is the number of the talk, and the failure message names it, so the failing
        // talk can be picked out.
        for (int seed = 0; seed < TALKS; seed++)
        {
            using var talk = new BreakingTalk(latency, seed, createServer);
            for (int i = 0; i < BREAKS_OF_A_TALK; i++)
            {
                talk.talk(longest: 2000);
                talk.breakTransport();
                talk.talk(longest: 3000);
                talk.listen(3000);
                // After the long listening all repetitions must be over: another 500 ms may not
                // add a single written byte.
                long written = talk.written;
                talk.listen(500);
                Assert.True(written == talk.written, $"talk {seed}, break {i}: the repetition does not end");
            }
            // Comparing whole sequences finds losses, repetitions and changes of order alike.
            Assert.Equal(talk.toServer.sent, talk.toServer.received);
            Assert.Equal(talk.toClient.sent, talk.toClient.received);
        }
    }
}
