using core;

namespace client;

/// <summary>What a store holds, told apart from its defaults.</summary>
public static class StoredValues
{
    private static readonly Logger logger = new("StoredValues");
    private static readonly string MISSING = new(' ', 1);

    /// <summary>Null when there is none, or something that is no text.</summary>
    public static string? getText(this KeyValueStore store, string key) =>
        store.getString(key, MISSING) is var text && ReferenceEquals(text, MISSING) ? null : text;

    /// <summary>Null when there is none, or something that is no whole number.</summary>
    public static int? getNumber(this KeyValueStore store, string key) =>
        store.getInt(key, 0) is var number && number == store.getInt(key, 1) ? number : null;

    /// <summary>
    /// What a stored text says. Null when nothing is stored, and with one warning when it can't be read: then
    /// <paramref name="parse"/> has thrown or given null.
    /// </summary>
    public static T? read<T>(this KeyValueStore store, string key, Func<string, T?> parse) where T : class
    {
        string? text = store.getText(key);
        if (text == "" || !store.hasKey(key))
        {
            return null;
        }
        string problem = "nothing can be read from it";
        try
        {
            if (text != null && parse(text) is { } result)
            {
                return result;
            }
        }
        catch (Exception exception)
        {
            problem = exception.Message;
        }
        logger.w($"the stored value of '{key}' is damaged and counts as missing: {problem}");
        return null;
    }
}
