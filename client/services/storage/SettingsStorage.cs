/*
 * Keeps background, sound, music, volume and the number of players for each supported game type.
 * Each sits in a CachedStorageItem, so reads cost no store access and a change is saved at once.
 */
using core;

namespace client;

/// <summary>Sound, room and how many play.</summary>
public class SettingsStorage(KeyValueStore store)
{
    /// <summary>
    /// What numPlayers returns for a game until a number has been saved; callers must tell it from
    /// a real count.
    /// </summary>
    public const int NO_CHOICE = -1;

    private readonly CachedStorageItem<string> backgroundItem = new(store, "background", GameConfigs.MAIN_GAME_CONFIG.defaultBackground);
    private readonly CachedStorageItem<bool> soundItem = new(store, "sound", true);
    private readonly CachedStorageItem<bool> musicItem = new(store, "music", true);
    private readonly CachedStorageItem<float> volumeItem = new(store, "volume", 0.25f);
    private readonly Dictionary<string, CachedStorageItem<int>> numPlayersItems = GameConfigs.MAIN_GAME_CONFIG.supportedGameTypes
        .ToDictionary(type => type, type => new CachedStorageItem<int>(store, "num_players" + type, NO_CHOICE));

    public string background
    {
        get => backgroundItem.value;
        set => backgroundItem.value = value;
    }

    public bool sound
    {
        get => soundItem.value;
        set => soundItem.value = value;
    }

    public bool music
    {
        get => musicItem.value;
        set => musicItem.value = value;
    }

    public float volume
    {
        get => volumeItem.value;
        set => volumeItem.value = value;
    }

    /// <summary>
    /// The items are made up front from supportedGameTypes, so another game type throws a
    /// KeyNotFoundException here and when saving.
    /// </summary>
    public int numPlayers(string gameType) => numPlayersItems[gameType].value;
    public void saveNumberOfPlayers(string gameType, int numPlayers) => numPlayersItems[gameType].value = numPlayers;
}
