/*
 * Runs a whole server with its own threads and a fast clock, and plays against it through client
 * connections. One test plays matches at a single table until each option has been met, one plays
 * at six tables in parallel, and one has five people use the missions at once. Tables are added
 * directly to the server's games, while the people join, play and ask through a WireClient. Each
 * test case gets its own QuickServer, as xUnit makes a new instance of the class for it, and
 * Dispose stops that server.
 */
using core;
using Xunit;

namespace tests;

/// <summary>A server as the program runs it, on a quick clock, and clients that know it only through their messages.</summary>
public sealed class LocalServerTests : IDisposable
{
    /// <summary>
    /// Ends the loop of matches if some option never comes up, which would otherwise keep the test
    /// running for good.
    /// </summary>
    private const int MOST_MATCHES = 20;
    private const int PEOPLE = 5;
    private const int MISSIONS_EACH = 40;
    private static readonly List<string> GAMES = ["crazy_eights", "crazy_2vs2"];

    private readonly QuickServer server = new(new MemoryStore());

    public void Dispose() => server.Dispose();

    /// <summary>The rules change from game to game, so that each option is on and off, and every booster gets its turn.</summary>
    [Theory]
    [InlineData("crazy_eights", 2)]
    [InlineData("crazy_eights", 3)]
    [InlineData("crazy_eights", 4)]
    [InlineData("crazy_eights", 5)]
    [InlineData("crazy_eights", 6)]
    [InlineData("crazy_eights", 7)]
    [InlineData("crazy_eights", 8)]
    [InlineData("crazy_2vs2", 4)]
    [InlineData("crazy_2vs2", 6)]
    [InlineData("crazy_2vs2", 8)]
    public void aPersonPlaysAWholeMatch(string gameType, int seats)
    {
        addTable(gameType, "TABLE", seats);
        using var client = new WireClient(server.component);
        Assert.Equal(36, client.ask<ReconnectTokenServerMsg>(new ReconnectTokenServerMsg()).token!.Length);
        var profile = new UserInfoServerMsg { user = { name = "Ada", rating = 1500 } };
        Assert.Equal(ResultCode.USER_INITIAL_UPDATE, client.ask<ResultMessage>(profile).code);
        GameInfo listed = Assert.Single(client.ask<FindGamesSrvMsg>(new FindGamesSrvMsg { filter = [gameType] }).result);
        Assert.Equal(("TABLE", seats, 0), (listed.name, listed.numPlayers, listed.numUsers));

        // Takes seat 0 and keeps a record in missing of what has not been accepted yet; this
        // record decides how many matches are played.
        var player = new TrickyPlayer(client, listed.id, 0, seats);
        FinishGameMove last;
        int matches = 0;
        do
        {
            // Games that don't end the session are played through, so this returns at the end of a
            // match, when somebody must have reached the total.
            last = player.playUntil<FinishGameMove>(finish => finish.finishSession);
            Assert.True(last.status!.result.hasTotalWinner());
            // The order matters: the score is reset first, and the next start must then show a
            // result without a total winner.
            player.playUntil<ResetScoreMove>(_ => true);
            Assert.False(player.playUntil<StartGameMove>(_ => true).status!.result.hasTotalWinner());
            // Counts before it compares, so 19 matches may pass and the 20th fails, with the
            // missing options in the message.
            Assert.True(++matches < MOST_MATCHES, "never accepted: " + player.missing);
        }
        while (player.missing.Length > 0);
        Assert.Equal("Ada", Assert.Single(last.users).name);
    }

    [Fact]
    public async Task manyPlayAtOnce()
    {
        // Six tables with 3 to 8 seats. The array is filled at once, so all tables exist before
        // the first player starts.
        int[] tables = [.. Enumerable.Range(1, 6).Select(number => addTable("crazy_eights", "Table " + number, 2 + number).model.id)];
        await Task.WhenAll(tables.Select(table => Task.Run(() => playOneGame(table), TestContext.Current.CancellationToken)));
        Assert.All(tables, table => Assert.Equal(CardStatus.FINISHED, server.games.findGame(table)!.model.status().gameStatus));
    }

    /// <summary>Some play missions while others throw them away.</summary>
    [Fact]
    public async Task missionsServeManyAtOnce()
    {
        using var client = new WireClient(server.component);
        // the server makes those of the day soon after its start
        Wait.until(() => missionsOf(client).Count > 0);
        // Each person has a connection of his own, and their requests meet in the server in no
        // fixed order.
        await Task.WhenAll(Enumerable.Range(0, PEOPLE).Select(person => Task.Run(() => playMissions(person), TestContext.Current.CancellationToken)));
        // Eight different quests must be left after all the renewing; a lost or doubled one would
        // change the count.
        Assert.Equal(8, missionsOf(client).Select(mission => mission.generalInfo.questId).Distinct().Count());
        // What goes wrong on the server's threads doesn't fail a test by itself, so the collected
        // exceptions are looked at here.
        Assert.Empty(server.component.serverNonFatalExceptions().fetchExceptions());
    }

    private void playMissions(int person)
    {
        using var client = new WireClient(server.component);
        for (int i = 0; i < MISSIONS_EACH; i++)
        {
            // Person 0 asks for new missions in rounds 0, 3, 6 and so on up to 39, which makes 14
            // times; the others just read the list.
            List<LocalMission> missions = person == 0 && i % 3 == 0
                ? client.ask<FindLocalMissionsMsg>(new RequestNewDailyMissionsMsg { gameTypes = GAMES }).missions
                : missionsOf(client);
            Assert.Equal(8, missions.Count);
            // Goes round the eight missions five times in 40 rounds. Person 0 may have replaced
            // the list since it was read, so the id can be out of date when the server gets it.
            int mission = missions[i % missions.Count].generalInfo.missionId;
            // Nobody waits for the answers to these, which lets requests pile up. Even rounds join
            // and odd ones restart.
            client.send(i % 2 == 0 ? new JoinGameForMissionMsg { missionId = mission } : new RestartMissionMsg { missionId = mission });
            client.send(new ExtendMissionMsg { missionId = mission, extension = 1 });
        }
    }

    private static List<LocalMission> missionsOf(WireClient client) =>
        client.ask<FindLocalMissionsMsg>(new FindLocalMissionsMsg { questPrefix = "daily_mission_", gameTypes = GAMES }).missions;

    private void playOneGame(int table)
    {
        using var client = new WireClient(server.component);
        var player = new WirePlayer(client, table, 0);
        client.send(new UserInfoServerMsg { user = { name = "Player " + table } });
        // Any finish will do, so this returns after the first game and not after a whole match.
        player.playUntil<FinishGameMove>(_ => true);
    }

    private CardServerGame addTable(string type, string name, int seats) =>
        server.games.createFixedGame(type, name, seats, ServerGameLifecycleParams.LOCAL)!;
}
