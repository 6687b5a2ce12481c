using System.Text.RegularExpressions;

namespace core;

/// <summary>Keeps the ordinary tables over a restart.</summary>
public partial class GamesPersister(
    GamePool pool, Serializer serializer, KeyValueStore store, NonFatalExceptionsRepo nonFatalExceptionsRepo)
{
    // spelled as in every store that exists
    public const string STORAGE_KEY = "persised_games_key";

    private static readonly string START = $"{ServerState.TYPE}[";
    private static readonly string SERVER_START = $"{ServerModelState.TYPE}[";

    private static readonly Logger logger = new("GamesPersister");

    private readonly Lock gate = new();
    private List<SavedTable>? saved;

    /// <summary>A table as it was after so many moves; without a state when it could not be written.</summary>
    private record SavedTable(CardServerGame game, int moves)
    {
        public (ServerModelState server, CardModelState cards)? state { get; set; }
    }

    /// <summary>
    /// Does nothing unless a table has changed since the last time. A table that can't be written is reported and left out.
    /// </summary>
    public void persist(bool flushImmediately)
    {
        // whoever comes later saves a later state
        lock (gate)
        {
            List<SavedTable> tables = [.. pool.allGames().Where(game => TableNames.isOrdinary(game.model.name)).Select(save)];
            if (saved?.SequenceEqual(tables, ReferenceEqualityComparer.Instance) == true)
            {
                return;
            }
            saved = tables;
            var state = new ServerState();
            foreach (SavedTable table in tables)
            {
                if (table.state is var (server, cards))
                {
                    state.serverModels.Add(server);
                    state.cardModels.Add(cards);
                }
            }
            attempt(() => store.setString(STORAGE_KEY, serializer.encode(state)));
            if (flushImmediately)
            {
                store.flush();
            }
        }
    }

    private SavedTable save(CardServerGame game) => game.whileLocked(() =>
    {
        if (saved?.Find(table => table.game == game && table.moves == game.moves) is { } unchanged)
        {
            return unchanged;
        }
        var table = new SavedTable(game, game.moves);
        attempt(() => table.state = (copy(game.model.export()), copy(game.model.game.model.export())));
        return table;
    });

    /// <summary>What can't be read is reported and left out; all other tables return.</summary>
    public void loadGamesOnStartUp() => attempt(() =>
    {
        foreach ((string server, string cards) in storedTables(store.getString(STORAGE_KEY)))
        {
            attempt(() => restore(serializer.decodeStored<ServerModelState>(server), serializer.decodeStored<CardModelState>(cards)));
        }
    });

    /// <summary>The texts of the tables. Each is read by itself, so that a damaged one takes no other with it.</summary>
    private static IEnumerable<(string server, string cards)> storedTables(string text)
    {
        if (text.Length == 0 || text == START + ":]")
        {
            return [];
        }
        // first what belongs to the servers of all tables, then the cards of all tables, with a ";" between two records
        int middle = cardsStart().Match(text) is { Success: true } first ? first.Index - 1 : text.IndexOf("]:", StringComparison.Ordinal) + 1;
        if (middle == 0 || !text.StartsWith(START, StringComparison.Ordinal) || !text.EndsWith(']'))
        {
            throw new FormatException("the stored tables can't be read");
        }
        string[] servers = text[START.Length..middle].Split(';');
        string[] cards = text[(middle + 1)..^1].Split(';');
        if (servers.Length != cards.Length)
        {
            // damage put a ";" into a record
            servers = Array.FindAll(servers, record => record.StartsWith(SERVER_START, StringComparison.Ordinal));
            cards = Array.FindAll(cards, record => cardsStart().Match(record) is { Success: true, Index: 0 });
        }
        return servers.Length == cards.Length
            ? servers.Zip(cards)
            : throw new FormatException("the stored tables can't be told apart");
    }

    /// <summary>Every game may store its cards under a type of its own, but all begin with the name of the game and the status.</summary>
    [GeneratedRegex(@"(?<=^|:)\d+\[(0\[)?\w+:\d+\[")]
    private static partial Regex cardsStart();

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
            });
            if (!isWhole(game.model))
            {
                throw new FormatException($"nobody could go on at the stored table '{server.name}'");
            }
        }
        catch
        {
            pool.remove(game);
            throw;
        }
    }

    /// <summary>The game can go on, and somebody plays each seat.</summary>
    private static bool isWhole(CardServerGameModel table) =>
        table.game.model.isPlayable() && table.users.computerPlayers.Count >= table.numPlayers();

    /// <summary>The table goes on changing what it exported.</summary>
    private T copy<T>(T record) where T : Serializable => serializer.decode<T>(serializer.encode(record))!;

    private void attempt(Action step) => nonFatalExceptionsRepo.attempt(step, logger);
}
