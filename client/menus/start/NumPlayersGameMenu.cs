/*
 * Lets the player pick a number of players for the games that allow more than one. The constructor
 * loads one group of tables per such game, hides the numbers it does not allow and binds the rest.
 * Showing a game reveals its group and lights one number. The first press is reported to the
 * callback and blocks further presses and changes until askAgain is called.
 */
using engine;

namespace client;

/// <summary>How many play: a table for every number that a game allows.</summary>
public class NumPlayersGameMenu
{
    private const string CHOSEN = "mode_green";
    private const string OTHER = "slot";

    private readonly List<(QuickGame game, SceneObject tables)> choices = [];

    /// <param name="holder">Gets the tables of each game that leaves a choice.</param>
    public NumPlayersGameMenu(SceneObject holder, QuickGame[] games, Action<QuickGame, int> choose)
    {
        foreach (QuickGame game in games.Where(game => game.numPlayers.Length > 1))
        {
            SceneObject tables = MenuMarkup.load(game.isForTeams ? "menu/tables/team" : "menu/tables/solo", holder);
            tables.name = game.gameType;
            hideOthers(tables, [.. game.numPlayers.Select(nameOf)]);
            choices.Add((game, tables));
        }
        forEach((game, numPlayers, button) => button.onClick(() =>
        {
            if (!isChosen)
            {
                // Must come before isChosen is set, since show does nothing afterwards and the
                // pressed table would not light up.
                show(game.gameType, numPlayers);
                isChosen = true;
                choose(game, numPlayers);
            }
        }));
    }

    /// <summary>One press is enough; it stays lit until the player is asked again.</summary>
    public bool isChosen { get; private set; }

    public void askAgain() => isChosen = false;

    public void localize() => forEach((game, numPlayers, button) =>
        button.setText("text", game.tableText(numPlayers)));

    /// <summary>
    /// Games with a single number were left out when the tables were built, so they give false
    /// here, as does null.
    /// </summary>
    public bool supportsChangeNumberOfPlayers(string? gameType) => choices.Exists(choice => choice.game.gameType == gameType);

    public void show(string? gameType, int chosen)
    {
        if (isChosen)
        {
            return;
        }
        choices.ForEach(choice => choice.tables.setActive(choice.game.gameType == gameType));
        forEach((_, numPlayers, button) => button.get<Button>()!.style = numPlayers == chosen ? CHOSEN : OTHER);
    }

    /// <summary>Rows without any table take no room either.</summary>
    private static bool hideOthers(SceneObject holder, string[] allowed)
    {
        // A button is kept if its name is allowed, and a group if any child is kept. With 2 and 4
        // allowed, a row holding only players_3 disappears. ToArray makes the recursion visit each
        // child; Contains alone would stop at the first true and leave later siblings untouched.
        bool isShown = holder.get<Button>() != null
            ? allowed.Contains(holder.name)
            : holder.children.Select(child => hideOthers(child, allowed)).ToArray().Contains(true);
        holder.setActive(isShown);
        return isShown;
    }

    private void forEach(Action<QuickGame, int, SceneObject> action)
    {
        foreach ((QuickGame game, SceneObject tables) in choices)
        {
            foreach (int numPlayers in game.numPlayers)
            {
                action(game, numPlayers, EngineUtil.findObject(tables, nameOf(numPlayers)));
            }
        }
    }

    private static string nameOf(int numPlayers) => "players_" + numPlayers;
}
