/*
 * Keeps the player's choices for his own Spades tables in the key-value store and builds the card
 * settings from them. Each property reads and writes one cached item, and storedCardSettings joins
 * them with the move timeout and spying option from the core settings.
 */
using core;
using spades;

namespace client;

/// <summary>The rules with which the player's own tables are played.</summary>
public class SpadesSettingsStorage(KeyValueStore store, CoreSettingsStorage coreSettings) : GameTypeSettingsStorage
{
    private const int POINTS_TO_WIN = 500;

    /// <summary>
    /// The key names where the choice is stored; under another key a choice already saved would no
    /// longer be found.
    /// </summary>
    private readonly CachedStorageItem<int> pointsToWinItem = new(store, "spades_points_to_win", POINTS_TO_WIN);
    private readonly CachedStorageItem<bool> blindNilItem = new(store, "spades_blind_nil_enabled", true);
    private readonly CachedStorageItem<bool> bagsItem = new(store, "spades_bags_enabled", true);
    private readonly CachedStorageItem<bool> boostersItem = new(store, "spades_boosters_enabled", true);

    public string[] gameTypes => [SpadesModelConfig.TYPE];

    public int spadesPointsToWin
    {
        get => pointsToWinItem.value;
        set => pointsToWinItem.value = value;
    }

    public bool blindNilEnabled
    {
        get => blindNilItem.value;
        set => blindNilItem.value = value;
    }

    /// <summary>Tricks over the bid are collected and cost points.</summary>
    public bool bagsEnabled
    {
        get => bagsItem.value;
        set => bagsItem.value = value;
    }

    public bool boostersEnabled
    {
        get => boostersItem.value;
        set => boostersItem.value = value;
    }

    /// <summary>
    /// Builds a new object from the values of the moment, so settings handed out earlier do not
    /// follow a later change. The option bagsEnabled becomes penalizeBags here.
    /// </summary>
    public CardSettings storedCardSettings() => new SpadesSettings
    {
        moveTimeout = coreSettings.moveTimeout, spyingEnabled = coreSettings.spyingEnabled,
        pointsToWin = spadesPointsToWin, blindNilEnabled = blindNilEnabled, penalizeBags = bagsEnabled, boostersEnabled = boostersEnabled,
    };
}
