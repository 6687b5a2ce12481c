/*
 * Checks how a downloaded configuration reaches a running client: it is fetched, merged into the
 * live Config, stored, and passed on to the services that depend on it. Tests publish text under a
 * URL of the edition, move the test clock by hand and call fixedTick() or updateConfig().
 * Downloads finish later, so settle() waits for a condition before the assertions go on. xUnit
 * builds a new instance for each case, so clock, store and published files start afresh. The later
 * tests cover news marks, which live in the store, and the limits of reading from a folder.
 */
using client;
using core;
using Xunit;

namespace tests;

public sealed class ConfigLoaderTests : IDisposable
{
    /// <summary>
    /// The test clock counts milliseconds, so an advance in minutes is multiplied by this.
    /// </summary>
    private const int MINUTE_MS = 60_000;

    private readonly ClientServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// Reads through to the live Config at each call, so a condition given to settle() sees a merge
    /// as soon as it has happened.
    /// </summary>
    private int reward => services.get<Config>().clientConfig.freeCoinsConfig!.presentBoxCoinsReward;

    /// <summary>
    /// The ticks come 29 and 31 minutes after the first download, so the half hour lies between
    /// them. A repeat at 29 minutes would let 44 in too early and break the check for 33.
    /// </summary>
    [Fact]
    public void aDownloadIsMergedStoredAndRepeatedAfterHalfAnHour()
    {
        publish(33);
        services.get<ConfigLoader>().fixedTick();
        services.settle(() => reward == 33 && services.get<SettingsStorage>().lastDownloadedConfig.Contains("33"));

        publish(44);
        services.time.now += 29 * MINUTE_MS;
        services.get<ConfigLoader>().fixedTick();
        services.time.now += 2 * MINUTE_MS;
        Assert.Equal(33, reward);
        services.get<ConfigLoader>().fixedTick();
        services.settle(() => reward == 44);
    }

    /// <summary>
    /// The null row publishes nothing, so the download itself fails; the others deliver a login
    /// page, JSON cut off in the middle and an empty text. In each case the stored 55 has to take
    /// effect and stay stored unchanged.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("<html>Please log in</html>")]
    [InlineData("""{ "clientConfig": { "freeCoinsConfig": { "presentBox""")]
    [InlineData("")]
    public void aBadDownloadLeavesTheLastGoodOneInForceAndIsTriedAgainSoon(string? content)
    {
        services.get<SettingsStorage>().lastDownloadedConfig = config(55);
        if (content != null)
        {
            services.publish(Editions.CRAZY_EIGHTS.mainGameConfig.configUrl, content);
        }
        services.get<ConfigLoader>().fixedTick();
        services.settle(() => reward == 55);
        Assert.Equal(config(55), services.get<SettingsStorage>().lastDownloadedConfig);

        publish(66);
        // Five minutes are far less than the usual half hour, so this passes only if a failure
        // shortens the wait.
        services.time.now += 5 * MINUTE_MS;
        services.get<ConfigLoader>().fixedTick();
        services.settle(() => reward == 66);
    }

    [Fact]
    public void theServicesAndTheServerInsideHearOfIt()
    {
        services.get<Config>().serverGameConfig.giftsFrequency = 7;
        services.get<OnlineConnectionManager>().updateConfig(new ServerConnectionConfig { address = "127.0.0.1" });
        var lists = new IntroConfig { landscape = "a,b", portraitOffline = "race", portraitOnline = "" };

        services.get<ConfigLoader>().updateConfig(new Config { clientConfig = new() { requestReviewEnabled = true, introConfig = lists } });
        // The second update leaves requestReviewEnabled out, which has to switch the question off
        // again. It repeats the same card lists, so the two updates together may post just one
        // UPDATE_MENUS.
        services.get<ConfigLoader>().updateConfig(new Config { clientConfig = new() { introConfig = lists } });

        Assert.True(services.get<OnlineConnectionManager>().isConfigured);
        Assert.False(services.get<RateManager>().requestReviewEnabled);
        Assert.Equal(7, services.get<ServerComponent>().serverConfig().serverGameConfig.giftsFrequency);
        Assert.Equal(["a", "b"], services.get<IntroCardsConfig>().introCardsLists(hasServer: false).landscape);
        Assert.Single(services.posted().OfType<GameMovesProcedureMessage>(), message => message.action == GameMovesProcedureMessage.Action.UPDATE_MENUS);
    }

    [Fact]
    public void remindersAreFetchedWhenTheirVersionIsAnotherOne()
    {
        services.publish(Editions.CRAZY_EIGHTS.mainGameConfig.notificationsUrl, "1001[9:1000[general::3]]\n");
        services.publish(Editions.CRAZY_EIGHTS.mainGameConfig.notificationsTranslationsUrl, "en.general.title: Come back\n");

        services.get<ConfigLoader>().updateConfig(new Config { notificationsVersion = "9" });

        // Rules and translations are two separate downloads, so both have to be waited for.
        services.settle(() => services.get<NotificationsManager>().strategy.version == "9"
            && services.get<NotificationLocalization>().t("general.title") == "Come back");
        Assert.False(services.get<NotificationsManager>().needsUpdate("9"));
    }

    [Fact]
    public void newQuestsAreMarkedFromTheNextStartUntilThePlayerLooks()
    {
        Server server = services.get<ServerComponent>().server();
        server.start();
        server.stop();
        services.publish(Editions.CRAZY_EIGHTS.mainGameConfig.questUrl, "828[2::827[sea:sea:1:::0]~827[sky:sky:2:::0]]\n");

        services.get<ConfigLoader>().updateConfig(new Config { questVersion = "2" });
        services.settle(() => services.get<ServerComponent>().questManager().questConfig?.quests.Count == 2
            && services.store.hasKey("new_content_pending_items"));
        // In the run that fetched the quests nothing is marked yet; the marks wait in the store
        // for the next start.
        Assert.False(services.get<NewContent>().shouldDisplayNewContent("quest_list_sea"));

        // A new NewContent over the same store stands for a restart. The second one shows that the
        // click on sea was stored, while sky stays marked.
        var restarted = new NewContent(services.store, services.get<GameConfig>());
        restarted.userClickedOnNewContent("quest_list_sea");
        restarted = new NewContent(services.store, services.get<GameConfig>());
        Assert.Equal((true, false, true), (restarted.shouldDisplayNewContent("intro_quest"),
            restarted.shouldDisplayNewContent("quest_list_sea"), restarted.shouldDisplayNewContent("quest_list_sky")));
    }

    [Fact]
    public void aVersionTellsItsNewsOnce()
    {
        var updated = new NewContent(services.store, new EditionWithNews());
        Assert.True(updated.shouldDisplayNewContent("intro_quest"));
        updated.userClickedOnNewContent("intro_quest");
        Assert.False(new NewContent(services.store, new EditionWithNews()).shouldDisplayNewContent("intro_quest"));
    }

    /// <summary>
    /// Assert.Throws accepts the exact type alone, so a subclass such as FileNotFoundException
    /// would fail the test, even for the file that is merely missing.
    /// </summary>
    [Theory]
    [InlineData("../../etc/passwd")]
    [InlineData("/etc/passwd")]
    [InlineData("missing")]
    public void nothingOutsideOfTheFolderIsRead(string file) =>
        Assert.Throws<IOException>(() => new RemoteFiles().load("resources/storage", file));

    private void publish(int boxReward) => services.publish(Editions.CRAZY_EIGHTS.mainGameConfig.configUrl, config(boxReward));

    private static string config(int boxReward) =>
        $$"""{ "clientConfig": { "freeCoinsConfig": { "presentBoxCoinsReward": {{boxReward}} } } }""";

    private class EditionWithNews : CrazyEightsGameConfig
    {
        public override string[] newInThisVersion => ["intro_quest"];
    }
}
