using core;

namespace client;

/// <summary>
/// The winner's coins are his when the match ends, once, whatever he or the program does then: at his own table also when he
/// is gone already, or when the program was killed before it could give them. Main thread only.
/// </summary>
public class MatchReward(CoinManager coinManager, Config config, KeyValueStore store, Analytics analytics) : TableWatcher
{
    private const string PAID = "paid_match_";
    private const int OWN_SEAT = 0;

    /// <summary>Own tables whose match has begun in this run, so that it can't be one that was paid before.</summary>
    private readonly HashSet<string?> begun = [];

    /// <summary>Short matches pay less.</summary>
    public int coins(ClientModel table)
    {
        int coins = Math.Max(0, config.clientConfig.freeCoinsConfig?.quickGameReward ?? 0);
        return table.status?.result is { } result && result.pointsToWin < result.defaultPointsToWin()
            ? coins / (result.pointsToWin < result.defaultPointsToWin() / 5 ? 10 : 2)
            : coins;
    }

    /// <summary>The table may have finished when nobody listened any more.</summary>
    public void joinedGame(ClientModel table)
    {
        if (isWonAtHome(table) && !isPaid(table))
        {
            pay(table);
            coinManager.settle();
        }
    }

    public void started(ClientModel table) => begun.Add(table.name);

    public void finished(FinishedGame game)
    {
        ClientModel table = game.table;
        // races and duels have prizes of their own
        if (isWonAtHome(table) ? begun.Remove(table.name) || !isPaid(table) : game.place == 1 && table.purpose.resultMenu == Purpose.SCORE_MENU)
        {
            pay(table);
        }
        if (!game.isWatched)
        {
            coinManager.settle();
        }
    }

    private static bool isWonAtHome(ClientModel table) =>
        table is { purpose.waitsForItsPlayer: true, status: { gameStatus: CardStatus.FINISHED, result: var result } }
        && result.hasTotalWinner() && result.teamOnPosition(0) == result.findTeam(OWN_SEAT);

    private bool isPaid(ClientModel table) => store.getString(PAID + table.name) == scores(table);

    private void pay(ClientModel table)
    {
        int won = coins(table);
        coinManager.owe(won);
        store.setString(PAID + table.name, scores(table));
        store.flush();
        analytics.logCoinsEarned("game_over_reward", won, table);
    }

    private static string scores(ClientModel table) =>
        string.Join(' ', table.status!.result.totalPoints.Concat(table.status.result.lastGamePoints));
}
