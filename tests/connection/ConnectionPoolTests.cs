using core;
using Xunit;

namespace tests;

public class ConnectionPoolTests
{
    private readonly ConnectionPool pool = new(new Config { generalConfig = new GeneralConfig { maxNumberConnections = 3 } }, new core.Timer());

    [Fact]
    public void aConversationMovesToYoungerTransportsOnly()
    {
        (int old, int first, int second) = (open(), open(), open());
        string token = pool.connection(old)!.reconnectToken;
        Assert.Equal(old, pool.mergeConnections(old, token));
        Assert.Equal(old, pool.mergeConnections(second, token));
        Assert.Equal(-1, pool.mergeConnections(first, token));
        Assert.Equal(-1, pool.mergeConnections(first, "unknown"));
        Assert.Equal((true, true, false), (has(old), has(first), has(second)));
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
        Assert.Equal([first, second], new[] { open(), open() });
    }

    private int open() => pool.newConnection(LocalCommChannel.pair().Item1);
    private bool has(int id) => pool.connection(id) != null;
}
