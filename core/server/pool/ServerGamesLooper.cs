namespace core;

/// <summary>Drives all tables, and saves them now and then: a crash must not cost a game.</summary>
public class ServerGamesLooper(GeneralConfig config, GamePool pool, GamesPersister persister, Timer timer)
    : Looper(config.gameLoopers, "looper-")
{
    private const int PAUSE_MS = 50;
    private const int SAVE_EVERY_MS = 60000;

    private long lastSave = timer.millis();

    protected override void doWork()
    {
        pool.checkGamesStatus();
        long last = Interlocked.Read(ref lastSave);
        long now = timer.millis();
        if (now - last >= SAVE_EVERY_MS && Interlocked.CompareExchange(ref lastSave, now, last) == last)
        {
            persister.persist(true);
        }
        pause(PAUSE_MS);
    }
}
