namespace core;

/// <summary>Keeps the tables over a restart.</summary>
public class GamesPersister(
    GamePool pool, Serializer serializer, KeyValueStore store, NonFatalExceptionsRepo nonFatalExceptionsRepo)
{
    // spelled as in every store that exists
    public const string STORAGE_KEY = "persised_games_key";

    private static readonly Logger logger = new("GamesPersister");

    public void persist(bool flushImmediatelly)
    {
        var state = new ServerState();
        foreach (CardServerGame game in pool.allGames())
        {
            attempt(() =>
            {
                (ServerModelState server, CardModelState cards) = game.whileLocked(() =>
                    (copy(game.model.export()), copy(game.model.game.model.export())));
                state.serverModels.Add(server);
                state.cardModels.Add(cards);
            });
        }
        attempt(() => store.setString(STORAGE_KEY, serializer.encode(state)));
        if (flushImmediatelly)
        {
            store.flush();
        }
    }

    /// <summary>What can't be read is reported and left out; all other tables return.</summary>
    public void loadGamesOnStartUp()
    {
        ServerState? state = null;
        attempt(() => state = serializer.decode<ServerState>(store.getString(STORAGE_KEY)));
        for (int i = 0; i < Math.Min(state?.serverModels.Count ?? 0, state?.cardModels.Count ?? 0); i++)
        {
            (ServerModelState server, CardModelState cards) = (state!.serverModels[i], state.cardModels[i]);
            attempt(() => restore(server, cards));
        }
    }

    private void restore(ServerModelState server, CardModelState cards)
    {
        CardServerGame game = pool.createGame(
            cards.gameType, server.name, cards.status.numPlayers, ServerGameLifecycleParams.LOCAL)
            ?? throw new FormatException($"a stored table of the game '{cards.gameType}' can't be made");
        try
        {
            game.whileLocked(() =>
            {
                game.model.import(server);
                game.model.game.model.import(cards);
                return true;
            });
        }
        catch
        {
            pool.remove(game);
            throw;
        }
    }

    /// <summary>The table goes on changing what it exported.</summary>
    private T copy<T>(T record) where T : Serializable => serializer.decode<T>(serializer.encode(record))!;

    private void attempt(Action step)
    {
        try
        {
            step();
        }
        catch (Exception exception)
        {
            nonFatalExceptionsRepo.addException(exception);
            logger.e(exception);
        }
    }
}
