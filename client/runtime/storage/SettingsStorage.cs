/*
 * Holds each setting in a cached item that reads the store once, at construction, and writes
 * through with a flush on every set. The edition supplies the defaults for background and music
 * and the game types that get a player count of their own.
 */
using core;

namespace client;

/// <summary>Sound, room and how many play.</summary>
public class SettingsStorage(KeyValueStore store, GameConfig edition)
{
    /// <summary>
    /// What numPlayers returns for a game type without a stored count.
    /// </summary>
    private const int NO_CHOICE = -1;

    private readonly CachedStorageItem<string> backgroundItem = new(store, "background", edition.defaultBackground);
    private readonly CachedStorageItem<bool> soundItem = new(store, "sound", true);
    private readonly CachedStorageItem<bool> musicItem = new(store, "music", edition.musicEnabledByDefault);
    /// <summary>
    /// A stored 1.5 is refused and 0.25 used instead. The range is checked on loading; the setter
    /// stores what it is given.
    /// </summary>
    private readonly CachedStorageItem<float> volumeItem = new(store, "volume", 0.25f, volume => volume is >= 0 and <= 1);
    private readonly Dictionary<string, CachedStorageItem<int>> numPlayersItems = edition.supportedGameTypes
        .ToDictionary(type => type, type => new CachedStorageItem<int>(store, "num_players" + type, NO_CHOICE));
    private readonly CachedStorageItem<string> downloadedConfigurationItem = new(store, "downloaded_configuration", "");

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

    /// <summary>Empty before the first download.</summary>
    public string lastDownloadedConfig
    {
        get => downloadedConfigurationItem.value;
        set => downloadedConfigurationItem.value = value;
    }

    /// <summary>
    /// Both methods throw a KeyNotFoundException for a game type that the edition doesn't list as
    /// supported.
    /// </summary>
    public int numPlayers(string gameType) => numPlayersItems[gameType].value;
    public void saveNumberOfPlayers(string gameType, int numPlayers) => numPlayersItems[gameType].value = numPlayers;
}
