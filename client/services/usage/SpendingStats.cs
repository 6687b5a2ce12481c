using System.Globalization;
using core;

namespace client;

/// <summary>What the player has paid in money, and when.</summary>
public class SpendingStats(KeyValueStore store, Timer timer)
{
    private const long WEEK_MS = 604800000;
    private const char DELIMITER = '|';

    private readonly (long time, float amount)[] spending = store.read("spending_stats_times", times => parse(times, store)) ?? [];

    public float totalSpending() => spending.Sum(entry => entry.amount);
    public float spendingLastWeek() => spending.Where(entry => entry.time > timer.millis() - WEEK_MS).Sum(entry => entry.amount);

    /// <summary>The amounts stand in a list of their own, in the same order.</summary>
    private static (long, float)[] parse(string times, KeyValueStore store) =>
    [
        .. times.Split(DELIMITER).Zip(store.getString("spending_stats_amounts").Split(DELIMITER), (time, amount) =>
            (long.Parse(time, CultureInfo.InvariantCulture), float.Parse(amount, CultureInfo.InvariantCulture))),
    ];
}
