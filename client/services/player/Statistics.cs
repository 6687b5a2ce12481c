/*
 * Keeps two stored counters for each game type the edition supports, one for wins and one for
 * missions. A finished table reaches wonGame through finished, while missionCompleted is called
 * directly; both count under the same lock. The lists for the profile are built from the counters
 * at each call.
 */
using core;

namespace client;

/// <summary>Games won and missions completed, by game type. Any thread may count.</summary>
public class Statistics(KeyValueStore store, GameConfig edition) : TableWatcher
{
    private readonly Lock counting = new();
    private readonly OrderedDictionary<string, CachedStorageItem<int>> totalWins = counts(store, edition, "singleplayer_wins_");
    private readonly OrderedDictionary<string, CachedStorageItem<int>> missionsCompleted = counts(store, edition, "missions_completed_");

    /// <summary>
    /// Raising a stored value is a read and then a write, so without the lock two threads could
    /// both turn 4 into 5 and lose a win. The game type must be one of the edition's, or the lookup
    /// throws; finished checks that beforehand.
    /// </summary>
    public void wonGame(string gameType)
    {
        lock (counting)
        {
            totalWins[gameType].value++;
        }
    }

    public void missionCompleted(string gameType)
    {
        lock (counting)
        {
            missionsCompleted[gameType].value++;
        }
    }

    public void finished(FinishedGame game)
    {
        // a game without an edition is counted nowhere
        if (game.isWon && totalWins.ContainsKey(game.table.gameType))
        {
            wonGame(game.table.gameType);
        }
    }

    public List<StatisticsWins> gamesWins() => list(totalWins);
    public List<StatisticsWins> missionsPassed() => list(missionsCompleted);

    /// <summary>
    /// The keys are made up front and keep the edition's order, which the lists then follow. Each
    /// counter starts at 0 and takes only counts of 0 or more as valid.
    /// </summary>
    private static OrderedDictionary<string, CachedStorageItem<int>> counts(KeyValueStore store, GameConfig edition, string prefix) => new(
        edition.supportedGameTypes.Select(type =>
            KeyValuePair.Create(type, new CachedStorageItem<int>(store, prefix + type, 0, count => count >= 0))));

    private static List<StatisticsWins> list(OrderedDictionary<string, CachedStorageItem<int>> counts) =>
        [.. counts.Select(entry => new StatisticsWins(entry.Key, entry.Value.value))];
}
