/*
 * Keeps values in a concurrent dictionary as plain objects, with typed getters that fall back to
 * their default.
 */
using System.Collections.Concurrent;
using core;

namespace tests;

/// <summary>A key-value store that forgets everything with the test.</summary>
public class MemoryStore : KeyValueStore
{
    public ConcurrentDictionary<string, object> values { get; } = [];

    public bool hasKey(string key) => values.ContainsKey(key);
    public string getString(string key, string defaultValue = "") => get(key, defaultValue);
    public int getInt(string key, int defaultValue = 0) => get(key, defaultValue);
    public float getFloat(string key, float defaultValue = 0) => get(key, defaultValue);
    public void setString(string key, string value) => values[key] = value;
    public void setInt(string key, int value) => values[key] = value;
    public void setFloat(string key, float value) => values[key] = value;
    public void deleteKey(string key) => values.TryRemove(key, out _);
    public void flush() { }

    /// <summary>
    /// The default also comes back when the key holds another type: after setString("a", "5"),
    /// getInt("a") gives 0 although hasKey("a") is true. Nothing is converted.
    /// </summary>
    private T get<T>(string key, T defaultValue) => values.TryGetValue(key, out object? value) && value is T typed ? typed : defaultValue;
}
