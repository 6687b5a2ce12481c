using core;

namespace client;

/// <summary>What the client knows of the race, so that its menus have something to show without the server.</summary>
public class RaceStorage(KeyValueStore store, Serializer serializer)
{
    private const char IDS = ',';

    private readonly CachedStorageItem<string> raceItem = new(store, "race_config", "");
    private readonly CachedStorageItem<string> scoresItem = new(store, "race_scores", "");
    private readonly CachedStorageItem<string> rankingsItem = new(store, "race_rankings", "");
    private readonly CachedStorageItem<string> rewardsItem = new(store, "race_rewards", "");
    private readonly CachedStorageItem<string> claimedItem = new(store, "race_claimed", "");

    // null while there is none that can be read; a new object each time

    public RaceConfiguration? race { get => read<RaceConfiguration>(raceItem); set => raceItem.value = serializer.encode(value!); }
    public RaceLocalScores? raceScores { get => read<RaceLocalScores>(scoresItem); set => scoresItem.value = serializer.encode(value!); }
    public RaceScoresInfo? raceRankings { get => read<RaceScoresInfo>(rankingsItem); set => rankingsItem.value = serializer.encode(value!); }
    public RaceCurrentRewards? raceRewards { get => read<RaceCurrentRewards>(rewardsItem); set => rewardsItem.value = serializer.encode(value!); }

    /// <summary>Races whose reward the player has had, the last one at the end.</summary>
    public string[] claimedRewards
    {
        get => claimedItem.value.Split(IDS, StringSplitOptions.RemoveEmptyEntries);
        set => claimedItem.value = string.Join(IDS, value);
    }

    /// <summary>An id that can't be remembered could be claimed again and again.</summary>
    public static bool canRemember(string raceId) => raceId.Length > 0 && !raceId.Contains(IDS);

    private T? read<T>(CachedStorageItem<string> item) where T : Serializable
    {
        try
        {
            return item.value.Length == 0 ? null : serializer.decodeStored<T>(item.value);
        }
        catch (FormatException)
        {
            // the next answer of the server takes its place
            return null;
        }
    }
}
