/*
 * Checks that unusable values in a published client configuration are left out, while usable ones
 * beside them take effect. load() wraps a fragment of JSON in a full configuration, publishes it
 * and ticks the loader until the download is stored; the tests then look at the live Config, the
 * store and the log. Logger.sink is shared by the process, so it is swapped for a recording one
 * during each test and put back afterwards.
 */
using System.Text.Json;
using client;
using core;
using Xunit;

namespace tests;

/// <summary>A slip in a published configuration reaches no player: what was in force stays, and one line of the log names it.</summary>
[Collection("client")]
public sealed class PublishedConfigTests : IDisposable
{
    private const string CARDS = "intro_config";

    /// <summary>
    /// Field initializers run before the constructor's body, so this catches the real sink before
    /// it is replaced.
    /// </summary>
    private readonly LogSink? realSink = Logger.sink;
    private readonly LogLines log = new();
    private readonly ClientServices services = new();

    public PublishedConfigTests() => Logger.sink = log;

    public void Dispose()
    {
        Logger.sink = realSink;
        services.Dispose();
    }

    /// <summary>
    /// The values fail in different ways: mixed separators, an empty list, a number out of range, a
    /// wrong type, a null entry. 1e39 is valid JSON but lies beyond the largest float, about
    /// 3.4e38.
    /// </summary>
    [Theory]
    [InlineData("freeCoinsConfig", "dailyCoinsFirstDays", "\"10;15,20\"")]
    [InlineData("freeCoinsConfig", "dailyCoinsWeeks", "\"\"")]
    [InlineData("freeCoinsConfig", "presentBoxCoinsReward", "600000000")]
    [InlineData("freeCoinsConfig", "presentBoxCoinsBaking", "14400")]
    [InlineData("freeCoinsConfig", "quickGameReward", "\"many\"")]
    [InlineData("introConfig", "landscape", "\"quickgame\"")]
    [InlineData("introConfig", "portraitOffline", "\"tour,multi\"")]
    [InlineData("adConfig", "interstitialDistribution", "\"often\"")]
    [InlineData("adConfig", "interstitialStrategyConfig", "{ \"configs\": [{ \"interval\": -1 }] }")]
    [InlineData("connectivityConfig", "enabled", "true")]
    [InlineData("energyStrategy", "defaultConfig", "{ \"buildPerMinute\": 0 }")]
    [InlineData("energyStrategy", "configs", "[null]")]
    [InlineData("energyStrategy", "configs", "[{ \"questJoin\": 1e39 }]")]
    public void anOddValueLeavesTheOneInForce(string section, string name, string value)
    {
        ClientConfig config = services.get<Config>().clientConfig;
        config.introConfig = new IntroConfig();
        // Comparing the whole object as JSON also catches a change to a field next to the odd one.
        string before = JsonSerializer.Serialize(config);

        load($$"""{ "{{section}}": { "{{name}}": {{value}} }, "requestReviewEnabled": true, "notificationsEnabled": true }""");

        Assert.Equal(before, JsonSerializer.Serialize(config));
        Assert.Equal("", services.store.getString(CARDS));
        Assert.Single(log.lines, line => line.Contains("makes no sense"));
    }

    /// <summary>
    /// In the first row the expected true is the value already in force, since "yes" can't be read
    /// as one. In the second the 7 replaces a whole section, and the quickGameReward of 20 has to
    /// survive. In the third neither server entry is usable, so no connection gets configured.
    /// </summary>
    [Theory]
    [InlineData("\"requestReviewEnabled\": \"yes\"")]
    [InlineData("\"requestReviewEnabled\": true, \"freeCoinsConfig\": 7")]
    [InlineData("\"requestReviewEnabled\": true, \"serversConfig\": [{}, { \"address\": \"a.example\", \"port\": 0 }]")]
    public void whatStandsBesideItCounts(string odd)
    {
        load($$"""{ {{odd}}, "notificationsEnabled": true, "introConfig": { "landscape": "daily,new" } }""");

        Assert.True(services.get<Config>().clientConfig is { requestReviewEnabled: true, notificationsEnabled: true, freeCoinsConfig.quickGameReward: 20 });
        Assert.False(services.get<OnlineConnectionManager>().isConfigured);
        Assert.Equal(["daily", "new"], services.get<IntroCardsConfig>().introCardsLists(hasServer: false).landscape);
    }

    [Fact]
    public void cardsWithoutAWayToPlayAreForgottenAtTheNextStart()
    {
        var store = new MemoryStore();
        // The store is filled before the client is built, because the lists are read at the start.
        // The landscape list stored here has no quest, so finding it there shows that other lists
        // took over.
        store.setString(CARDS, "quickgame|quest|");
        using var player = new ClientServices(store);
        Assert.Contains("quest", player.get<IntroCardsConfig>().introCardsLists(hasServer: false).landscape);
    }

    private void load(string clientConfig)
    {
        services.publish(Editions.CRAZY_EIGHTS.mainGameConfig.configUrl, $$"""{ "pricingVersion": "1", "clientConfig": {{clientConfig}} }""");
        services.get<PricingUpdater>().updateWithLocal();
        services.get<ConfigLoader>().fixedTick();
        // Waits for the stored download rather than for a changed value, since in many rows
        // nothing may change.
        services.settle(() => services.get<SettingsStorage>().lastDownloadedConfig.Length > 0);
    }
}
