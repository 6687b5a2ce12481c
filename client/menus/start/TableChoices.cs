/*
 * Drives the buttons for numbers of players, found in the scene by name: an object named after the
 * game type holds children such as "players_4". The constructor, localize and show all walk the
 * same pairs through forEach, which leaves out games with fewer than two numbers to choose from.
 */
using engine;

namespace client;

/// <summary>How many play: a table for every number that a game allows.</summary>
public class TableChoices
{
    private const string CHOSEN = "mode_green";
    private const string OTHER = "slot";

    private readonly SceneObject root;
    private readonly QuickGame[] games;

    public TableChoices(SceneObject root, QuickGame[] games, Action<QuickGame, int> choose)
    {
        (this.root, this.games) = (root, games);
        forEach((game, numPlayers, button) => button.onClick(() => choose(game, numPlayers)));
    }

    /// <summary>
    /// A team game for 4 players takes the text "game_menu.2vs2", any other game shows the plain
    /// number.
    /// </summary>
    public void localize() => forEach((game, numPlayers, button) =>
        button.setText("text", game.isForTeams ? Loc.t($"game_menu.{numPlayers / 2}vs{numPlayers / 2}") : numPlayers.ToString()));

    /// <summary>
    /// A null gameType hides the tables of all these games; the style is set in hidden groups too.
    /// </summary>
    public void show(string? gameType, int chosen)
    {
        foreach (QuickGame game in games.Where(game => game.numPlayers.Length > 1))
        {
            EngineUtil.findObject(root, game.gameType).setActive(game.gameType == gameType);
        }
        forEach((_, numPlayers, button) => button.get<Button>()!.style = numPlayers == chosen ? CHOSEN : OTHER);
    }

    private void forEach(Action<QuickGame, int, SceneObject> action)
    {
        foreach (QuickGame game in games.Where(game => game.numPlayers.Length > 1))
        {
            SceneObject tables = EngineUtil.findObject(root, game.gameType);
            foreach (int numPlayers in game.numPlayers)
            {
                action(game, numPlayers, EngineUtil.findObject(tables, "players_" + numPlayers));
            }
        }
    }
}
