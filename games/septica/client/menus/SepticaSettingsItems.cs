namespace client;

/// <summary>The rules of the player's own tables.</summary>
public class SepticaSettingsItems(SepticaSettingsStorage settings, RuleSwitches switches) : GameSettingsItems
{
    public IEnumerable<SettingsMenuItem> rules => [switches.spying(settings)];
}
