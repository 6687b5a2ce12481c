namespace client;

/// <summary>The rules of the player's own tables.</summary>
public class SepticaSettingsItems(SepticaSettingsStorage settings, RuleSwitches switches) : GameSettingsItems
{
    public IEnumerable<SettingsItem> rules => [switches.spying(settings)];
}
