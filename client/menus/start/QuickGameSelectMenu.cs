using engine;

namespace client;

/// <summary>How many play? One press starts the game. It is opened for one of the quick games by its number.</summary>
public class QuickGameSelectMenu(InQueue inQueue, SettingsStorage settingsStorage, ClientGame mainGame)
    : Menu("quick_game_select", "quick_game_select_menu")
{
    private TableChoices choices = null!;

    public override void initialize()
    {
        base.initialize();
        // the table may be on its way already
        onClick("button_home", () => inQueue.post(
            choices.isChosen ? GameMovesProcedureMessage.exitGame() : GameMovesProcedureMessage.backToPrimaryMenu()));
        choices = new TableChoices(find("tables"), mainGame.quickGames, (game, numPlayers) =>
            inQueue.post(new SinglePlayerConnectProcedureMessage(game.gameType, game.tableName, numPlayers)));
    }

    protected override void opened(int place)
    {
        QuickGame game = mainGame.quickGames[place];
        choices.askAgain();
        choices.show(game.gameType, game.numPlayersFor(settingsStorage.numPlayers(game.gameType)));
    }

    public override void localize()
    {
        setText("title", Loc.t("game_menu.number_of_players"));
        choices.localize();
    }
}
