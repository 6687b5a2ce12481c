using core;

namespace client;

/// <summary>Switches for the rules of the player's own tables, which hear of every change at once.</summary>
public class RuleSwitches(CoreSettingsStorage coreSettings, ServerGameInfos serverGameInfos, ClientSender clientSender, ActiveGame activeGame)
{
    /// <param name="note">Key of what the rule means while it is on or off.</param>
    public ToggleItem rule(
        GameTypeSettingsStorage settings, string name, string text, Func<bool, string> note, Func<bool> read, Action<bool> write) =>
        new($"{settings.gameTypes[0]}_{name}", text, read, isOn =>
        {
            write(isOn);
            sendCardSettingToAllGames(settings);
        }, "rule") { noteKey = note };

    public ToggleItem spying(GameTypeSettingsStorage settings) =>
        rule(settings, "spying", "settings.spying", isOn => isOn ? "settings.spying_enabled" : "settings.spying_disabled",
            () => coreSettings.spyingEnabled, isOn => coreSettings.spyingEnabled = isOn);

    private void sendCardSettingToAllGames(GameTypeSettingsStorage settings)
    {
        foreach (GameInfo table in serverGameInfos.gamesOnServer(ClientSender.LOCAL_SERVER).Where(table => settings.gameTypes.Contains(table.gameType)))
        {
            tellTable(settings, table.id, ClientSender.LOCAL_SERVER);
        }
        // no list names a mission's table; one of another server takes them from whoever opened it
        if ((activeGame.serverId > ClientSender.LOCAL_SERVER || activeGame.isMission) && settings.gameTypes.Contains(activeGame.gameType))
        {
            tellTable(settings, activeGame.gameId, activeGame.serverId);
        }
    }

    private void tellTable(GameTypeSettingsStorage settings, int table, int server) =>
        clientSender.sendMessage(new ModifyGameMove { gameId = table, settings = settings.storedCardSettings() }, server);
}
