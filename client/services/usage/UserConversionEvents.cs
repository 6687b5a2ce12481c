using core;

namespace client;

/// <summary>Reports what a player has become, such as a regular of one kind of game: each at most once in 16 days.</summary>
public class UserConversionEvents(Timer timer, KeyValueStore store, Analytics analytics)
{
    private const int SILENT_DAYS = 15;

    private readonly Dictionary<string, CachedStorageItem<int>> lastSentCache = [];

    public void triggerEvent(string name)
    {
        if (!lastSentCache.TryGetValue(name, out CachedStorageItem<int>? lastSent))
        {
            lastSentCache[name] = lastSent = new(store, "event_last_sent_" + name, 0);
        }
        int today = (int)(timer.millis() / Timer.DAY_MS);
        if (lastSent.value + SILENT_DAYS < today)
        {
            analytics.logGenericEvent(name);
            lastSent.value = today;
        }
    }
}
