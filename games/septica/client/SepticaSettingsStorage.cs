using core;
using septica;

namespace client;

/// <summary>The rules with which the player's own tables are played: those that all games share.</summary>
public class SepticaSettingsStorage(CoreSettingsStorage coreSettings) : GameTypeSettingsStorage
{
    public string[] gameTypes => [SepticaModelConfig.TYPE];

    public CardSettings storedCardSettings() => new() { moveTimeout = coreSettings.moveTimeout, spyingEnabled = coreSettings.spyingEnabled };
}
