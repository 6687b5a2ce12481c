/*
 * Keeps three settings in cached items over one store. Each is read when this object is built,
 * later reads come from memory, and a set writes through and flushes.
 */
using core;

namespace client;

/// <summary>Rules and looks that all games share.</summary>
public class CoreSettingsStorage(KeyValueStore store, GameConfig edition)
{
    /// <summary>
    /// A stored 0 or less is refused with a warning, and readers get 10 instead.
    /// </summary>
    private readonly CachedStorageItem<int> moveTimeoutItem = new(store, "move_timeout", 10, seconds => seconds > 0);
    private readonly CachedStorageItem<bool> spyingItem = new(store, "spying_enabled", true);
    private readonly CachedStorageItem<bool> animalsItem = new(store, "animals_enabled", edition.animalsEnabledByDefault);

    /// <summary>Seconds.</summary>
    public int moveTimeout => moveTimeoutItem.value;

    public bool spyingEnabled
    {
        get => spyingItem.value;
        set => spyingItem.value = value;
    }

    public bool animalsEnabled
    {
        get => animalsItem.value;
        set => animalsItem.value = value;
    }
}
