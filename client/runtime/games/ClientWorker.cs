using core;

namespace client;

/// <summary>Lets the tables go on and keeps the lists of tables fresh.</summary>
public class ClientWorker : Looper
{
    private const int PAUSE_MS = 50;

    private readonly ServerGameInfos serverGameInfos;
    private readonly ClientGames clientGames;

    public ClientWorker(ServerGameInfos serverGameInfos, ClientGames clientGames) : base(1, "client-checker-")
    {
        (this.serverGameInfos, this.clientGames) = (serverGameInfos, clientGames);
        // a card must leave the hand when the player lets go of it
        clientGames.arrived = wake;
    }

    protected override void doWork()
    {
        clientGames.processGameControllers();
        serverGameInfos.checkAndSendRefresh();
        pause(PAUSE_MS);
    }
}
