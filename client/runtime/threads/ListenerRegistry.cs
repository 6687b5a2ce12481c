using engine;

namespace client;

/// <summary>
/// Listeners by key, called in the order of their first registration. Changes take effect with the next call, removals
/// first, so that listeners may come and go while they are called. Main thread only.
/// </summary>
public class ListenerRegistry<T>(Action<T> call, Action<Exception> report)
{
    private readonly OrderedDictionary<string, T> listeners = [];
    private readonly List<(string key, T listener)> forAdd = [];
    private readonly List<string> forRemoval = [];

    public void register(string key, T listener)
    {
        EngineUtil.checkIfMainThread();
        forAdd.Add((key, listener));
    }

    public void unregister(string key)
    {
        EngineUtil.checkIfMainThread();
        forRemoval.Add(key);
    }

    public void dispatch()
    {
        foreach (string key in forRemoval)
        {
            listeners.Remove(key);
        }
        forRemoval.Clear();
        foreach ((string key, T listener) in forAdd)
        {
            if (listeners.ContainsKey(key))
            {
                Log.warning($"listener with key {key} already exists and will be replaces");
            }
            listeners[key] = listener;
        }
        forAdd.Clear();
        for (int i = 0; i < listeners.Count; i++)
        {
            try
            {
                call(listeners.GetAt(i).Value);
            }
            catch (Exception exception)
            {
                Log.exception(exception);
                report(exception);
            }
        }
    }
}
