using core;

namespace client;

/// <summary>
/// Lets the tables go on, keeps the lists of tables fresh, passes on what is reported and ends a remote connection that nobody
/// needs.
/// </summary>
public class ClientWorker : Looper
{
    private const int PAUSE_MS = 50;

    private readonly ServerGameInfos serverGameInfos;
    private readonly ClientGames clientGames;
    private readonly AnalyticsBackend analyticsBackend;
    private readonly OnlineConnectionManager onlineConnection;

    public ClientWorker(
        ServerGameInfos serverGameInfos, ClientGames clientGames, AnalyticsBackend analyticsBackend, OnlineConnectionManager onlineConnection)
        : base(1, "client-checker-")
    {
        (this.serverGameInfos, this.clientGames) = (serverGameInfos, clientGames);
        (this.analyticsBackend, this.onlineConnection) = (analyticsBackend, onlineConnection);
        // a card must leave the hand when the player lets go of it
        clientGames.arrived = wake;
    }

    protected override void doWork()
    {
        clientGames.processGameControllers();
        serverGameInfos.checkAndSendRefresh();
        analyticsBackend.check();
        onlineConnection.checkOnlineConnection();
        pause(PAUSE_MS);
    }
}
