using client;
using core;

namespace app;

/// <summary>A player who has been here for a while, so that menus have something to show.</summary>
public sealed class SampleProfile : IDisposable
{
    private const int WINS = 48;

    /// <summary>His own; it goes with him.</summary>
    public string folder { get; } = Directory.CreateTempSubdirectory("shown-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    public static void fill(KeyValueStore store, GameConfig edition)
    {
        var timer = new core.Timer();
        store.setString("user_name", "Robin");
        store.setString("avatar", "avatar_5");
        store.setString("frame", "3");
        store.setString("animal", "Lion");
        store.setString("animal_unlocked_Lion", $"{timer.millis()}");
        store.setInt("terms_of_service_accepted", 1);
        store.setInt("coins_count_key", 1480);
        store.setFloat("energy_key", 64);
        store.setString("energy_snapshot_key", $"{timer.millis()}");
        // used up: it shows its price
        store.setInt("kick_available", 0);
        store.setString("kick_last_used", $"{timer.millis()}");
        // the third day in a row: today's coins wait
        store.setInt("daily_coins_strike", 2);
        store.setString("daily_coins_last_day_given", $"{timer.today() - 1}");
        foreach (string gameType in edition.supportedGameTypes)
        {
            store.setInt("singleplayer_wins_" + gameType, WINS);
            store.setInt("missions_completed_" + gameType, WINS / 4);
        }
    }
}
