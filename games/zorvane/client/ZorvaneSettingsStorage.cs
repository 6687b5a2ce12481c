using core;
using zorvane;

namespace client;

/// <summary>The puzzle has no rules to choose.</summary>
public class ZorvaneSettingsStorage(CoreSettingsStorage coreSettings) : GameTypeSettingsStorage
{
    public string[] gameTypes => [ZorvaneModelConfig.TYPE];

    public CardSettings storedCardSettings() => new() { moveTimeout = coreSettings.moveTimeout };
}
