using core;

namespace client;

/// <summary>Games won and missions completed, by game type. Any thread may count.</summary>
public class Statistics(KeyValueStore store)
{
    private readonly Lock counting = new();
    private readonly OrderedDictionary<string, CachedStorageItem<int>> totalWins = counts(store, "singleplayer_wins_");
    private readonly OrderedDictionary<string, CachedStorageItem<int>> missionsCompleted = counts(store, "missions_completed_");

    public void wonGame(string gameType)
    {
        lock (counting)
        {
            totalWins[gameType].value++;
        }
    }

    public List<StatisticsWins> gamesWins() => list(totalWins);
    public List<StatisticsWins> missionsPassed() => list(missionsCompleted);

    private static OrderedDictionary<string, CachedStorageItem<int>> counts(KeyValueStore store, string prefix) => new(
        GameConfigs.MAIN_GAME_CONFIG.supportedGameTypes.Select(type =>
            KeyValuePair.Create(type, new CachedStorageItem<int>(store, prefix + type, 0, count => count >= 0))));

    private static List<StatisticsWins> list(OrderedDictionary<string, CachedStorageItem<int>> counts) =>
        [.. counts.Select(entry => new StatisticsWins(entry.Key, entry.Value.value))];
}
