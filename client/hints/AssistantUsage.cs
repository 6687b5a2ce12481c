using core;

namespace client;

/// <summary>When and how often each hint was shown to its end, in this run and before.</summary>
public class AssistantUsage(KeyValueStore store, Timer timer)
{
    private readonly Dictionary<string, (CachedStorageItem<long> at, CachedStorageItem<int> times)> usage = [];

    public int numTimesUsed(string name) => of(name).times.value;
    public bool isAssistantUsed(string name) => of(name).at.value > 0;

    /// <summary>Not when it was shown by a clock that has been set back since.</summary>
    public bool isUsedWithin(string name, long milliseconds) =>
        timer.millis() - of(name).at.value is >= 0 and var passed && passed <= milliseconds;

    public void assistantUsed(string name)
    {
        of(name).at.value = timer.millis();
        of(name).times.value++;
    }

    private (CachedStorageItem<long> at, CachedStorageItem<int> times) of(string name)
    {
        if (!usage.TryGetValue(name, out var found))
        {
            string key = "assistant_" + name;
            usage[name] = found = (new(store, key, 0, at => at >= 0), new(store, key + "_times", 0, times => times >= 0));
        }
        return found;
    }
}
