using core;

namespace client;

/// <summary>
/// Lets the tables go on, keeps the lists of tables fresh, ends a remote connection that nobody needs and passes on what is reported.
/// </summary>
public class ClientWorker(
    ServerGameInfos serverGameInfos, ClientGames clientGames, OnlineConnectionManager onlineConnection, AnalyticsBackend analyticsBackend)
    : Looper(1, "client-checker-")
{
    private const int PAUSE_MS = 50;

    protected override void doWork()
    {
        clientGames.processGameControllers();
        serverGameInfos.checkAndSendRefresh();
        onlineConnection.checkOnlineConnection();
        analyticsBackend.check();
        pause(PAUSE_MS);
    }
}
