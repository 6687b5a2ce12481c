/*
 * Records the time and the program version the first time it is constructed on a store, and later
 * only reads them back. Zero and the empty text mean "not recorded yet".
 */
using core;
using engine;

namespace client;

/// <summary>When the player began, and with which version.</summary>
public class Lifecycle
{
    private readonly CachedStorageItem<long> firstOpenItem;
    private readonly CachedStorageItem<string> firstInstalledVersionItem;

    public Lifecycle(KeyValueStore store, Timer timer)
    {
        firstOpenItem = new(store, "lifecycle_first_open", 0);
        firstInstalledVersionItem = new(store, "lifecycle_first_installed_version", "");
        if (firstOpenItem.value == 0)
        {
            firstOpenItem.value = timer.millis();
        }
        // Checked apart from the time, so a store that has only one of the two keeps it and gets
        // the other now.
        if (firstInstalledVersionItem.value.Length == 0)
        {
            firstInstalledVersionItem.value = Application.version;
        }
    }

    /// <summary>Milliseconds in universal time.</summary>
    public long firstOpen() => firstOpenItem.value;

    public string firstInstalledVersion() => firstInstalledVersionItem.value;
}
