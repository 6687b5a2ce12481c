/*
 * Checks how config texts are read, how a downloaded config is merged into the client's own, and
 * how the help for losing players is calculated. Most tests start from the same built-in text,
 * parsed anew for each of them. The merge has no single rule: some values are ignored, some
 * replace, some are merged field by field, so each assertion fixes the rule for its field.
 */
using System.Text.Json;
using core;
using Xunit;

namespace tests;

public class ConfigTests
{
    /// <summary>
    /// The unknown "somethingNew" must be skipped and not make the text fail.
    /// </summary>
    private const string BUILT_IN = """
        {
          "protocolVersion": 1, "somethingNew": [1, 2],
          "clientConfig": {
            "inQueueMaxMessages": 1000, "requestReviewEnabled": true, "notificationsEnabled": true, "facebookEnabled": false,
            "serversConfig": [{ "address": "local" }, { "address": "a.example", "port": 8899 }],
            "adConfig": { "rewardsNetworks": "one", "interstitialNetworks": "two" },
            "freeCoinsConfig": { "presentBoxCoinsReward": 50, "quickGameReward": 5, "dailyCoinsWeeks": "7" },
            "energyStrategy": { "defaultConfig": { "buildPerMinute": 1.5 }, "configs": [{ "from": 1 }, { "from": 2 }] },
            "connectivityConfig": { "enabled": true, "url": "u", "statusCode": 204 }
          }
        }
        """;

    private readonly ClientConfig own = ConfigReader.parse(BUILT_IN).clientConfig;

    [Fact]
    public void aTextFillsWhatItNamesAndLeavesTheRest()
    {
        Config config = ConfigReader.parse(BUILT_IN);
        Assert.Equal(1, config.protocolVersion);
        // Fields the text does not name keep their defaults: -1 here, and 3 for the consumption
        // below, although its neighbour in the same object is set.
        Assert.Equal(-1, config.serverGameConfig.giftsFrequency);
        Assert.Equal((1.5f, 3f), (own.energyStrategy!.defaultConfig!.buildPerMinute, own.energyStrategy.defaultConfig.quickGameConsumption));
        Assert.Equal(-1, own.freeCoinsConfig!.dailyCoinsEnabled);
    }

    /// <summary>
    /// Each bad text must end in the same exception type, so a caller has one to catch. The last
    /// one is well-formed and is refused for its number alone.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("<html>")]
    [InlineData("{ \"clientConfig\": null }")]
    [InlineData("{ \"protocolVersion\": 300 }")]
    public void aBadTextIsRefused(string text) => Assert.Throws<JsonException>(() => ConfigReader.parse(text));

    [Fact]
    public void aDownloadReplacesOnlyWhatItSets()
    {
        AdConfig ads = own.adConfig!;
        own.update(ConfigReader.parse("""
            { "clientConfig": {
                "inQueueMaxMessages": 1, "facebookEnabled": true, "notificationsEnabled": true,
                "serversConfig": [{ "address": "local" }, { "address": "new" }],
                "adConfig": { "rewardsNetworks": "", "interstitialStrategyConfig": { "configs": [] } },
                "freeCoinsConfig": { "presentBoxCoinsReward": 0, "quickGameReward": -1 },
                "energyStrategy": { "configs": [], "defaultConfig": { "buildPerMinute": 4 } },
                "connectivityConfig": { "url": "v" }
            } }
            """).clientConfig);

        // Both are set in the download and still keep their own values: 1000 is not replaced by 1,
        // nor false by true.
        Assert.Equal((1000, false), (own.inQueueMaxMessages, own.facebookEnabled));
        // The download does not name the first flag, and it turns false; a missing flag counts as
        // false here, not as unset.
        Assert.Equal((false, true), (own.requestReviewEnabled, own.notificationsEnabled));
        Assert.Equal("new", own.serversConfig[1].address);
        // The section is merged in place, so whoever holds the object sees the new values.
        Assert.Same(ads, own.adConfig);
        // An empty text is a value and replaces "one"; a missing one leaves "two".
        Assert.Equal(("", "two"), (ads.rewardsNetworks, ads.interstitialNetworks));
        // An empty list in the download still results in one entry, with an interval of 60000.
        Assert.Equal(60000, Assert.Single(ads.interstitialStrategyConfig!.configs!).interval);
        // Zero replaces 50, while -1 means unset and leaves the 5.
        Assert.Equal((0, 5, "7"), (own.freeCoinsConfig!.presentBoxCoinsReward, own.freeCoinsConfig.quickGameReward, own.freeCoinsConfig.dailyCoinsWeeks));
        // The empty list leaves the two own entries in place, but the default config takes the new
        // 4.
        Assert.Equal((2, 4f), (own.energyStrategy!.configs!.Count, own.energyStrategy.defaultConfig!.buildPerMinute));
        // This section is replaced as a whole: what the download leaves out falls back to false
        // and 0 instead of keeping true and 204.
        Assert.Equal((false, "v", 0), (own.connectivityConfig!.enabled, own.connectivityConfig.url, own.connectivityConfig.statusCode));
    }

    [Fact]
    public void anEmptyDownloadAndTheOwnRecordKeepTheServers()
    {
        own.update(new ClientConfig());
        // Merging a config into itself must not empty the server list, as clearing the target
        // before reading the source would.
        own.update(own);
        Assert.Equal("a.example", own.serversConfig[1].address);
    }

    /// <summary>
    /// The tries are difference times impact divided by duration, rounded: 3 * 7 / 10 is 2.1 and
    /// gives 2. A difference below zero gives 0, and so does a duration of 0, without a division
    /// error.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 5, 2)] // 2.5 goes to the even neighbour
    [InlineData(1, 2, 7, 4)] // so does 3.5
    [InlineData(3, 10, 7, 2)]
    [InlineData(0, 10, 7, 0)]
    [InlineData(-4, 10, 7, 0)]
    [InlineData(3, 0, 7, 0)]
    public void helpGrowsWithTheMissingWins(int difference, int duration, int impact, int tries)
    {
        // Deals and draws follow the same formula, each with its own impact field.
        Assert.Equal(tries, new DifficultyConfig { duration = duration, dynImpact = impact }.calcDealTries(difference));
        Assert.Equal(tries, new DifficultyConfig { duration = duration, drawImpact = impact }.calcDrawTries(difference));
    }

    [Fact]
    public void difficultyIsMergedByGameType()
    {
        var local = new GeneralConfig { difficultyConfigs = { winConfigs = new() { ["a"] = new() { fixImpact = 1 }, ["b"] = new() { fixImpact = 2 } } } };
        // Only "b" is named, so "a" stays as it was. The null mission map is tolerated, and a game
        // without an entry gets a config with an impact of 0.
        local.update(new GeneralConfig { difficultyConfigs = new() { winConfigs = new() { ["b"] = new() { fixImpact = 3 } }, missionConfigs = null } });
        Assert.Equal((1, 3, 0), (local.difficultyConfigs.findWinConfig("a").fixImpact, local.difficultyConfigs.findWinConfig("b").fixImpact,
            local.difficultyConfigs.findMissionConfig("b").fixImpact));
    }
}
