using System.Globalization;
using core;

namespace client;

/// <summary>How often the player has done what hints would show him. Any thread may count.</summary>
public class UserActions
{
    private const char ENTRIES = ';';
    private const char COUNT = ':';

    private readonly CachedStorageItem<string> stored;
    private readonly OrderedDictionary<string, int> actionsTaken = [];

    public UserActions(KeyValueStore store)
    {
        stored = new(store, "user_actions", "");
        foreach (string entry in stored.value.Split(ENTRIES))
        {
            // a damaged entry costs one hint too many, not all that is known
            if (entry.Split(COUNT) is [{ Length: > 0 } name, var count]
                && int.TryParse(count, NumberStyles.None, CultureInfo.InvariantCulture, out int times))
            {
                actionsTaken[name] = times;
            }
        }
    }

    public void userTakenAction(string name)
    {
        lock (actionsTaken)
        {
            actionsTaken[name] = actionsTaken.GetValueOrDefault(name) + 1;
            stored.value = string.Join(ENTRIES, actionsTaken.Select(action => string.Create(CultureInfo.InvariantCulture, $"{action.Key}{COUNT}{action.Value}")));
        }
    }

    public bool hasUserTakenAction(string name)
    {
        lock (actionsTaken)
        {
            return actionsTaken.ContainsKey(name);
        }
    }
}
