/*
 * Passes reads and writes on to a MemoryStore and notes, at each typed read, a senseless value of
 * the type that was asked for. A test can run the program once, then take the keys from senseless
 * and put those values into a store. Writes and hasKey note nothing.
 */
using System.Collections.Concurrent;
using core;

namespace tests;

/// <summary>A store that remembers which keys the program knows, with something of the right type that makes no sense there.</summary>
public sealed class AskedStore : KeyValueStore
{
    public const string SENSELESS_TEXT = "]7[:|~\n{";

    public MemoryStore content { get; } = new();
    public ConcurrentDictionary<string, object> senseless { get; } = [];

    public bool hasKey(string key) => content.hasKey(key);
    public string getString(string key, string defaultValue = "") => content.getString(note(key, SENSELESS_TEXT), defaultValue);
    public int getInt(string key, int defaultValue = 0) => content.getInt(note(key, int.MinValue), defaultValue);
    public float getFloat(string key, float defaultValue = 0) => content.getFloat(note(key, -1e30f), defaultValue);
    public void setString(string key, string value) => content.setString(key, value);
    public void setInt(string key, int value) => content.setInt(key, value);
    public void setFloat(string key, float value) => content.setFloat(key, value);
    public void deleteKey(string key) => content.deleteKey(key);
    public void flush() { }

    /// <summary>
    /// Returns the key so that it can stand inside the read itself. A key read as several types
    /// keeps the value of the last read.
    /// </summary>
    private string note(string key, object value)
    {
        senseless[key] = value;
        return key;
    }
}
