namespace client;

/// <summary>The rows that a game adds to the settings.</summary>
public interface GameSettingsItems
{
    /// <summary>What its table looks like.</summary>
    IEnumerable<SettingsMenuItem> looks => [];

    /// <summary>How it is played.</summary>
    IEnumerable<SettingsMenuItem> rules => [];
}
