namespace core;

/// <summary>Values that change with the time since the player's first day.</summary>
public abstract class WindowedConfig<T> where T : ConfigWindow, new()
{
    /// <summary>Outside of all windows.</summary>
    public T? defaultConfig { get; set; } = new();

    public List<T>? configs { get; set; } = [new()];

    /// <summary>Whole entries are taken, never single values.</summary>
    public void update(WindowedConfig<T> newConfig)
    {
        configs = newConfig.configs is { Count: > 0 } news ? news : configs;
        defaultConfig = newConfig.defaultConfig ?? defaultConfig;
    }

    /// <param name="passed">Milliseconds since the first day.</param>
    public T at(long passed) =>
        configs?.Find(window => window.from < passed && passed < window.from + window.duration) ?? defaultConfig ?? new T();
}

/// <summary>In milliseconds.</summary>
public abstract class ConfigWindow
{
    public long from { get; set; }
    public long duration { get; set; }
}
