using core;

namespace client;

/// <summary>
/// Lets the tables go on, keeps the lists of tables fresh, passes on what is reported and ends a remote connection that nobody
/// needs.
/// </summary>
public class ClientWorker(
    ServerGameInfos serverGameInfos, ClientGames clientGames, AnalyticsBackend analyticsBackend, OnlineConnectionManager onlineConnection)
    : Looper(1, "client-checker-")
{
    private const int PAUSE_MS = 50;

    protected override void doWork()
    {
        clientGames.processGameControllers();
        serverGameInfos.checkAndSendRefresh();
        analyticsBackend.check();
        onlineConnection.checkOnlineConnection();
        pause(PAUSE_MS);
    }
}
