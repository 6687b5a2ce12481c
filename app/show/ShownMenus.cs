using client;
using core;

namespace app;

/// <summary>Opens menus one after the other as the game does, each with its sample.</summary>
public class ShownMenus
{
    private const int SEATS = 4;

    /// <summary>Some pictures sway for ever.</summary>
    private const double LONGEST_SECONDS = 4;

    private readonly ShownTable table;
    private readonly Menu[] menus;
    private bool isAtTable;
    private MenuSample? open;

    public ShownMenus(GameConfigs games, KeyValueStore store)
    {
        ShownClient.start(games, store);
        // a game without a tutorial never opens its menu
        menus = [.. ShownClient.getAll<Menu>().Where(menu => menu is not TutorialMenu || ShownClient.get<Tutorial>().available())];
        // not every edition has all menus
        MenuSample[] told = [.. MenuSamples.all().Where(sample => menus.Any(menu => menu.name == sample.menu))];
        samples =
        [
            .. told.Concat(menus.Where(menu => told.All(sample => sample.name != menu.name)).Select(menu => new MenuSample(menu.name)))
                .Where(MenuSamples.isThere)
                .OrderBy(sample => sample.isAtTable),
        ];
        // their rooms lie behind the first menu
        table = ShownTable.gamesOf(games.main).Select((game, number) => new ShownTable(games.main, game, number + 1,
            game.numPlayersFor(SEATS), game.type.dealCardsPerUser())).ToArray()[0];
    }

    /// <summary>Those at a table come last: the player doesn't leave it again.</summary>
    public MenuSample[] samples { get; }

    /// <summary>What can happen at the table behind them.</summary>
    public IEnumerable<string> moments => table.moments;

    public string tableName => table.name;

    /// <summary>By the menu's own name or that of its file, with or without the word "menu".</summary>
    public MenuSample? find(string name) =>
        samples.FirstOrDefault(sample => sample.name == name) ?? samples.FirstOrDefault(sample =>
            bare(sample.name) == bare(name)
            || bare(menus.First(menu => menu.name == sample.menu).objectName + sample.name[sample.menu.Length..]) == bare(name));

    public void show(MenuSample sample)
    {
        open?.end?.Invoke();
        open = sample;
        if (sample.isAtTable && !isAtTable)
        {
            enterTable();
            if (table.usual.Length > 0)
            {
                ShownClient.get<MenuManager>().activate("in_game");
                table.bring(table.usual);
            }
        }
        sample.before?.Invoke();
        ShownClient.get<MenuManager>().activate(sample.request);
        ShownClient.settle(longest: LONGEST_SECONDS);
        if (ShownClient.get<OnlineConnectionManager>().isConfigured)
        {
            // the menu asks its server before it is told anything
            CompanySamples.awaitConnection();
            ShownClient.settle(longest: LONGEST_SECONDS);
        }
        if (sample.after != null)
        {
            sample.after();
            ShownClient.settle(longest: LONGEST_SECONDS);
        }
    }

    /// <param name="moment">One of <see cref="moments"/>.</param>
    public void showMoment(string moment)
    {
        open?.end?.Invoke();
        open = null;
        enterTable();
        ShownClient.get<MenuManager>().activate("in_game");
        table.bring(moment);
    }

    private static string bare(string name) => name.Replace("_menu", "");

    private void enterTable()
    {
        if (!isAtTable)
        {
            isAtTable = true;
            table.enter();
        }
    }
}
