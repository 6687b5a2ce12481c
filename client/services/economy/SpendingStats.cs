/*
 * Sums up payments that lie in the store as two parallel texts, one of times and one of amounts.
 * The constructor parses them once into pairs, and both totals run over that array, so later
 * changes in the store don't reach an existing object.
 */
using System.Globalization;
using core;

namespace client;

/// <summary>What the player has paid in money, and when.</summary>
public class SpendingStats
{
    private const long WEEK_MS = 604800000;
    private const char DELIMITER = '|';

    private static readonly Logger logger = new("SpendingStats");

    private readonly Timer timer;
    private readonly (long time, float amount)[] spending;

    public SpendingStats(KeyValueStore store, Timer timer)
    {
        this.timer = timer;
        try
        {
            // Pairs by position and stops at the shorter text: times "5|9" with amounts "2.5"
            // leave only (5, 2.5). An empty text gives no entries.
            spending = [.. entries(store, "spending_stats_times").Zip(entries(store, "spending_stats_amounts"), (time, amount) =>
                (long.Parse(time, CultureInfo.InvariantCulture), float.Parse(amount, CultureInfo.InvariantCulture)))];
        }
        catch (Exception problem) when (problem is FormatException or OverflowException)
        {
            logger.w($"what was paid is damaged and counts as nothing: {problem.Message}");
            spending = [];
        }
    }

    public float totalSpending() => spending.Sum(entry => entry.amount);
    /// <summary>
    /// The comparison is strict, so a payment exactly seven days old no longer counts.
    /// </summary>
    public float spendingLastWeek() => spending.Where(entry => entry.time > timer.millis() - WEEK_MS).Sum(entry => entry.amount);

    private static string[] entries(KeyValueStore store, string key) =>
        store.getString(key).Split(DELIMITER, StringSplitOptions.RemoveEmptyEntries);
}
