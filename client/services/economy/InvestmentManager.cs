/*
 * Keeps the player's plans as a list in memory and as one text in the store. Every change goes
 * through save, which replaces the list and writes it out at once. For the daily payment a caller
 * reads totalEarningsToday first and then calls pickUpEarnings, after which the sum is 0 until the
 * next day.
 */
using System.Globalization;
using core;

namespace client;

/// <summary>Plans that cost coins once and pay some every day for a while. Whoever sells them takes and grants the coins.</summary>
public class InvestmentManager(KeyValueStore store, Timer timer)
{
    private const string STORAGE_KEY = "investments_key";

    /// <summary>
    /// The id is also the index into this array. Plan 5 costs 30 coins and pays 6 a day for 10
    /// days.
    /// </summary>
    private static readonly InvestmentPlan[] plans = [.. Enumerable.Range(0, 6).Select(id => new InvestmentPlan(id, 5 * (id + 1), id + 1, 10))];

    private Investment[] investments = store.read(STORAGE_KEY, parse) ?? [];

    private record Investment(int planId, long lastPickupDay, long expirationDay);

    private long today => timer.today();

    /// <summary>
    /// The day of purchase counts as picked up: bought on day 100, a plan pays from day 101 to day
    /// 110.
    /// </summary>
    public void buyPlan(int planId) => save(
        [.. investments.Append(new Investment(planId, today, today + plans[planId].duration)).OrderBy(investment => investment.planId)]);

    /// <summary>Days on which nobody came are lost.</summary>
    public int totalEarningsToday() => investments
        .Where(investment => investment.lastPickupDay < today && investment.expirationDay >= today)
        .Sum(investment => plans[investment.planId].dailyReward);

    public void pickUpEarnings() => save([.. investments.Select(investment => investment with { lastPickupDay = today })]);

    /// <summary>
    /// Reads what save writes, such as "[0,100,110]|[2,103,113]"; the range cuts off the brackets.
    /// </summary>
    private static Investment[] parse(string text) =>
    [
        .. text.Split('|').Select(part => part[1..^1].Split(',')).Select(fields => new Investment(
            int.Parse(fields[0], CultureInfo.InvariantCulture), long.Parse(fields[1], CultureInfo.InvariantCulture),
            long.Parse(fields[2], CultureInfo.InvariantCulture))),
    ];

    private void save(Investment[] changed)
    {
        investments = changed;
        store.setString(STORAGE_KEY, string.Join('|', investments.Select(investment =>
            FormattableString.Invariant($"[{investment.planId},{investment.lastPickupDay},{investment.expirationDay}]"))));
        store.flush();
    }
}

/// <param name="dailyReward">In coins.</param>
/// <param name="duration">In days.</param>
public record InvestmentPlan(int id, int coinsToBuy, int dailyReward, int duration);
