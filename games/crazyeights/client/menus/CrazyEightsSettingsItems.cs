/*
 * Builds the game's entries for the settings menu, each with functions that read and write the
 * stored value directly. Both lists are made anew at every access. The rules pass through
 * RuleSwitches together with the settings storage, whereas the shield entries read and change the
 * state in shieldService.
 */
namespace client;

/// <summary>The rules of the player's own tables, which hear of every change at once, and the look of the cards.</summary>
public class CrazyEightsSettingsItems(
    CrazyEightsSettingsStorage settings, RuleSwitches switches, CrazyEightsGraphicsManager graphics, ShieldService shieldService,
    InQueue inQueue) : GameSettingsItems
{
    public IEnumerable<SettingsMenuItem> looks =>
    [
        new CardsItem("crazy_eights_card_set", CrazyEightsGraphicsManager.CARD_SETS, CrazyEightsGraphicsManager.backAndFace, graphics.currentCardSet, set =>
        {
            // The set must be stored before the request goes out, because the graphics build their
            // texture paths from the stored set.
            graphics.setCardSet(set);
            inQueue.post(GameMovesProcedureMessage.reskin());
        }),
    ];

    public IEnumerable<SettingsMenuItem> rules =>
    [
        rule("stack_cards", "settings.stack_cards", _ => "settings.crazy_eights.stack_cards_explanation",
            () => settings.stackCards, isOn => settings.stackCards = isOn),
        rule("draw_cards", "settings.draw_cards", _ => "settings.draw_cards_explanation",
            () => settings.drawCardsUntilAvailable, isOn => settings.drawCardsUntilAvailable = isOn),
        rule("boosters", "settings.crazy_eights.boosters",
            isOn => isOn ? "settings.crazy_eights.boosters_enabled" : "settings.crazy_eights.boosters_disabled",
            () => settings.boostersEnabled, enableBoosters),
        switches.spying(settings),
        new GroupItem("shield", "settings.shield",
        [
            new ToggleItem("shield_spy", "settings.shield_spy",
                () => shieldService.activatedShield.shieldFromSpy, shieldService.activateSpyShield, "part"),
            new ToggleItem("shield_wild", "settings.crazy_eights.shield_wild",
                () => shieldService.activatedShield.shieldFromNormalWild, shieldService.activateWildCardShield, "part"),
            new ToggleItem("shield_super_wild", "settings.crazy_eights.shield_super_wild",
                () => shieldService.activatedShield.shieldFromSuperWild, shieldService.activateSuperWildCardShield, "part"),
        ]),
    ];

    /// <summary>
    /// Adds the storage to each call, so that the entries above give just what differs.
    /// </summary>
    private ToggleItem rule(string name, string text, Func<bool, string> note, Func<bool> read, Action<bool> write) =>
        switches.rule(settings, name, text, note, read, write);

    private void enableBoosters(bool enabled)
    {
        settings.boostersEnabled = enabled;
        // switchActive is a toggle: without this check it would turn an inactive shield on.
        // Whether boosters go on or off, the shield ends up inactive.
        if (shieldService.isShieldActive())
        {
            shieldService.switchActive();
        }
    }
}
