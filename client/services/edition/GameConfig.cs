using engine;

namespace client;

/// <summary>What one edition of the program is.</summary>
public abstract class GameConfig
{
    public abstract string gameSpecificFolder { get; }
    public abstract string[] supportedGameTypes { get; }

    /// <summary>Begins the version text that servers get.</summary>
    public abstract string gameVersionName { get; }

    public abstract ItemsConfig itemsConfig { get; }

    /// <summary>Where players' letters go.</summary>
    public abstract string contactAddress { get; }
    public virtual string defaultBackground => "tropical";

    public string version() => $"{gameVersionName}_googleplay_{Application.version}";
}
