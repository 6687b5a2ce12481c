using System.Collections.Concurrent;
using core;
using engine;

namespace client;

/// <summary>Fetches pictures of players from elsewhere, each once.</summary>
public class ImageRepository(BackgroundThreadExecutor backgroundThreadExecutor, InQueue inQueue, Timer timer)
{
    /// <summary>After a failure an address is left alone for this long.</summary>
    private const int ATTEMPT_INTERVAL_MS = 300_000;

    private static readonly Logger logger = new("ImageRepository");

    private readonly ConcurrentDictionary<string, long> lastAttempts = [];

    /// <summary>
    /// Is there already a picture of this name? If not, it is fetched in the background, and menus and tables hear when it
    /// is there. Main thread only.
    /// </summary>
    public bool has(string name, Func<byte[]> download)
    {
        if (ReceivedPictures.has(name))
        {
            return true;
        }
        if (!lastAttempts.TryGetValue(name, out long last) || timer.steadyMillis() >= last + ATTEMPT_INTERVAL_MS)
        {
            lastAttempts[name] = timer.steadyMillis();
            backgroundThreadExecutor.execute(() => load(name, download));
        }
        return false;
    }

    private void load(string name, Func<byte[]> download)
    {
        try
        {
            if (!ReceivedPictures.add(name, download()))
            {
                logger.w($"Problem loading texture '{name}' 'it is no picture'");
                return;
            }
            lastAttempts.TryRemove(name, out _);
        }
        catch (Exception exception)
        {
            logger.w($"Problem loading texture '{name}' '{exception.Message}'");
            return;
        }
        inQueue.post(new ServerImageLoadedLocalMessage());
        inQueue.post(GameMovesProcedureMessage.updateMenus());
    }
}
