namespace core;

/// <summary>Drives all tables and missions, and saves them now and then: a crash must not cost a game.</summary>
public class ServerGamesLooper(
    GeneralConfig config, ServerGames serverGames, FixedGamesController fixedGamesController, MissionsManager missionsManager,
    MissionPersistence missionPersistence, GamesPersister gamesPersister, Timer timer) : Looper(config.gameLoopers, "looper-")
{
    private const int PAUSE_MS = 50;
    private const int SAVE_EVERY_MS = 60000;

    private static readonly Logger logger = new("ServerGamesLooper");

    private long lastSave = timer.millis();

    protected override void doWork()
    {
        try
        {
            serverGames.serverLooper();
            fixedGamesController.check();
            missionsManager.check();
        }
        catch (Exception exception)
        {
            logger.e(exception);
        }
        saveNowAndThen();
        pause(PAUSE_MS);
    }

    private void saveNowAndThen()
    {
        long last = Interlocked.Read(ref lastSave);
        long now = timer.millis();
        if (Math.Abs(now - last) >= SAVE_EVERY_MS && Interlocked.CompareExchange(ref lastSave, now, last) == last)
        {
            missionPersistence.persist(false);
            gamesPersister.persist(true);
        }
    }
}
