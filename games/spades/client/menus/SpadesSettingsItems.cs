/*
 * Builds the list of rule switches for the settings menu, mostly by pairing texts with lambdas
 * that read and write one property of the settings storage.
 */
namespace client;

/// <summary>The rules of the player's own tables.</summary>
public class SpadesSettingsItems(SpadesSettingsStorage settings, RuleSwitches switches) : GameSettingsItems
{
    /// <summary>
    /// The list is built anew at each read. The text for blind nil ignores the state of the switch,
    /// while bags and boosters have one text for on and one for off.
    /// </summary>
    public IEnumerable<SettingsMenuItem> rules =>
    [
        switches.rule(settings, "blind_nil", "settings.spades.blind_nil", _ => "settings.spades.allow_blind_nil",
            () => settings.blindNilEnabled, isOn => settings.blindNilEnabled = isOn),
        switches.rule(settings, "bags", "settings.spades.bags",
            isOn => isOn ? "settings.spades.bags_enabled" : "settings.spades.bags_disabled",
            () => settings.bagsEnabled, isOn => settings.bagsEnabled = isOn),
        switches.rule(settings, "boosters", "settings.spades.boosters",
            isOn => isOn ? "settings.spades.boosters_enabled" : "settings.spades.boosters_disabled",
            () => settings.boostersEnabled, isOn => settings.boostersEnabled = isOn),
        switches.spying(settings),
    ];
}
