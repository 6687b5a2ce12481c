using core;

namespace client;

/// <summary>The local table of a mission: the player comes to it, and it waits while he looks at the result.</summary>
public class MissionTable(ServerComponent localServer, ActiveGame activeGame, InQueue inQueue, ClientSender sender)
{
    public void open(int missionId)
    {
        inQueue.post(GameMovesProcedureMessage.openMenu("in_game"));
        sender.sendMessage(new RestartMissionMsg { missionId = missionId }, ClientSender.LOCAL_SERVER);
    }

    /// <summary>In this order: the new table comes to a player who has left the old one and waits for it.</summary>
    public void restart(int missionId)
    {
        inQueue.post(GameMovesProcedureMessage.exitGame());
        open(missionId);
    }

    public void pause() => setPaused(activeGame.gameId, true);

    public void resume(int gameId) => setPaused(gameId, false);

    private void setPaused(int gameId, bool paused)
    {
        if (gameId >= 0 && localServer.server().serverGames.findGame(gameId) is { } table)
        {
            table.paused = paused;
        }
    }
}
