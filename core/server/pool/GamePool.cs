namespace core;

/// <summary>All tables of a server.</summary>
/// <param name="creators">By game type.</param>
public class GamePool(IReadOnlyDictionary<string, ServerGameCreator> creators, int maxSize)
{
    private const int TABLE_IDS = 10000;
    private const int MOST_SEATS = 64;

    private static readonly Logger logger = new("GamePool");

    private readonly IdPool idPool = new(TABLE_IDS);
    private readonly OrderedDictionary<int, CardServerGame> games = [];

    /// <summary>Null when there is no such game or it can't be played by so many; a full pool throws.</summary>
    /// <param name="additionalInfo">The variant to play, in games that have some.</param>
    public CardServerGame? createGame(
        string type, string gameName, int numPlayers, ServerGameLifecycleParams lifecycleParams, string additionalInfo = "")
    {
        if (!creators.TryGetValue(type, out ServerGameCreator? creator))
        {
            logger.e($"Cannot find server game creator with type '{type}'");
            return null;
        }
        int seats = Math.Clamp(numPlayers, 0, MOST_SEATS);
        CardServerGame game = creator.createServerGame(lifecycleParams, seats, additionalInfo);
        // a game with one possible number of seats makes that many; whoever asked for others would wait for players in vain
        if (!game.model.game.model.modelConfig.isNumberOfPlayersValid(numPlayers))
        {
            logger.e($"'{type}' can't be played by {numPlayers}");
            return null;
        }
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

    /// <summary>Lets every table do what is due. One that fails harms no other, and one that thinks is looked at the next time.</summary>
    public void checkGamesStatus()
    {
        foreach (CardServerGame game in allGames())
        {
            try
            {
                game.ifFree(() =>
                {
                    if (game.checkForStatus())
                    {
                        // before anybody can join it again
                        logger.d($"game {game.model.id} destroyed");
                        remove(game);
                    }
                });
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
            // another thread may have removed it, and its id may belong to a newer table
            if (games.TryGetValue(game.model.id, out CardServerGame? found) && found == game)
            {
                games.Remove(game.model.id);
                idPool.removeId(game.model.id);
            }
        }
    }
}
