using core;
using engine;

namespace client;

/// <summary>
/// How fresh the player is, from 0 to 100. Playing costs some every minute; time gives it back, also while the program is
/// closed. Main thread only.
/// </summary>
public class EnergyManager : FixedTickListener, TableWatcher
{
    public const float FULL = 100;

    private const int CHECK_MS = 1000;
    private const float MINUTE_MS = 60000;

    private readonly Timer timer;
    private readonly Config config;
    private readonly ActiveGame activeGame;
    private readonly InQueue inQueue;
    private readonly CachedStorageItem<float> energyItem;
    private readonly CachedStorageItem<long> lastSnapshot;
    private readonly CachedStorageItem<long> firstUse;
    private long creditedUntil;
    private long lastCheck;
    private bool userPlaying = true;

    public EnergyManager(Timer timer, KeyValueStore store, Config config, ActiveGame activeGame, InQueue inQueue)
    {
        (this.timer, this.config, this.activeGame, this.inQueue) = (timer, config, activeGame, inQueue);
        energyItem = new(store, "energy_key", FULL, points => points is >= 0 and <= FULL);
        lastSnapshot = new(store, "energy_snapshot_key", timer.millis());
        firstUse = new(store, "energy_first_use", 0);
        if (firstUse.value == 0)
        {
            firstUse.value = timer.millis();
        }
        creditedUntil = lastSnapshot.value;
    }

    /// <summary>After every change.</summary>
    public Signal changed { get; } = new();

    public float energy() => energyItem.value;

    /// <summary>False while the program is minimised and its tables stand still.</summary>
    public void setUserPlaying(bool playing) => userPlaying = playing;

    public void grant(float points) => save(Math.Clamp(energy() + points, 0, FULL));

    public void joinedGame(ClientModel table)
    {
        if (table.purpose.energy(currentRates()).toJoin is > 0 and var points)
        {
            grant(-points);
        }
    }

    public void fixedTick()
    {
        long now = timer.millis();
        // a clock that was set back doesn't stop the count
        if (now - lastCheck is >= 0 and < CHECK_MS)
        {
            return;
        }
        lastCheck = now;
        EnergyConfig rates = currentRates();
        float spent = shouldConsume() ? activeGame.clientModel!.purpose.energy(rates).perMinute * CHECK_MS / MINUTE_MS : 0;
        float regained = rates.buildPerMinute * Math.Max(0, now - creditedUntil) / MINUTE_MS;
        creditedUntil = now;
        float left = Math.Clamp(energy() - spent + regained, 0, FULL);
        if (left == FULL && energy() == FULL)
        {
            return;
        }
        save(left);
        if (left == 0)
        {
            inQueue.post(GameMovesProcedureMessage.watchRewardAd(RewardOffers.ENERGY));
        }
    }

    private void save(float points)
    {
        // every second is too often for the disk
        energyItem.setWithoutHurry(points);
        lastSnapshot.setWithoutHurry(creditedUntil);
        changed.invoke();
    }

    private bool shouldConsume() => userPlaying && activeGame.isActiveAndPlaying && activeGame.seatOnPlace >= 0;

    /// <summary>They may depend on how long ago the player began.</summary>
    private EnergyConfig currentRates() =>
        config.clientConfig.energyStrategy?.at(timer.millis() - firstUse.value) ?? new EnergyConfig();
}
