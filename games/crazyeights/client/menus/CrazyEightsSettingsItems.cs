using core;

namespace client;

/// <summary>The rules of the player's own tables, which hear of every change at once, and the look of the cards.</summary>
public class CrazyEightsSettingsItems(
    CrazyEightsSettingsStorage settings, CoreSettingsStorage coreSettings, CrazyEightsGraphics graphics, ShieldService shieldService,
    InQueue inQueue, ServerGameInfos serverGameInfos, ClientSender clientSender, ActiveGame activeGame) : SettingsItems
{
    private const int LOCAL_SERVER = 0;

    public IEnumerable<SettingsItem> items =>
    [
        new ChoiceItem("crazy_eights_card_set", "settings.cards_set", CrazyEightsGraphics.CARD_SETS, graphics.currentCardSet, set =>
        {
            graphics.setCardSet(set);
            inQueue.post(GameMovesProcedureMessage.reskin());
        }),
        rule("stack_cards", "settings.stack_cards", "settings.crazy_eights.stack_cards_explanation",
            () => settings.stackCards, isOn => settings.stackCards = isOn),
        rule("draw_cards", "settings.draw_cards", "settings.draw_cards_explanation",
            () => settings.drawCardsUntilAvailable, isOn => settings.drawCardsUntilAvailable = isOn),
        rule("boosters", "settings.crazy_eights.boosters", null, () => settings.boostersEnabled, enableBoosters),
        rule("spying", "settings.spying", null, () => coreSettings.spyingEnabled, isOn => coreSettings.spyingEnabled = isOn),
    ];

    private ToggleItem rule(string name, string text, string? note, Func<bool> read, Action<bool> write) =>
        new("crazy_eights_" + name, text, read, isOn =>
        {
            write(isOn);
            tellTables();
        })
        {
            noteKey = note,
            isShown = () => settings.gameTypes.Contains(activeGame.gameType),
        };

    private void enableBoosters(bool enabled)
    {
        settings.boostersEnabled = enabled;
        if (shieldService.isShieldActive())
        {
            shieldService.switchActive();
        }
    }

    private void tellTables()
    {
        foreach (GameInfo table in serverGameInfos.gamesOnServer(LOCAL_SERVER).Where(table => settings.gameTypes.Contains(table.gameType)))
        {
            clientSender.sendMessage(new ModifyGameMove { gameId = table.id, settings = settings.storedCardSettings() }, LOCAL_SERVER);
        }
    }
}
