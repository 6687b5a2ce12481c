namespace core;

/// <summary>All tables of a server.</summary>
public class GamePool(IEnumerable<ServerGameCreator> gameCreators, int maxSize = GamePool.MAX_TABLES)
{
    public const int MAX_TABLES = 1000;
    private const int TABLE_IDS = 10000;

    private static readonly Logger logger = new("GamePool");

    private readonly Dictionary<string, ServerGameCreator> creators = gameCreators.ToDictionary(creator => creator.gameType);
    private readonly IdPool idPool = new(TABLE_IDS);
    private readonly OrderedDictionary<int, CardServerGame> games = [];

    /// <summary>Null when there is no such game or it can't be played by so many; a full pool throws.</summary>
    public CardServerGame? createGame(string type, string gameName, int numPlayers, ServerGameLifecycleParams lifecycleParams)
    {
        if (!creators.TryGetValue(type, out ServerGameCreator? creator))
        {
            logger.e($"Cannot find server game creator with type '{type}'");
            return null;
        }
        if (!creator.isNumberOfPlayersValid(numPlayers))
        {
            logger.e($"'{type}' can't be played by {numPlayers}");
            return null;
        }
        CardServerGame game = creator.createServerGame(lifecycleParams, numPlayers);
        game.model.name = gameName;
        lock (games)
        {
            if (games.Count >= maxSize)
            {
                throw new InvalidOperationException("Pool is full");
            }
            game.model.id = idPool.newId();
            games.Add(game.model.id, game);
        }
        return game;
    }

    public CardServerGame? game(int gameId)
    {
        lock (games)
        {
            return games.TryGetValue(gameId, out CardServerGame? found) ? found : null;
        }
    }

    /// <summary>A copy of the list: nobody waits for the others while a table is busy.</summary>
    public List<CardServerGame> allGames()
    {
        lock (games)
        {
            return [.. games.Values];
        }
    }

    public List<GameInfo> findGames() => [.. allGames().Select(game => game.model.genGameInfo())];

    /// <summary>Lets every table do what is due. One that fails harms no other.</summary>
    public void checkGamesStatus()
    {
        foreach (CardServerGame game in allGames())
        {
            try
            {
                if (game.checkForStatus())
                {
                    logger.d($"game {game.model.id} destroyed");
                    remove(game);
                }
            }
            catch (Exception exception)
            {
                logger.e(exception);
            }
        }
    }

    public void remove(CardServerGame game)
    {
        lock (games)
        {
            if (games.Remove(game.model.id))
            {
                idPool.removeId(game.model.id);
            }
        }
    }
}
