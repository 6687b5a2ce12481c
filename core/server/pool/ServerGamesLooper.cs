/*
 * Repeats one pass on each looper thread: tables act, the lobby is topped up, missions are
 * checked, then everything due is saved and the thread pauses. An exception skips the rest of the
 * first three steps, but saving still follows.
 */
namespace core;

/// <summary>Drives all tables and missions, and saves what they changed: a crash must not cost more than a move, or the try of a mission.</summary>
public class ServerGamesLooper(
    GeneralConfig config, ServerGames serverGames, FixedGamesController fixedGamesController, MissionsManager missionsManager,
    MissionPersistence missionPersistence, GamesPersister gamesPersister, Timer timer) : Looper(config.gameLoopers, "looper-")
{
    private const int PAUSE_MS = 50;
    private const int SAVE_MISSIONS_EVERY_MS = 60000;

    private static readonly Logger logger = new("ServerGamesLooper");

    private long lastSaveOfMissions = timer.steadyMillis();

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
        save();
        pause(PAUSE_MS);
    }

    private void save()
    {
        // Affordable on every pass, because the persister returns early when no table has changed.
        gamesPersister.persist(true);
        long last = Interlocked.Read(ref lastSaveOfMissions);
        long now = timer.steadyMillis();
        // Several loopers may find the minute over at once. The exchange succeeds only for the one
        // that still sees the old time, so one of them saves.
        if (now - last >= SAVE_MISSIONS_EVERY_MS && Interlocked.CompareExchange(ref lastSaveOfMissions, now, last) == last)
        {
            missionPersistence.persist(true);
        }
        missionPersistence.persistWins();
    }
}
