using System.Globalization;
using core;

namespace client;

/// <summary>
/// One stored value: read once, served from memory, written through. A damaged one reads as the default, with one warning.
/// </summary>
public sealed class CachedStorageItem<T> where T : notnull
{
    private static readonly Logger logger = new("CachedStorageItem");

    private readonly KeyValueStore store;
    private readonly string key;
    private T cached;

    /// <param name="isSound">Refuses values that no part of the program would have stored.</param>
    public CachedStorageItem(KeyValueStore store, string key, T defaultValue, Func<T, bool>? isSound = null)
    {
        (this.store, this.key, cached) = (store, key, defaultValue);
        if (load() is T stored && isSound?.Invoke(stored) != false)
        {
            cached = stored;
        }
        else if (store.hasKey(key))
        {
            logger.w($"the stored value of '{key}' is damaged; '{defaultValue}' takes its place");
        }
    }

    public T value
    {
        get => cached;
        set
        {
            setWithoutHurry(value);
            store.flush();
        }
    }

    /// <summary>A kill may cost the last seconds of it.</summary>
    public void setWithoutHurry(T value)
    {
        switch (value)
        {
            case string text:
                store.setString(key, text);
                break;
            case int number:
                store.setInt(key, number);
                break;
            case float number:
                store.setFloat(key, number);
                break;
            case bool flag:
                store.setInt(key, flag ? 1 : 0);
                break;
            case long number:
                store.setString(key, number.ToString(CultureInfo.InvariantCulture));
                break;
            default:
                throw new NotSupportedException($"no store keeps a {typeof(T).Name}");
        }
        cached = value;
    }

    /// <summary>Null without a value, or for one of another type.</summary>
    private object? load() => cached switch
    {
        string => store.getText(key),
        int => store.getNumber(key),
        float => store.getFloat(key, float.NaN) is var number && float.IsFinite(number) ? number : null,
        bool => store.getNumber(key) is { } flag ? flag == 1 : null,
        long => long.TryParse(store.getText(key), CultureInfo.InvariantCulture, out long number) ? number : null,
        _ => throw new NotSupportedException($"no store keeps a {typeof(T).Name}"),
    };
}
