/*
 * Plays moves into a table on a worker thread while the test thread keeps reading the same table
 * through turn hints, player info and the menus. The four moves of a round cancel each other out,
 * so the number of cards and of users at the end must equal that at the start. An exception on the
 * worker is kept in a local and checked after the thread has ended.
 */
using client;
using core;
using crazyeights;
using Microsoft.Extensions.DependencyInjection;
using Xunit;

namespace tests;

[Collection("client")]
public sealed class TableReadersTests
{
    private const int MESSAGES = 200_000;

    [Fact]
    public void whoComesAndGoesAndWhatIsPlayedDisturbsNoMenuOrHint()
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2);
        player.waitForPlayable();
        using var errors = new LoggedErrors();
        ClientModel table = player.table!;
        int deck = table.numCards();
        var turn = player.get<CrazyEightsTurn>();
        var moves = ActivatorUtilities.CreateInstance<CrazyEightsClientMoveProcessor>(player.get<IServiceProvider>(), table);
        string card = table.playerCards(0).cards[0];
        Exception? failure = null;
        var worker = new Thread(() => failure = Record.Exception(() =>
        {
            // The counter stands for messages, four a round, so 200,000 make 50,000 rounds. Since
            // i % 12 is 0, 4 or 8, the guests' ids are 100, 104 and 108 in turn.
            for (int i = 0; i < MESSAGES; i += 4)
            {
                int guest = 100 + i % 12;
                moves.process(new JoinMove { userId = guest, users = [new ClientUser { id = guest, name = "Guest" }] });
                moves.process(new CrazyEightsDropCardMove { place = 0, card = card });
                // Gives the dropped card back to seat 0, so that the next round can drop the same
                // card again.
                moves.process(new CrazyEightsDrawCardMove
                {
                    addToDealBox = { card }, draws = { new CrazyEightsDraw { drawer = 0, cards = { card } } },
                });
                moves.process(new LeaveMove { userId = guest, newOperatorId = -1 });
            }
        }));
        worker.Start();
        while (worker.IsAlive)
        {
            _ = (turn.validDrops(), turn.bestCard(), turn.canChangeColor, turn.opponentsHaveFewCards(1));
            Assert.Equal("Player", table.playerInfo(0)!.name);
            Assert.Equal(-1, table.operatorId());
            player.get<MenuManager>().update();
        }
        Assert.Null(failure);
        Assert.Equal((deck, 1), (table.numCards(), table.users.Count));
        Assert.Empty(errors.lines);
    }
}
