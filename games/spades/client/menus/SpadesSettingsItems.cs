using core;

namespace client;

/// <summary>The rules of the player's own tables, which hear of every change at once.</summary>
public class SpadesSettingsItems(
    SpadesSettingsStorage settings, CoreSettingsStorage coreSettings, ServerGameInfos serverGameInfos, ClientSender clientSender,
    ActiveGame activeGame) : GameSettingsItems
{
    private const int LOCAL_SERVER = 0;

    public IEnumerable<SettingsItem> rules =>
    [
        rule("blind_nil", "settings.spades.blind_nil", _ => "settings.spades.allow_blind_nil",
            () => settings.blindNilEnabled, isOn => settings.blindNilEnabled = isOn),
        rule("bags", "settings.spades.bags", isOn => isOn ? "settings.spades.bags_enabled" : "settings.spades.bags_disabled",
            () => settings.bagsEnabled, isOn => settings.bagsEnabled = isOn),
        rule("boosters", "settings.spades.boosters", isOn => isOn ? "settings.spades.boosters_enabled" : "settings.spades.boosters_disabled",
            () => settings.boostersEnabled, isOn => settings.boostersEnabled = isOn),
        rule("spying", "settings.spying", isOn => isOn ? "settings.spying_enabled" : "settings.spying_disabled",
            () => coreSettings.spyingEnabled, isOn => coreSettings.spyingEnabled = isOn),
    ];

    private ToggleItem rule(string name, string text, Func<bool, string> note, Func<bool> read, Action<bool> write) =>
        new("spades_" + name, text, read, isOn =>
        {
            write(isOn);
            tellTables();
        }, "rule") { noteKey = note };

    private void tellTables()
    {
        List<(int table, int server)> tables =
            [.. serverGameInfos.gamesOnServer(LOCAL_SERVER).Where(table => settings.gameTypes.Contains(table.gameType)).Select(table => (table.id, LOCAL_SERVER))];
        // no list names a mission's table; one of another server takes them from whoever opened it
        if ((activeGame.serverId > LOCAL_SERVER || activeGame.isMission) && settings.gameTypes.Contains(activeGame.gameType))
        {
            tables.Add((activeGame.gameId, activeGame.serverId));
        }
        foreach ((int table, int server) in tables)
        {
            clientSender.sendMessage(new ModifyGameMove { gameId = table, settings = settings.storedCardSettings() }, server);
        }
    }
}
