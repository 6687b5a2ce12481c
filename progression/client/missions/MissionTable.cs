using core;

namespace client;

/// <summary>The local table of a mission: the player comes to it, and it waits while he looks at the result.</summary>
public class MissionTable(
    ServerComponent localServer, ActiveGame activeGame, InQueue inQueue, ClientSender sender, ClientLocalMissionPool localMissionPool)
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

    /// <summary>By the way of its road, where the player reads what he has to do; a level that begins without a word begins at once.</summary>
    public void retry(int missionId)
    {
        if (localMissionPool.findMissionStatus(missionId) is { supportsStartMissionMenu: false })
        {
            restart(missionId);
            return;
        }
        inQueue.post(GameMovesProcedureMessage.exitGame(missionId));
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
