using System.Globalization;
using core;

namespace client;

/// <summary>
/// Once a day, whoever has spent much in one section of the game and can't pay for the next try gets its price as a present.
/// </summary>
public class ExtraPresentStats(string sectionName, KeyValueStore store, CoinManager coinManager, Timer timer)
{
    private const int MAX_COINS = 40;

    private readonly string key = "extra_present_" + sectionName;

    private record Day(long number, int totalCoinsSpent, bool claimed);

    private Day today
    {
        get
        {
            long number = timer.today();
            return store.read(key, parse) is { } stored && stored.number == number ? stored : new Day(number, 0, false);
        }
        set
        {
            store.setString(key, FormattableString.Invariant($"{value.number},{value.totalCoinsSpent},{(value.claimed ? 1 : 0)}"));
            store.flush();
        }
    }

    public void coinsSpent(int numCoins) => today = today with { totalCoinsSpent = today.totalCoinsSpent + numCoins };

    /// <summary>0 when there is none.</summary>
    public int presentCoins(int requiredCoins) => requiredCoins <= MAX_COINS && coinManager.numCoins() < requiredCoins
        && today is { claimed: false } day && day.totalCoinsSpent >= 2 * requiredCoins ? requiredCoins : 0;

    public void presentClaimed() => today = today with { claimed = true };

    private static Day parse(string text)
    {
        long[] numbers = [.. text.Split(',').Select(number => long.Parse(number, CultureInfo.InvariantCulture))];
        return new Day(numbers[0], (int)numbers[1], numbers[2] == 1);
    }
}
