/*
 * Hands grant messages to the client's message controller and compares the player's coins, shields
 * and posted UI messages before and after. Each case builds its own stage and client, and disposes
 * of the client before the scene.
 */
using client;
using core;
using Xunit;

namespace tests;

/// <summary>What the people who run the remote server may send.</summary>
[Collection("online")]
public sealed class ServerMessagesTests : IDisposable
{
    private readonly FastScene scene = new(timesAsFast: 1);
    private readonly ClientServices client;

    public ServerMessagesTests()
    {
        Stage.build();
        client = new ClientServices();
    }

    public void Dispose()
    {
        client.Dispose();
        scene.Dispose();
    }

    [Theory]
    [InlineData("coin", 5, 5, 0, true)]
    [InlineData("shield", 2, 0, 2, true)]
    [InlineData("coin", 0, 0, 0, false)]
    [InlineData("no such thing", 5, 0, 0, false)]
    public void presentsArrive(string item, int count, int coins, int shields, bool isTold)
    {
        (int coinsBefore, int shieldsBefore) = (client.get<CoinManager>().numCoins(), client.get<TimedItems>().shield().available());
        // A count of zero and an unknown item must be reported as processed too; such cases show
        // only in the unchanged balances and the missing message.
        Assert.True(client.get<ServerMsgController>().process(new AdminGrantItemsSrvMsg { item = item, count = count }, 1));
        client.get<MainThreadExecutor>().fixedTick();
        Assert.Equal(coinsBefore + coins, client.get<CoinManager>().numCoins());
        Assert.Equal(shieldsBefore + shields, client.get<TimedItems>().shield().available());
        Assert.Equal(isTold, client.posted().OfType<UiMessage>().Any());
    }
}
