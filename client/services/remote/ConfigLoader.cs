using core;

namespace client;

/// <summary>
/// Keeps the configuration current while the program runs: downloads it, merges it into the own one and tells everybody who
/// keeps a copy. The text is stored, so that a start without a network knows it too.
/// </summary>
public class ConfigLoader(
    BackgroundThreadExecutor backgroundThreadExecutor, MainThreadExecutor mainThreadExecutor, Config config, SettingsStorage settingsStorage,
    RemoteFiles remoteFiles, BuildSettings settings, GameConfig edition, Timer timer, ServerComponent localServer,
    IEnumerable<ConfigListener> listeners, ContentLoader contentLoader, PublishedConfig publishedConfig)
    : FixedTickListener
{
    private const int DOWNLOAD_INTERVAL_MS = 1_800_000;
    private const int ATTEMPT_INTERVAL_MS = 300_000;

    private static readonly Logger logger = new("ConfigLoader");

    private long lastDownload;
    private long lastAttempt;

    public void fixedTick()
    {
        long now = timer.steadyMillis();
        if (now >= Interlocked.Read(ref lastDownload) + DOWNLOAD_INTERVAL_MS && now >= lastAttempt + ATTEMPT_INTERVAL_MS)
        {
            lastAttempt = now;
            backgroundThreadExecutor.execute(loadFromServer);
        }
    }

    private void loadFromServer()
    {
        try
        {
            logger.i($"Loading config: {edition.configUrl}");
            string text = remoteFiles.loadText(settings.storageAddress, edition.configUrl);
            Config downloaded = publishedConfig.read(text);
            Interlocked.Exchange(ref lastDownload, timer.steadyMillis());
            mainThreadExecutor.executeUpdate(() =>
            {
                updateConfig(downloaded);
                settingsStorage.lastDownloadedConfig = text;
            });
        }
        catch (Exception exception)
        {
            logger.w($"Cannot download config from server: {exception.Message} {exception.InnerException?.Message}");
            mainThreadExecutor.executeUpdate(loadConfigFromLocalStorage);
        }
    }

    /// <summary>What the last download said; if that can't be used, every service still hears the own configuration.</summary>
    private void loadConfigFromLocalStorage()
    {
        if (settingsStorage.lastDownloadedConfig.Length == 0)
        {
            return;
        }
        try
        {
            updateConfig(publishedConfig.read(settingsStorage.lastDownloadedConfig));
        }
        catch (Exception exception)
        {
            logger.w($"the stored configuration can't be used: {exception.Message}");
            updateConfig(config);
        }
    }

    /// <summary>Main thread only.</summary>
    public void updateConfig(Config downloadedConfig)
    {
        config.clientConfig.update(downloadedConfig.clientConfig);
        foreach (ConfigListener listener in listeners)
        {
            listener.configChanged(config.clientConfig);
        }
        localServer.serverConfig().generalConfig.update(config.generalConfig);
        localServer.serverConfig().serverGameConfig.update(config.serverGameConfig);
        contentLoader.update(downloadedConfig);
    }
}
