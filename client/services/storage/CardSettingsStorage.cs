/*
 * Finds the stored rules for a game type: the first storage in the given order that lists the type
 * answers, and a type that none lists ends in an ArgumentException.
 */
using core;

namespace client;

/// <summary>The rules the player last chose for each game.</summary>
public class CardSettingsStorage(IEnumerable<GameTypeSettingsStorage> games)
{
    private readonly List<GameTypeSettingsStorage> gameStorages = [.. games];

    public CardSettings storedCardSettings(string gameType) =>
        gameStorages.Find(storage => storage.gameTypes.Contains(gameType))?.storedCardSettings()
        ?? throw new ArgumentException($"nobody keeps the settings of '{gameType}'");
}

public interface GameTypeSettingsStorage
{
    string[] gameTypes { get; }

    CardSettings storedCardSettings();
}
