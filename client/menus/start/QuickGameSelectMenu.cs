using engine;

namespace client;

/// <summary>How many play? One press starts the game. It is opened for one of the quick games by its number.</summary>
public class QuickGameSelectMenu(InQueue inQueue, SettingsStorage settingsStorage)
    : Menu("quick_game_select", "quick_game_select_menu")
{
    private const string LAST_CHOICE = "mode_green";
    private const string OTHER_CHOICE = "slot";

    public override void initialize()
    {
        base.initialize();
        onClick("button_home", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        forEachChoice((game, numPlayers, button) =>
        {
            EngineUtil.playSoundOnButtonClick(button);
            button.get<Button>()!.clicked.add(() =>
                inQueue.post(new SinglePlayerConnectProcedureMessage(game.gameType, game.tableName, numPlayers)));
        });
    }

    public override void setActive(bool active, int place = 0)
    {
        base.setActive(active, place);
        if (!active)
        {
            return;
        }
        foreach (QuickGame game in QuickGame.ALL)
        {
            find(game.gameType).setActive(game == QuickGame.ALL[place]);
        }
        forEachChoice((game, numPlayers, button) => button.get<Button>()!.style = numPlayers == lastChoice(game) ? LAST_CHOICE : OTHER_CHOICE);
    }

    public override void localize()
    {
        setText("title", Loc.t("game_menu.number_of_players"));
        SceneObject teams = find(QuickGame.ALL[1].gameType);
        foreach (int numPlayers in QuickGame.ALL[1].numPlayers)
        {
            setText(teams, "players_" + numPlayers, Loc.t($"game_menu.{numPlayers / 2}vs{numPlayers / 2}"));
        }
    }

    private int lastChoice(QuickGame game) =>
        settingsStorage.numPlayers(game.gameType) is var stored && stored == SettingsStorage.NO_CHOICE ? game.usualPlayers : stored;

    private void forEachChoice(Action<QuickGame, int, SceneObject> action)
    {
        foreach (QuickGame game in QuickGame.ALL)
        {
            foreach (int numPlayers in game.numPlayers)
            {
                action(game, numPlayers, EngineUtil.findObject(find(game.gameType), "players_" + numPlayers));
            }
        }
    }
}
