/*
 * Checks tables made for one person: those of a race level and those of a mission. Messages go
 * through a QuietServer, which handles them at once and keeps what was sent, so the tests can
 * compare both the answers and their order. The server has room for one table, and the helpers
 * rely on that by taking the first table in the pool. Both kinds of table end in
 * endsWithItsPlayer, which checks that the table stays as long as its player does.
 */
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>Tables that are there for one person and one task, and end with them.</summary>
public class MissionAndRaceTablesTests
{
    private const int PLAYER = 0;

    private readonly QuietServer server = new(1);

    /// <summary>
    /// The player has to be known to the server before he sends anything.
    /// </summary>
    public MissionAndRaceTablesTests() => server.users.addUser(PLAYER);

    [Fact]
    public void aRaceLevelStartsWithItsOwnRulesAndOpponents()
    {
        // Opponents are matched with the computer players by index. The second name, "nobody", is
        // no known picture, so that player is expected to get one beginning with "character_"
        // instead, while his neighbours keep theirs.
        var level = new RaceLevelInitialState
        {
            gameType = "crazy_eights", numPlayers = 3, orderNum = 4, computerSkill = 0.3f,
            settings = new CrazyEightsSettings { moveTimeout = 33, spyingEnabled = false, stackCards = true },
            opponents = ["avatar_7", "nobody", "avatar_9", "avatar_1", "avatar_1", "avatar_1", "avatar_1", "avatar_1", "avatar_1"],
        };
        server.ask<Message>(new StartRaceGameSrvMsg { raceId = "spring", level = level }, PLAYER);
        // A single request has to join, seat and start the player, in this order, without further
        // messages from him.
        Assert.Equal(
            [typeof(JoinMove), typeof(SeatOnPlaceMove), typeof(StartGameMove)], server.heard.Select(entry => entry.message.GetType()));
        CardServerGameModel table = Assert.Single(server.pool.allGames()).model;
        Assert.Equal((0.3f, 33, false), (table.computerSkill, table.settings().moveTimeout, table.settings().spyingEnabled));
        Assert.True(((CrazyEightsSettings)table.settings()).stackCards);
        Assert.Equal(["avatar_7", "avatar_9"], [table.users.computerPlayers[0].imageId, table.users.computerPlayers[2].imageId]);
        Assert.StartsWith("character_", table.users.computerPlayers[1].imageId);
        // The table is in the pool, but a search without a filter must not offer it to others.
        Assert.Empty(server.ask<FindGamesSrvMsg>(new FindGamesSrvMsg(), PLAYER)[0].message.result);
        endsWithItsPlayer();
    }

    [Fact]
    public void aRaceWithoutRoomIsAnswered()
    {
        // Uses up the only place in the pool, so the race can't get a table and the player must
        // hear an error.
        server.addTable(2);
        var request = new StartRaceGameSrvMsg { level = new RaceLevelInitialState { gameType = "crazy_eights", numPlayers = 2 } };
        Assert.Equal(ResultCode.ERROR, server.ask<ResultMessage>(request, PLAYER)[0].message.code);
    }

    [Fact]
    public void aMissionTableTellsItsPlayerHowFarHeIs()
    {
        var mission = new LocalMission
        {
            generalInfo = new MissionGeneralInfo { missionId = 12 }, gameInfo = new MissionGameInfo(), missionConstraints = new MissionConstraints(),
        };
        CardServerGameModel table = server.addTable(2).model;
        table.mission = mission;
        Assert.Equal(12, server.ask<JoinMove>(new JoinMove { gameId = table.id }, PLAYER)[0].message.missionId);
        send<SeatOnPlaceMove>(new SeatOnPlaceMove());
        Assert.Equal(12, Assert.Single(send<LocalMissionUpdateMsg>(new StartGameMove())).message.missionId);
        // Set by hand to spare playing the game: stopping a table in this state has to finish it
        // first, so the finish and the mission's progress are heard before the stop.
        table.status().gameStatus = CardStatus.WAIT_FOR_FINISH;
        send<Message>(new StopGameMove());
        Assert.Equal(
            [typeof(FinishGameMove), typeof(LocalMissionUpdateMsg), typeof(StopGameMove)],
            server.heard.Select(entry => entry.message.GetType()));
        Assert.True(table.missionFinished);
        endsWithItsPlayer();
    }

    /// <summary>Even when he had stopped it behind a result screen.</summary>
    private void endsWithItsPlayer()
    {
        CardServerGame table = server.pool.allGames()[0];
        // The first check must keep the paused table because its player is still there. Once he
        // has left, the second must remove it, although paused is still true.
        table.paused = true;
        server.pool.checkGamesStatus();
        Assert.Single(server.pool.allGames());
        send<LeaveMove>(new LeaveMove());
        server.pool.checkGamesStatus();
        Assert.Empty(server.pool.allGames());
    }

    private List<(int receiver, M message)> send<M>(Move move) where M : Message
    {
        // Fills in the table's id, so callers can pass moves without one. Asking for Message
        // itself gives back everything heard.
        move.gameId = server.pool.allGames()[0].model.id;
        return server.ask<M>(move, PLAYER);
    }
}
