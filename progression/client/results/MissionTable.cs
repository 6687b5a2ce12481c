using core;

namespace client;

/// <summary>The local table of the mission in focus, which waits while the player looks at the result.</summary>
public class MissionTable(ServerComponent localServer, ActiveGame activeGame)
{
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
