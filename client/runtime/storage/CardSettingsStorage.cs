using core;

namespace client;

/// <summary>The rules the player last chose for each game; one that has none of its own gets those that all games share.</summary>
public class CardSettingsStorage(IEnumerable<GameTypeSettingsStorage> games, CoreSettingsStorage coreSettings)
{
    private readonly List<GameTypeSettingsStorage> gameStorages = [.. games];

    public CardSettings storedCardSettings(string gameType) =>
        gameStorages.Find(storage => storage.gameTypes.Contains(gameType))?.storedCardSettings()
        ?? new CardSettings { moveTimeout = coreSettings.moveTimeout, spyingEnabled = coreSettings.spyingEnabled };
}

public interface GameTypeSettingsStorage
{
    string[] gameTypes { get; }

    CardSettings storedCardSettings();
}
