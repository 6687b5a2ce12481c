using core;

namespace client;

/// <summary>Lets the tables go on and keeps the lists of tables fresh.</summary>
public class ClientWorker(ServerGameInfos serverGameInfos, ClientGames clientGames) : Looper(1, "client-checker-")
{
    private const int PAUSE_MS = 50;

    protected override void doWork()
    {
        clientGames.processGameControllers();
        serverGameInfos.checkAndSendRefresh();
        pause(PAUSE_MS);
    }
}
