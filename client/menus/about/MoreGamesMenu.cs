using engine;

namespace client;

/// <summary>The other games of the house. Each is this program, started once more for that game.</summary>
public class MoreGamesMenu(InQueue inQueue, Analytics analytics, GameConfigs games) : Menu("more_games_menu", "more_games_menu")
{
    /// <summary>A window takes so long to open; who presses again meanwhile doesn't want two.</summary>
    private const double START_SECONDS = 5;

    private double startedAt = double.NegativeInfinity;

    /// <summary>A game whose card nobody has drawn yet is left out.</summary>
    private IEnumerable<(string game, string name, SceneObject card)> cards =>
        from other in games.others let card = root.find(other.Key) where card != null select (other.Key, other.Value.name, card);

    public override void initialize()
    {
        base.initialize();
        onClick("button_home", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
        foreach ((string game, string name, SceneObject card) in cards)
        {
            card.setActive(true);
            card.setText("text", name);
            EngineUtil.findObject(card, "button_download").onClick(() => start(game));
        }
    }

    public override void localize()
    {
        setText("title", Loc.t("more_games_menu.title"));
        foreach ((_, _, SceneObject card) in cards)
        {
            card.setText("button_download", Loc.t("common.download"));
        }
    }

    public override void update() => fitDialog("games", mostUpright: 1560, mostLying: 940);

    private void start(string game)
    {
        if (Application.seconds < startedAt + START_SECONDS)
        {
            return;
        }
        startedAt = Application.seconds;
        analytics.logGenericEvent("more_games_download", ("game_clicked", game));
        if (!OwnProgram.startWith(game))
        {
            inQueue.post(new UiMessage(Loc.t("common.not_available")));
        }
    }
}
