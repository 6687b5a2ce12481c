/*
 * Keeps three rule choices under their own storage keys and combines them with the shared core
 * settings when a table needs its rules. Both game types read the same values, so a change made
 * for one holds for the other.
 */
using core;
using crazy2vs2;
using crazyeights;

namespace client;

/// <summary>The rules with which the player's own tables of both games are played.</summary>
public class CrazyEightsSettingsStorage(KeyValueStore store, CoreSettingsStorage coreSettings) : GameTypeSettingsStorage
{
    /// <summary>
    /// The key strings tie each property to its stored value; renaming one would lose touch with
    /// what players have already chosen.
    /// </summary>
    private readonly CachedStorageItem<bool> stackCardsItem = new(store, "crazy_eights_stack_cards", false);
    private readonly CachedStorageItem<bool> drawCardsItem = new(store, "crazy_eights_draw_cards", false);
    private readonly CachedStorageItem<bool> boostersItem = new(store, "crazy_eights_boosters_enabled", true);

    public string[] gameTypes => [CrazyEightsModelConfig.TYPE, Crazy2vs2ModelConfig.TYPE];

    public bool stackCards
    {
        get => stackCardsItem.value;
        set => stackCardsItem.value = value;
    }

    public bool drawCardsUntilAvailable
    {
        get => drawCardsItem.value;
        set => drawCardsItem.value = value;
    }

    public bool boostersEnabled
    {
        get => boostersItem.value;
        set => boostersItem.value = value;
    }

    /// <summary>
    /// Builds a new object from the current values on each call, so a later change in the menu
    /// doesn't reach settings already handed out. Timeout and spying come from the core settings.
    /// </summary>
    public CardSettings storedCardSettings() => new CrazyEightsSettings
    {
        moveTimeout = coreSettings.moveTimeout, spyingEnabled = coreSettings.spyingEnabled,
        stackCards = stackCards, drawCardsUntilAvailable = drawCardsUntilAvailable, boostersEnabled = boostersEnabled,
    };
}
