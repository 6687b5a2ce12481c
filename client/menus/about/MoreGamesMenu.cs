/*
 * Offers a card for each other game and starts this program anew for the one chosen. initialize
 * builds the cards from the configured games and keeps them, so that localize can label their
 * buttons later. A press goes to start, which drops hasty repeats, logs the choice and reports a
 * failed launch as a message.
 */
using engine;

namespace client;

/// <summary>The other games of the house. Each is this program, started once more for that game.</summary>
public class MoreGamesMenu(InQueue inQueue, Analytics analytics, GameConfigs games) : Menu("more_games_menu", "more_games_menu")
{
    /// <summary>A window takes so long to open; who presses again meanwhile doesn't want two.</summary>
    private const double START_SECONDS = 5;

    /// <summary>One game after the other, whichever is played.</summary>
    private static readonly string[] COLORS = ["orange", "blue", "red", "violet"];

    private readonly List<SceneObject> cards = [];
    /// <summary>
    /// Negative infinity lets the very first press through, however early it comes.
    /// </summary>
    private double startedAt = double.NegativeInfinity;

    public override void initialize()
    {
        base.initialize();
        onClick("button_home", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        foreach ((string game, GameConfig edition) in games.others)
        {
            SceneObject card = MenuMarkup.load("menu/game_card", find("games"));
            // The index counts in the list of all games, not of the others, so a game keeps its
            // colour whichever one is running. With four colours, the game at index 4 is orange
            // again.
            string color = COLORS[games.all.IndexOf(game) % COLORS.Length];
            card.name = game;
            card.get<Image>()!.frame = "mode_" + color;
            EngineUtil.findObject(card, "window").get<Image>()!.frame = "window_" + color;
            EngineUtil.findObject(card, "sticker").get<Image>()!.sprite = Resources.texture($"game_specific/{game}/sticker");
            card.setText("text", edition.name);
            EngineUtil.findObject(card, "button_download").onClick(() => start(game));
            cards.Add(card);
        }
    }

    public override void localize()
    {
        setText("title", Loc.t("more_games_menu.title"));
        cards.ForEach(card => card.setText("button_download", Loc.t("common.download")));
    }

    public override void update() => fitDialog("games", mostUpright: 1560, mostLying: 940);

    private void start(string game)
    {
        // After a start at second 10, presses are ignored until second 15.
        if (Application.seconds < startedAt + START_SECONDS)
        {
            return;
        }
        // Set before the launch is tried, so a failed one also blocks further presses for five
        // seconds.
        startedAt = Application.seconds;
        analytics.logGenericEvent("more_games_download", ("game_clicked", game));
        if (!OwnProgram.startWith(game))
        {
            inQueue.post(new UiMessage(Loc.t("common.not_available")));
        }
    }
}
