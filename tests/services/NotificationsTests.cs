/*
 * Checks which reminders the notification rules plan, how the plan reads in each language, and
 * when the desktop shows it. A rule goes in as text through newStrategyLoaded(), and
 * notificationResult() gives the plan back as names, texts and delays. For delivery, losing the
 * focus sets the plan going, and ticks of the services show what has become due on the test clock.
 * The desktop, the scheduler and the analytics are replaced by fakes that record calls, so no real
 * notification appears.
 */
using client;
using core;
using engine;
using Microsoft.Extensions.DependencyInjection;
using Xunit;

namespace tests;

/// <summary>Plans with the tweens of the one scene, so it runs alone.</summary>
[Collection("scene")]
public sealed class NotificationsTests : IDisposable
{
    private const int HOUR_MS = 3_600_000;

    private readonly ForcedScheduler scheduler = new();
    private readonly ForcedDesktop desktop = new();
    private readonly ClientServices services;

    // Friday 17 November 2023, 09:20
    public NotificationsTests()
    {
        // The fake desktop has to be in place before any service is resolved, and the fixed Friday
        // makes the weekend rules come out the same on each run.
        services = new ClientServices(replace: collection => collection.AddSingleton<DesktopMessage>(desktop));
        services.time.now = new DateTimeOffset(2023, 11, 17, 9, 20, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();
    }

    /// <summary>
    /// Tweens are shared by the whole process, so those left over are cancelled before the next
    /// test uses the scene.
    /// </summary>
    public void Dispose()
    {
        Tweens.cancelAll();
        services.Dispose();
    }

    /// <summary>
    /// Numbers of a reminder are days, those of free_coins hours: 3 gives 72, 20 stays 20. In the
    /// weekend row, day 1 is Saturday and day 9 a Sunday, each with a second reminder 12 hours
    /// later (24 and 36, 216 and 228), while day 3 is a Monday and drops out. In the last three
    /// rows the first rule has a negative hour, lacks its settings or has a word for a number; it
    /// adds nothing, not even its valid 44, and the second rule still counts.
    /// </summary>
    [Theory]
    [InlineData("1000[reminder:order>>>free_coins,general~onlyWeekends>>>0~twoPerDayOverWeekends>>>0:3,4]", "free_coins 72 general 96")]
    [InlineData("1000[reminder:order>>>general~onlyWeekends>>>1~twoPerDayOverWeekends>>>1:1,3,9]", "general 24 general 36 general 216 general 228")]
    [InlineData("1000[reminder:order>>>duel~onlyWeekends>>>0~twoPerDayOverWeekends>>>0:3]", "")]
    [InlineData("1000[free_coins::20,44]", "free_coins 20 free_coins 44")]
    [InlineData("1000[gift_box:showIfNotCollected>>>0~minWaitMinutes>>>30:]", "gift_box 4")]
    [InlineData("1000[gift_box:showIfNotCollected>>>0~minWaitMinutes>>>360:]", "gift_box 6")]
    [InlineData("1000[strike:minDifferenceInHours>>>4~showAfterOneDay>>>1~showBeforeExpires>>>1~showInTheMorningNextDay>>>1:]", "strike 24 strike 32")]
    [InlineData("1000[something::1]", "")]
    [InlineData("1000[free_coins::44,-20]|1000[gift_box:showIfNotCollected>>>0~minWaitMinutes>>>30:]", "gift_box 4")]
    [InlineData("1000[reminder:order>>>general:3]|1000[gift_box:showIfNotCollected>>>0~minWaitMinutes>>>30:]", "gift_box 4")]
    [InlineData("1000[gift_box:showIfNotCollected>>>0~minWaitMinutes>>>soon:]|1000[free_coins::20]", "free_coins 20")]
    public void theRulesMakeThePlan(string rule, string plan)
    {
        services.get<DailyFreeCoinsChecker>().rewardClaimed();
        services.get<NotificationsManager>().newStrategyLoaded($"1001[1:{rule}]");
        // Joining the names and hours into one string makes the order part of the check.
        Assert.Equal(plan, string.Join(' ', services.get<GameNotifications>().notificationResult()
            .Select(planned => $"{planned.name} {planned.delay.TotalHours}")));
    }

    [Fact]
    public void whoHasAServerIsRemindedOfTheGamesWithPeople()
    {
        // Without a server a reminder for duel yields nothing, as a row of theRulesMakeThePlan
        // shows, so the address has to be set before planning.
        services.get<OnlineConnectionManager>().updateConfig(new ServerConnectionConfig { address = "127.0.0.1" });
        services.get<NotificationsManager>().newStrategyLoaded(
            "1001[1:1000[reminder:order>>>multiplayer,with_friends,duel,tournament,race~onlyWeekends>>>0~twoPerDayOverWeekends>>>0:3,4,5,6,7]]");
        foreach ((string code, _) in LanguageKeeper.SUPPORTED_LANGUAGES)
        {
            services.get<LanguageKeeper>().setLanguage(code);
            List<NotificationResult> plan = services.get<GameNotifications>().notificationResult();
            Assert.Equal(["kind_multiplayer", "kind_with_friends", "kind_duel", "kind_tournament", "kind_race"], plan.Select(planned => planned.name));
            // A leftover ".title" or ".description" would be a key without a translation, and a
            // "{" a placeholder nobody filled in.
            Assert.All(plan, planned => Assert.DoesNotMatch(@"\.title|\.description|\{", planned.title + planned.text));
        }
    }

    [Fact]
    public void aBoxThatWaitsToBeOpenedIsMentionedOnlyWhenTheRuleSaysSo()
    {
        // The result isn't needed; the call comes before the clock moves so that the wait is
        // already running. Five hours then exceed the 4 after which theRulesMakeThePlan expects
        // the box.
        services.get<PresentBoxCoinsChecker>().waitingTime();
        services.time.now += 5 * HOUR_MS;
        Assert.Empty(plan("0"));
        Assert.Equal("20 coins are waiting for you.", Assert.Single(plan("1")).text);

        List<NotificationResult> plan(string showIfNotCollected)
        {
            // The expected sentence is English, so the language is set before the plan and its
            // texts are made.
            services.get<LanguageKeeper>().setLanguage("en");
            services.get<NotificationsManager>().newStrategyLoaded(
                $"1001[1:1000[gift_box:showIfNotCollected>>>{showIfNotCollected}~minWaitMinutes>>>30:]]");
            return services.get<GameNotifications>().notificationResult();
        }
    }

    [Fact]
    public void theBuiltInPlanReadsInEveryLanguage()
    {
        services.get<NotificationsManager>().initialize(Editions.CRAZY_EIGHTS.mainGame);
        services.get<DailyFreeCoinsChecker>().rewardClaimed();
        foreach ((string code, _) in LanguageKeeper.SUPPORTED_LANGUAGES)
        {
            services.get<LanguageKeeper>().setLanguage(code);
            List<NotificationResult> plan = services.get<GameNotifications>().notificationResult();
            // The built-in rules may change, so the test asks for at least four reminders instead
            // of an exact plan.
            Assert.True(plan.Count >= 4);
            Assert.All(plan, planned => Assert.DoesNotMatch(@"\.title|\.description|\{", planned.title + planned.text));
        }
    }

    [Fact]
    public void whoIsPlayingIsNotReminded()
    {
        var pending = services.get<DesktopNotifications>();
        services.get<NotificationsManager>().newStrategyLoaded("1001[1:1000[free_coins::1]]");
        services.get<NotificationService>().setNotificationsEnabled(true);
        services.get<NotificationService>().applicationFocusChange(false);
        services.time.now += 2 * HOUR_MS;

        Application.hasFocus = true;
        // The reminder became due an hour ago. This tick with the focus has to drop it, not put it
        // off, or the tick after the focus is lost would show it.
        pending.fixedTick();
        Application.hasFocus = false;
        pending.fixedTick();

        Assert.Empty(desktop.shown);
    }

    [Fact]
    public void theLastPlanComesTrueWhileThePlayerIsElsewhere()
    {
        var service = services.get<NotificationService>();
        var pending = services.get<DesktopNotifications>();
        services.get<NotificationsManager>().newStrategyLoaded("1001[1:1000[free_coins::1,2,3]]");
        service.setNotificationsEnabled(true);

        // Losing the focus starts a plan for 1, 2 and 3 hours from now, of which two come due in
        // the two calls of pass().
        service.applicationFocusChange(false);
        pass(1);
        pass(1);
        Assert.Equal(2, desktop.shown.Count);

        // he presses the second one and is back: the third never comes
        desktop.shown[1].pressed();
        service.applicationFocusChange(true);
        pass(1);
        Assert.Equal(2, desktop.shown.Count);

        // where the desktop shows nothing, the window does
        service.applicationFocusChange(false);
        // The plan was made anew when the focus went, so its first reminder is due after one hour
        // and becomes shown[2].
        pass(1);
        // Takes away the messages posted so far, so that the next call returns only what failed()
        // brings about.
        services.posted();
        desktop.shown[2].failed();
        Assert.Single(services.posted().OfType<UiMessage>());

        void pass(int hours)
        {
            // The clock has to move before the ticks, since they compare it with the times in the
            // plan.
            services.time.now += hours * HOUR_MS;
            service.fixedTick();
            pending.fixedTick();
        }
    }

    [Fact]
    public void whatBroughtThePlayerBackIsReportedOnce()
    {
        var opening = new NotificationResult("strike", "", "", TimeSpan.FromMinutes(90));
        // The scheduler hands over the data of the notification that opened the program. Its 90
        // minutes come back as the amount in the event.
        scheduler.openedBy = opening.data;
        var events = new List<string>();
        using var client = new ClientServices(replace: collection => collection.AddSingleton<NotificationScheduler>(scheduler)
            .AddSingleton<AnalyticsService>(new NamesOfEvents(events)));
        client.get<AnalyticsBackend>().initialize();

        client.get<NotificationService>().initialize();
        // Both starting and gaining the focus could report the opening; the single expected event
        // shows that it is used up once.
        client.get<NotificationService>().applicationFocusChange(true);

        Assert.Equal(["notification strike 90"], events);
    }

    private sealed class ForcedScheduler : NotificationScheduler
    {
        public string openedBy { get; set; } = "";
        public void replaceAll(IReadOnlyList<NotificationResult> notifications) { }
    }

    /// <summary>
    /// Keeps both callbacks instead of showing anything, so a test can press a message or let it
    /// fail when it likes.
    /// </summary>
    private sealed class ForcedDesktop() : DesktopMessage(Editions.CRAZY_EIGHTS.mainGameConfig)
    {
        public List<(string title, Action pressed, Action failed)> shown { get; } = [];
        public override void show(string title, string text, Action pressed, Action failed) => shown.Add((title, pressed, failed));
    }

    private sealed class NamesOfEvents(List<string> events) : AnalyticsService
    {
        public void checkDependencies(Action<string> answer) => answer(AnalyticsService.AVAILABLE);

        /// <summary>
        /// First() throws when a parameter is missing, so an event without a name or an amount
        /// can't pass unnoticed.
        /// </summary>
        public void logEvent(string name, IReadOnlyList<(string name, object value)> parameters) =>
            events.Add($"{name} {parameters.First(each => each.name == "name").value} {parameters.First(each => each.name == "amount").value}");

        public void logException(Exception exception) { }
    }
}
