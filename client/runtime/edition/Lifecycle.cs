using core;
using engine;

namespace client;

/// <summary>When the player began and with which version, for later versions that treat old players differently.</summary>
public class Lifecycle(KeyValueStore store, Timer timer)
{
    private readonly CachedStorageItem<long> firstOpenItem = new(store, "lifecycle_first_open", 0);
    private readonly CachedStorageItem<string> firstInstalledVersionItem = new(store, "lifecycle_first_installed_version", "");

    /// <summary>Milliseconds in universal time.</summary>
    public long firstOpen => firstOpenItem.value;

    public string firstInstalledVersion => firstInstalledVersionItem.value;

    /// <summary>Only the first call ever changes something.</summary>
    public void started()
    {
        if (firstOpen == 0)
        {
            firstOpenItem.value = timer.millis();
        }
        if (firstInstalledVersion.Length == 0)
        {
            firstInstalledVersionItem.value = Application.version;
        }
    }
}
