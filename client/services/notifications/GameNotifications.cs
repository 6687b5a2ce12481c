/*
 * Turns the rules of the current strategy into a list of notifications, each with a delay from
 * now. notificationResult looks up a rule for each type and combines its parameters with the state
 * of the energy, the gift box, the daily coins or the last quest level. The planning methods read
 * parameters without checking them, so a rule should have passed isSound before. What
 * passedQuestLevel stores is used later, when a reminder of the kind "quest" is planned.
 */
using System.Globalization;
using core;

namespace client;

/// <summary>Plans the reminders from the strategy and the state of the economy.</summary>
public class GameNotifications(
    PresentBoxCoinsChecker presentBoxCoinsChecker, DailyFreeCoinsChecker dailyFreeCoinsChecker, EnergyManager energyManager,
    NotificationsManager notificationsManager, NotificationLocalization localization, OnlineConnectionManager onlineConnectionManager,
    KeyValueStore store, Timer timer)
{
    private const string QUEST = "quest";
    private const int EVENING_HOUR = 17;
    private const int MORNING_HOUR = 8;
    /// <summary>
    /// Bounds the search in reminders, which would otherwise never end when none of the listed
    /// kinds can be planned.
    /// </summary>
    private const int MOST_TRIES = 31;

    /// <summary>A point comes back every minute.</summary>
    private const float RESTED_ENERGY = 95;

    /// <summary>Of minutes, hours or days: a year of hours.</summary>
    private const int LARGEST_NUMBER = 8760;

    /// <summary>What the rules must tell: numbers, and anything else.</summary>
    private static readonly Dictionary<string, (string[] numbers, string[] others)> PARAMETERS = new()
    {
        ["energy"] = (["trigger"], []),
        ["gift_box"] = (["minWaitMinutes"], ["showIfNotCollected"]),
        ["strike"] = (["minDifferenceInHours"], ["showAfterOneDay", "showBeforeExpires", "showInTheMorningNextDay"]),
        ["reminder"] = ([], ["order", "onlyWeekends", "twoPerDayOverWeekends"]),
    };

    private readonly CachedStorageItem<long> questPlayedAt = new(store, "notification_quest_at", 0);
    private readonly CachedStorageItem<string> questName = new(store, "notification_quest_name", "");
    private readonly CachedStorageItem<int> questLevel = new(store, "notification_quest_level", 0);

    /// <summary>
    /// Built from localMills, so the weekdays and fixed hours below follow that clock and not
    /// millis.
    /// </summary>
    private DateTime now => DateTime.UnixEpoch.AddMilliseconds(timer.localMills());

    /// <summary>It can be followed.</summary>
    public static bool isSound(NotificationConfig rule)
    {
        (string[] numbers, string[] others) = PARAMETERS.GetValueOrDefault(rule.notificationType, ([], []));
        // A type without an entry in PARAMETERS, such as "free_coins", is judged by its schedule
        // alone. Numbers must be whole and from 0 to 8760, and a missing one fails to parse; the
        // others only have to be present, whatever their value. An empty schedule passes.
        return Array.TrueForAll(numbers, name =>
                int.TryParse(rule.parameters.GetValueOrDefault(name), CultureInfo.InvariantCulture, out int number) && number is >= 0 and <= LARGEST_NUMBER)
            && Array.TrueForAll(others, rule.parameters.ContainsKey)
            && rule.schedule.TrueForAll(time => time is > 0 and <= LARGEST_NUMBER);
    }

    /// <summary>The whole plan. A rule that lacks a parameter throws.</summary>
    public List<NotificationResult> notificationResult()
    {
        NotificationsStrategy strategy = notificationsManager.strategy;
        // Types without a rule add nothing. Energy is planned only at or below its trigger: 40.4
        // with a trigger of 50 is rounded to 40, which gives 95 - 40 = 55 minutes.
        return
        [
            .. strategy.findConfigOfType("energy") is { } energyRule && energyManager.energy() <= energyRule.intParam("trigger")
                ? [create("energy", TimeSpan.FromMinutes(RESTED_ENERGY - MathF.Round(energyManager.energy())))]
                : Array.Empty<NotificationResult>(),
            .. strategy.findConfigOfType("gift_box") is { } giftBoxRule ? giftBox(giftBoxRule) : [],
            .. strategy.findConfigOfType("strike") is { } strikeRule ? strike(strikeRule) : [],
            .. strategy.findConfigOfType("free_coins")?.schedule.Select(hours => create("free_coins", TimeSpan.FromHours(hours))) ?? [],
            .. strategy.findConfigOfType("reminder") is { } reminderRule ? reminders(reminderRule) : [],
        ];
    }

    /// <summary>A reminder may lead on from there.</summary>
    /// <param name="name">Of the quest's scenery.</param>
    public void passedQuestLevel(string name, int level) =>
        (questPlayedAt.value, questName.value, questLevel.value) = (timer.localMills(), name, level);

    private IEnumerable<NotificationResult> giftBox(NotificationConfig rule)
    {
        // A box that needs no more waiting is planned only with "showIfNotCollected". The longer
        // time wins: 10 minutes left and a "minWaitMinutes" of 30 give 30 minutes.
        long waiting = presentBoxCoinsChecker.waitingTime();
        return presentBoxCoinsChecker.isOffered && (waiting > 0 || rule.boolParam("showIfNotCollected"))
            ? [giftBox(TimeSpan.FromMilliseconds(Math.Max(waiting, rule.intParam("minWaitMinutes") * 60_000L)))]
            : [];
    }

    private NotificationResult giftBox(TimeSpan delay) => create("gift_box", delay, presentBoxCoinsChecker.coinsAmount);

    /// <summary>Today's coins are taken: reminds of tomorrow's.</summary>
    private IEnumerable<NotificationResult> strike(NotificationConfig rule)
    {
        TimeSpan delay = TimeSpan.FromMilliseconds(dailyFreeCoinsChecker.nextRewardAvailableIn());
        if (delay <= TimeSpan.Zero)
        {
            yield break;
        }
        DateTime available = now + delay;
        if (rule.boolParam("showAfterOneDay"))
        {
            yield return strikeAt(available);
        }
        // Midnight of the day on which the coins are available, plus the minutes of that moment.
        // Available at 09:20 gives 00:20, and so 17:20 and 08:20 as the two candidates, both on
        // that same day.
        DateTime firstHour = available.Date.AddMinutes(available.Minute);
        foreach ((string parameter, int hour) in new[] { ("showBeforeExpires", EVENING_HOUR), ("showInTheMorningNextDay", MORNING_HOUR) })
        {
            DateTime time = firstHour.AddHours(hour);
            // Candidates too close to the moment of availability, or before it, fall out. With
            // 09:20 and a minimum of 3 hours, 17:20 is 8 hours later and stays, while 08:20 gives
            // -1 and is dropped. Exactly the minimum is not enough.
            if (rule.boolParam(parameter) && (time - available).TotalHours > rule.intParam("minDifferenceInHours"))
            {
                yield return strikeAt(time);
            }
        }
    }

    private NotificationResult strikeAt(DateTime time) => create("strike", time - now, dailyFreeCoinsChecker.nextReward());

    private IEnumerable<NotificationResult> reminders(NotificationConfig rule)
    {
        string[] kinds = rule.parameters["order"].Split(',');
        int shown = 0;
        foreach (int days in rule.schedule)
        {
            // The schedule counts in days here, whereas that of "free_coins" counts in hours.
            bool isWeekend = now.AddDays(days).DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;
            if (rule.boolParam("onlyWeekends") && !isWeekend)
            {
                continue;
            }
            int wanted = isWeekend && rule.boolParam("twoPerDayOverWeekends") ? 2 : 1;
            // Days that aren't skipped take the kinds in turn and start over at the end: with the
            // order "a,b", the third such day begins with "a" again.
            string kind = kinds[shown++ % kinds.Length];
            for ((int tries, int found) = (0, 0); tries < MOST_TRIES && found < wanted; tries++)
            {
                // A second reminder for the same day comes half a day after the first: for day 3,
                // after 3 and 3.5 days.
                if (reminder(kind, TimeSpan.FromDays(days + found / 2.0)) is { } planned)
                {
                    found++;
                    yield return planned;
                }
                // Drawn at random after success and failure alike, so a kind that can't be planned
                // gives way to another, and both reminders of a weekend day may be of the same
                // kind.
                kind = kinds[Random.Shared.Next(kinds.Length)];
            }
        }
    }

    /// <summary>Null for a kind of play that this program doesn't offer.</summary>
    private NotificationResult? reminder(string kind, TimeSpan delay) => kind switch
    {
        "gift_box" => presentBoxCoinsChecker.isOffered ? giftBox(delay) : null,
        "free_coins" or "general" => create(kind, delay),
        "daily_mission" => create(kind, delay) with { name = "kind_" + kind },
        QUEST => questName.value.Length > 0 ? quest(delay) : null,
        _ when onlineConnectionManager.isConfigured && Array.Exists(Section.ALL, section => section.needsServer && section.name == kind) =>
            create(kind, delay) with { name = "kind_" + kind },
        _ => null,
    };

    /// <summary>
    /// The stored name is first translated itself and then put into the title; the level goes into
    /// the description. The caller makes sure that a name is stored.
    /// </summary>
    private NotificationResult quest(TimeSpan delay) => new(
        "quest_" + questName.value, localization.t(QUEST + ".title", Loc.t("quests." + questName.value)),
        localization.t(QUEST + ".description", questLevel.value), delay);

    /// <summary>
    /// The placeholders reach only the description; the title is looked up without them.
    /// </summary>
    private NotificationResult create(string name, TimeSpan delay, params object?[] placeholders) =>
        new(name, localization.t(name + ".title"), localization.t(name + ".description", placeholders), delay);
}
