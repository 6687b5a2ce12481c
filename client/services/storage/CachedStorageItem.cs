/*
 * Keeps one value under one key: the constructor loads it, reads come from memory, and an
 * assignment is written to the store and flushed. The type decides how it is stored: bool as 1 or
 * 0, long as culture-independent text. A type without a case throws in the constructor already.
 * Two instances with the same key don't see each other's later writes.
 */
using System.Globalization;
using core;

namespace client;

/// <summary>
/// One stored value: read once, served from memory, written through. What was damaged in the store reads as the default.
/// </summary>
public sealed class CachedStorageItem<T> where T : notnull
{
    private readonly KeyValueStore store;
    private readonly string key;
    private T cached;

    public CachedStorageItem(KeyValueStore store, string key, T defaultValue)
    {
        (this.store, this.key) = (store, key);
        // The cast holds because load returns a value of the same type as the default.
        cached = (T)load(defaultValue);
    }

    public T value
    {
        get => cached;
        set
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
            // Follows the write, so if the store throws, memory keeps the previous value.
            cached = value;
            store.flush();
        }
    }

    private object load(T defaultValue) => defaultValue switch
    {
        string text => store.getString(key, text),
        int number => store.getInt(key, number),
        float number => store.getFloat(key, number),
        bool flag => store.getInt(key, flag ? 1 : 0) == 1,
        long number => long.TryParse(store.getString(key), CultureInfo.InvariantCulture, out long read) ? read : number,
        _ => throw new NotSupportedException($"no store keeps a {typeof(T).Name}"),
    };
}
