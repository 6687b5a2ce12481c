using core;
using Xunit;

namespace tests;

/// <summary>A server as the program runs it, on a quick clock, and clients that know it only through their messages.</summary>
public sealed class LocalServerTests : IDisposable
{
    private readonly QuickServer server = new(new MemoryStore());

    public void Dispose() => server.Dispose();

    [Fact]
    public void aPersonPlaysAWholeMatch()
    {
        addTable("crazy_eights", "CRAZY_EIGHTS", 2);
        using var client = new WireClient(server.component);
        Assert.Equal(36, client.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg()).token!.Length);
        var profile = new UserInfoServerMsg { user = { name = "Ada", rating = 1500 } };
        Assert.Equal(ResultCode.USER_INITIAL_UPDATE, client.ask<ResultMessage>(profile).code);
        GameInfo listed = Assert.Single(client.ask<FindGamesSrvMsg>(new FindGamesSrvMsg { filter = ["crazy_eights"] }).result);
        Assert.Equal(("CRAZY_EIGHTS", 2, 0), (listed.name, listed.numPlayers, listed.numUsers));

        var player = new WirePlayer(client, listed.id, 0);
        player.sitDown();
        FinishGameMove last = player.playUntil<FinishGameMove>(finish => finish.finishSession);
        Assert.True(last.status!.result.hasTotalWinner());
        Assert.Equal("Ada", Assert.Single(last.users).name);
        player.playUntil<ResetScoreMove>(_ => true);
        StartGameMove next = player.playUntil<StartGameMove>(_ => true);
        Assert.False(next.status!.result.hasTotalWinner());
    }

    [Fact]
    public async Task manyPlayAtOnce()
    {
        int[] tables = [.. Enumerable.Range(1, 6).Select(number => addTable("crazy_eights", "Table " + number, 2 + number).model.id)];
        await Task.WhenAll(tables.Select(table => Task.Run(() => playOneGame(table), TestContext.Current.CancellationToken)));
        Assert.All(tables, table => Assert.Equal(CardStatus.FINISHED, server.games.findGame(table)!.model.status().gameStatus));
    }

    private void playOneGame(int table)
    {
        using var client = new WireClient(server.component);
        var player = new WirePlayer(client, table, 0);
        player.sitDown();
        client.send(new UserInfoServerMsg { user = { name = "Player " + table } });
        player.playUntil<FinishGameMove>(_ => true);
    }

    private CardServerGame addTable(string type, string name, int seats) =>
        server.games.createFixedGame(type, name, seats, "", ServerGameLifecycleParams.LOCAL)!;
}
