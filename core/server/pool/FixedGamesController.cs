namespace core;

/// <summary>Keeps enough open tables of every registered game type for people to find one.</summary>
public class FixedGamesController(ServerGames serverGames, ServerGameConfig serverGameConfig, Timer timer)
{
    private const int INTERVAL_MS = 1000;

    private readonly Lock gate = new();
    private readonly OrderedDictionary<CardModelConfig, List<CardModel>> games = [];
    private long lastCheck;

    public void registerType(CardModelConfig config)
    {
        lock (gate)
        {
            games[config] = [];
        }
    }

    /// <summary>At most once a second, and then at most one new table of each type.</summary>
    public void check()
    {
        lock (gate)
        {
            if (lastCheck + INTERVAL_MS >= timer.millis())
            {
                return;
            }
            foreach ((CardModelConfig config, List<CardModel> tables) in games)
            {
                if (needsTable(tables))
                {
                    addTable(config, tables);
                }
            }
            lastCheck = timer.millis();
        }
    }

    private bool needsTable(List<CardModel> tables)
    {
        int freePlaces = tables.Sum(table => table.freePlaces());
        int openTables = tables.Count(table => table.freePlaces() > 0);
        return tables.Count < serverGameConfig.fixedGamesMaxGames
            && (freePlaces < serverGameConfig.fixedGamesMinFreePlaces || openTables < serverGameConfig.fixedGamesMinFreeGames);
    }

    private void addTable(CardModelConfig config, List<CardModel> tables)
    {
        string name = $"{config.gameName()} {tables.Count + 1}";
        if (serverGames.createFixedGame(config.gameType(), name, randomNumberOfPlayers(config), "") is { } table)
        {
            tables.Add(table.model.game.model);
        }
    }

    private static int randomNumberOfPlayers(CardModelConfig config)
    {
        int seats;
        do
        {
            seats = Utils.rand(config.minNumPlayers(), config.maxNumPlayers() + 1);
        }
        while (!config.isNumberOfPlayersValid(seats));
        return seats;
    }
}
