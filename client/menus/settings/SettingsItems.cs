namespace client;

/// <summary>The rows that one part of the program adds to the settings.</summary>
public interface SettingsItems
{
    IEnumerable<SettingsItem> items { get; }
}
