using core;

namespace client;

/// <summary>Lets the tables go on, keeps the lists of tables fresh and ends a remote connection that nobody needs.</summary>
public class ClientWorker(ServerGameInfos serverGameInfos, ClientGames clientGames, OnlineConnectionManager onlineConnection) : Looper(1, "client-checker-")
{
    private const int PAUSE_MS = 50;

    protected override void doWork()
    {
        clientGames.processGameControllers();
        serverGameInfos.checkAndSendRefresh();
        onlineConnection.checkOnlineConnection();
        pause(PAUSE_MS);
    }
}
