namespace core;

/// <summary>How a table lives: whether games start by themselves, whether it outlasts idleness, whether one person owns it.</summary>
public record ServerGameLifecycleParams(bool autoStart, bool infinite, bool singlePlayer)
{
    /// <summary>A table of the player's own device.</summary>
    public static readonly ServerGameLifecycleParams LOCAL = new(false, true, true);

    /// <summary>A table that is always open to everybody.</summary>
    public static readonly ServerGameLifecycleParams LOBBY = new(true, true, false);

    /// <summary>A table that somebody asked for.</summary>
    public static readonly ServerGameLifecycleParams ON_REQUEST = new(false, false, false);
}
