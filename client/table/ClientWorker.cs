using core;

namespace client;

/// <summary>
/// Lets the tables go on, keeps the lists of tables fresh, ends a remote connection that nobody needs and passes on what is reported.
/// </summary>
public class ClientWorker : Looper
{
    private const int PAUSE_MS = 50;

    private readonly ServerGameInfos serverGameInfos;
    private readonly ClientGames clientGames;
    private readonly OnlineConnectionManager onlineConnection;
    private readonly AnalyticsBackend analyticsBackend;

    public ClientWorker(
        ServerGameInfos serverGameInfos, ClientGames clientGames, OnlineConnectionManager onlineConnection, AnalyticsBackend analyticsBackend)
        : base(1, "client-checker-")
    {
        (this.serverGameInfos, this.clientGames) = (serverGameInfos, clientGames);
        (this.onlineConnection, this.analyticsBackend) = (onlineConnection, analyticsBackend);
        // a card must leave the hand when the player lets go of it
        clientGames.arrived = wake;
    }

    protected override void doWork()
    {
        clientGames.processGameControllers();
        serverGameInfos.checkAndSendRefresh();
        onlineConnection.checkOnlineConnection();
        analyticsBackend.check();
        pause(PAUSE_MS);
    }
}
