/*
 * Loads the client's and the local server's built-in configs and checks that they suit each other
 * and hold what the program relies on. Each test gets freshly loaded objects, since xUnit creates
 * the class anew for each.
 */
using app;
using core;
using Xunit;

namespace tests;

public class BuiltInConfigTests
{
    private readonly Config client = ConfigReader.load(new ResourceTexts(), "configs/client");
    private readonly Config server = ConfigReader.load(new ResourceTexts(), "configs/local_server");

    [Fact]
    public void theClientSpeaksWithTheServerInsideTheProgram()
    {
        // Both ends must name the same protocol version, while only the server's config may call
        // itself a server.
        Assert.Equal((false, server.protocolVersion), (client.isServer, client.protocolVersion));
        Assert.True(client.generalConfig is { maxNumberConnections: > 1, numReaderThreads: > 0, numWriterThreads: > 0 });
        Assert.True(client.clientConfig is { serversConfig.Count: >= 2, inQueueMaxMessages: >= 1000 });
    }

    [Fact]
    public void everySectionThatADownloadIsMergedIntoIsThere()
    {
        ClientConfig own = client.clientConfig;
        // Asks only whether the sections exist, not what they contain.
        Assert.True(own is { adConfig.interstitialStrategyConfig: not null, energyStrategy: not null, connectivityConfig: not null });
    }

    // the client's help for beginners is written into the running server's, which must not grow while tables read it
    [Fact]
    public void bothSidesHelpInTheSameGames()
    {
        Assert.Equal(games(server), games(client));
        // The bar separates the win keys from the mission keys, so a game that moved from one map
        // to the other shows as a difference. The order of the keys counts too.
        static IEnumerable<string> games(Config config) =>
            [.. config.generalConfig.difficultyConfigs.winConfigs!.Keys, "|", .. config.generalConfig.difficultyConfigs.missionConfigs!.Keys];
    }

    [Fact]
    public void everyDayOfAStreakHasItsCoins()
    {
        FreeCoinsConfig coins = client.clientConfig.freeCoinsConfig!;
        // At least seven entries must be above zero, so further ones may be 0; in the weekly list
        // below, none may be.
        Assert.True(coins.dailyCoinsFirstDays!.Split(',').Select(int.Parse).Count(reward => reward > 0) >= 7);
        Assert.All(coins.dailyCoinsWeeks!.Split(','), reward => Assert.True(int.Parse(reward) > 0));
    }
}
