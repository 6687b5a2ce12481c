/*
 * Offers a card for each quick game, with buttons for the number of players where there is a
 * choice. Opening the menu clears the starting flag and preselects a number for each card from the
 * stored settings. Number buttons change only that card's selection; pressing the card itself
 * posts the connect message with the number selected at that moment. After that, further starts
 * are ignored until the menu is opened again.
 */
using engine;

namespace client;

/// <summary>Alone or in teams, and how many play? The last choice is kept, so one press on a card starts the game.</summary>
public class QuickGameSelectMenu(InQueue inQueue, SettingsStorage settingsStorage, PlayableGame mainGame)
    : Menu("quick_game_select", "quick_game_select_menu")
{
    private const string CHOSEN = "secondary";

    private readonly List<Choice> choices = [];

    /// <summary>One press is enough; the table is on its way.</summary>
    private bool isStarting;

    public override void initialize()
    {
        base.initialize();
        // The flag is read at the press, not when binding: once a table has been requested, going
        // home has to leave that game rather than just change the menu.
        onClick("button_home", () => inQueue.post(
            isStarting ? GameMovesProcedureMessage.exitGame() : GameMovesProcedureMessage.backToPrimaryMenu()));
        foreach (QuickGame game in mainGame.quickGames)
        {
            SceneObject card = MenuMarkup.load(game.isForTeams ? "menu/tables/team_game" : "menu/tables/solo_game", find("games"));
            card.name = "q_" + game.tableName.ToLowerInvariant();
            var choice = new Choice(game, card);
            choices.Add(choice);
            card.onClick(() => start(choice));
        }
    }

    private void start(Choice choice)
    {
        if (!isStarting)
        {
            isStarting = true;
            inQueue.post(new SinglePlayerConnectProcedureMessage(choice.game.gameType, choice.game.tableName, choice.numPlayers));
        }
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        // Without this reset a player who comes back from a game could not start another one.
        isStarting = false;
        choices.ForEach(choice => choice.choose(choice.game.numPlayersFor(settingsStorage.numPlayers(choice.game.gameType))));
    }

    public override void localize()
    {
        setText("title", Loc.t("intro.select_game"));
        choices.ForEach(choice => choice.localize());
    }

    private sealed class Choice
    {
        private readonly SceneObject card;
        private readonly (int numPlayers, SceneObject button)[] buttons;
        private readonly string? otherStyle;

        public Choice(QuickGame game, SceneObject card)
        {
            (this.game, this.card) = (game, card);
            SceneObject numbers = EngineUtil.findObject(card, "numbers");
            // The markup may hold more numbers than this game allows, so all are hidden first and
            // only the allowed ones brought back below.
            foreach (SceneObject button in numbers.children)
            {
                button.setActive(false);
            }
            buttons = [.. game.numPlayers.Select(numPlayers => (numPlayers, EngineUtil.findObject(numbers, "players_" + numPlayers)))];
            // The unlit style is taken from the markup, and must be read before choose first
            // overwrites it.
            otherStyle = buttons[0].button.get<Button>()!.style;
            foreach ((int numPlayers, SceneObject button) in buttons)
            {
                // A single possible number needs no buttons; the plain num_players text takes
                // their place. For two or more it is the other way round.
                button.setActive(buttons.Length > 1);
                button.onClick(() => choose(numPlayers));
            }
            EngineUtil.findObject(card, "num_players").setActive(buttons.Length == 1);
        }

        public QuickGame game { get; }
        /// <summary>
        /// Stays 0 until choose is called, which opened does for each card before the player can
        /// press it.
        /// </summary>
        public int numPlayers { get; private set; }

        public void localize()
        {
            card.setText("text", Loc.t(game.name));
            // The first number is enough, because this text is visible only when the game has just
            // one.
            card.setText("num_players", Loc.t("common.players", game.numPlayers[0]));
            foreach ((int numPlayers, SceneObject button) in buttons)
            {
                button.setText("text", game.tableText(numPlayers));
            }
        }

        /// <summary>
        /// Keeps the number for the later start, and brings the table picture and the lit button in
        /// line with it. Used both for the preselection and for presses, so the two cannot differ.
        /// </summary>
        public void choose(int chosen)
        {
            numPlayers = chosen;
            EngineUtil.findObject(card, "table").get<Image>()!.sprite =
                Resources.texture($"menu/seats/{(game.isForTeams ? "team" : "solo")}_{chosen}");
            foreach ((int numPlayers, SceneObject button) in buttons)
            {
                button.get<Button>()!.style = numPlayers == chosen ? CHOSEN : otherStyle;
            }
            MenuView.showWhole();
        }
    }
}
