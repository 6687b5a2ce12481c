using client;
using core;
using crazyeights;

namespace tests;

/// <summary>
/// A player on the start screen, and a server that he can reach. Both go by the clock of his frames: on the machine's, a
/// turn would be over before a busy machine shows the table.
/// </summary>
public abstract class OnlineTests : IDisposable
{
    protected OnlineTests(
        string gameType = CrazyEightsModelConfig.TYPE, int numPlayers = 2, GameConfigs? games = null, KeyValueStore? store = null)
    {
        // the peer answers pings as often as the player sends them
        Speed.factor = OfflinePlayer.TIMES_AS_FAST;
        peer = new SamplePeer(hasGuests: false, clock: time);
        player = new OfflinePlayer(gameType, numPlayers, store, timer: time, games: games);
        player.useServer(peer.port);
        player.goHome();
    }

    protected SlowTime time { get; } = new();
    protected SamplePeer peer { get; }
    protected OfflinePlayer player { get; }

    /// <summary>Ends the player's program; the server goes on at the same pace, and answers the pings of the next one.</summary>
    protected void kill()
    {
        player.Dispose();
        Speed.factor = OfflinePlayer.TIMES_AS_FAST;
        time.start();
    }

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        player.Dispose();
        peer.Dispose();
    }
}
