namespace core;

/// <summary>The whole game server inside the program: started once, stopped when the program pauses or ends.</summary>
public class Server(
    ServerGames serverGames, MissionsManager missionsManager, MissionPersistence missionPersistence, GamesPersister gamesPersister,
    params IReadOnlyList<Looper> loopers)
{
    public ServerGames serverGames { get; } = serverGames;

    public void start()
    {
        missionPersistence.loadMissionsOnStart();
        gamesPersister.loadGamesOnStartUp();
        resume();
    }

    public void resume()
    {
        foreach (Looper looper in loopers)
        {
            looper.start();
        }
    }

    public void stop()
    {
        foreach (Looper looper in loopers)
        {
            looper.stop();
        }
        missionPersistence.persist(false);
        gamesPersister.persist(false);
    }

    /// <summary>On every fixed tick.</summary>
    public void checkOnMainThread() => missionsManager.checkOnMainThread();
}
