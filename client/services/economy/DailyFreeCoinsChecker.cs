using core;

namespace client;

/// <summary>Coins for coming back every day: the longer the row of days, the more. Days change at the player's midnight.</summary>
public class DailyFreeCoinsChecker(Timer timer, KeyValueStore store, Config config)
{
    private const int WEEK = 7;

    private readonly FreeCoinsConfig coins = config.clientConfig.freeCoinsConfig ?? new();
    private readonly CachedStorageItem<long> lastDayCoinsGiven = new(store, "daily_coins_last_day_given", 0);
    private readonly CachedStorageItem<int> strike = new(store, "daily_coins_strike", 0, days => days >= 0);

    /// <summary>Coins of tomorrow were taken east of here, those of later days by a clock that was wrong.</summary>
    public bool isDue => coins.dailyCoinsEnabled > 0 && lastDayCoinsGiven.value - timer.today() is < 0 or > 1;

    public int todayStrike() => lastDayCoinsGiven.value == timer.today() - 1 ? strike.value + 1 : 1;

    /// <summary>By day in the first week, then by week.</summary>
    public int rewardByStrike(int day)
    {
        int[] rewards = [.. ((day <= WEEK ? coins.dailyCoinsFirstDays : coins.dailyCoinsWeeks) ?? "0").Split(',').Select(int.Parse)];
        return rewards[Math.Clamp((day <= WEEK ? day : day / WEEK) - 1, 0, rewards.Length - 1)];
    }

    /// <summary>What a reminder promises. After a claim it is what the second day in a row pays, never more than is certain.</summary>
    public int nextReward() => rewardByStrike(lastDayCoinsGiven.value == timer.today() ? todayStrike() + 1 : todayStrike());

    /// <summary>Milliseconds; -1 unless today's reward has been taken.</summary>
    public long nextRewardAvailableIn() => lastDayCoinsGiven.value == timer.today() ? Timer.DAY_MS : -1;

    public void rewardClaimed()
    {
        // the row is counted from the day before, so it comes first
        strike.value = todayStrike();
        lastDayCoinsGiven.value = timer.today();
    }
}
