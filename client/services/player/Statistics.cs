using core;

namespace client;

/// <summary>Games won, by game type.</summary>
public class Statistics(KeyValueStore store)
{
    private readonly Dictionary<string, CachedStorageItem<int>> totalWins = GameConfigs.MAIN_GAME_CONFIG.supportedGameTypes
        .ToDictionary(type => type, type => new CachedStorageItem<int>(store, "singleplayer_wins_" + type, 0));

    public int wins(string gameType) => totalWins[gameType].value;

    public void wonGame(string gameType)
    {
        lock (totalWins)
        {
            totalWins[gameType].value++;
        }
    }

    public List<StatisticsWins> gamesWins() => [.. totalWins.Select(entry => new StatisticsWins(entry.Key, entry.Value.value))];
}
