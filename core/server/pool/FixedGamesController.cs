/*
 * Tops up the lobby: for each registered game it remembers the tables it has made, counts their
 * free places and has ServerGames create another when they run short. Registration and checks
 * share one lock, so the lists and the time of the last check stay consistent between threads.
 */
namespace core;

/// <summary>Keeps enough tables open to everybody, of each game that asks for it.</summary>
public class FixedGamesController(ServerGames serverGames, ServerGameConfig serverGameConfig, Timer timer)
{
    private const int INTERVAL_MS = 1000;

    private readonly Lock gate = new();
    private readonly Dictionary<CardModelConfig, List<CardServerGameModel>> games = [];
    private long lastCheck;

    public void registerType(CardModelConfig config)
    {
        lock (gate)
        {
            games[config] = [];
        }
    }

    /// <summary>At most once a second, and at most one new table of each game.</summary>
    public void check()
    {
        lock (gate)
        {
            if (timer.steadyMillis() - lastCheck <= INTERVAL_MS)
            {
                return;
            }
            // Set before any table is made: a full pool throws out of the loop, and the next try
            // then waits for the interval too.
            lastCheck = timer.steadyMillis();
            foreach ((CardModelConfig config, List<CardServerGameModel> tables) in games)
            {
                // Tables are only added to the list, so its length gives the next number: after
                // two tables comes "... 3". A null result adds nothing, and the same number is
                // tried again.
                if (needsTable(tables) && serverGames.createFixedGame(
                    config.gameType(), $"{config.gameName()} {tables.Count + 1}", randomNumberOfPlayers(config),
                    ServerGameLifecycleParams.LOBBY) is { } table)
                {
                    tables.Add(table.model);
                }
            }
        }
    }

    /// <summary>
    /// Below the maximum, either shortage is enough. With minimums of 4 places and 2 open tables, a
    /// single table with 5 free places still calls for another.
    /// </summary>
    private bool needsTable(List<CardServerGameModel> tables)
    {
        int[] free = [.. tables.Select(table => table.game.model.freePlaces())];
        return tables.Count < serverGameConfig.fixedGamesMaxGames
            && (free.Sum() < serverGameConfig.fixedGamesMinFreePlaces
                || free.Count(places => places > 0) < serverGameConfig.fixedGamesMinFreeGames);
    }

    private static int randomNumberOfPlayers(CardModelConfig config)
    {
        int[] allowed = config.seatChoices();
        return allowed[Random.Shared.Next(allowed.Length)];
    }
}
