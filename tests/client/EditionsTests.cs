/*
 * Starts the whole program once for each name in app.Games.names and compares what it offers with
 * that edition's own configuration. The running services are read in turn: tables on the server,
 * texts, items on sale and their prices, then the missions of the quests with their pictures. Each
 * run has a fresh MemoryStore, so nothing stored carries over from the edition before.
 */
using art;
using client;
using core;
using Xunit;

namespace tests;

/// <summary>Every edition starts in this one process, as its own program would.</summary>
[Collection("client")]
public class EditionsTests
{
    public static TheoryData<string> names => new(app.Games.names);

    [Theory]
    [MemberData(nameof(names))]
    public void anEditionHasItsOwnTablesTextsPricesAndLevels(string mainGame)
    {
        var store = new MemoryStore();
        using var running = new RunningApp(store, mainGame: mainGame);
        running.waitFor(() => running.isOpen);
        GameConfigs games = running.get<GameConfigs>()!;
        Assert.Equal(mainGame, games.mainGame);
        foreach (QuickGame game in games.main.quickGames)
        {
            // The list of tables may fill only while the program runs, so each one is waited for.
            running.waitFor(() => running.get<ServerGameInfos>()!.gamesOnServer(0).Any(table => table.name == game.tableName));
            Assert.NotEqual(game.name, Loc.t(game.name));
        }
        string other = app.Games.names.First(name => name != mainGame);
        IEnumerable<string> sold = running.get<TimedItems>()!.sold.Select(item => item.id);
        // Both sides are sorted, so that only the ids and their number count, not their order.
        Assert.Equal(games.mainGameConfig.itemsConfig.Select(booster => booster.id).Order(), sold.Order());
        Assert.DoesNotContain(sold, item => item.StartsWith(other));
        Assert.All(running.get<TimedItems>()!.sold.Where(item => item.id.StartsWith(mainGame)),
            item => Assert.NotNull(running.get<PricingManager>()!.find<ItemPricing>(item.id)));
        Art art = app.Games.artOf(mainGame);
        Assert.All(running.get<ServerComponent>()!.questManager().questConfig!.quests.SelectMany(quest => quest.missions), level =>
            Assert.All(running.get<LocalMissionCalculators>()!.processResult(level, secondTry: false).objectives, objective =>
            {
                // A title that still contains its key has found no text.
                Assert.DoesNotContain("mission.name", objective.title);
                Assert.NotNull(art.picture(objective.iconResource));
            }));
    }
}
