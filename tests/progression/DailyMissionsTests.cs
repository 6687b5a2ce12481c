/*
 * Checks how daily missions are made, until when they are valid and how a mission answers to
 * moves. The first tests use a factory or a quiet server whose clock is set by hand; the later
 * ones pass moves and a test table's model straight to processMove. Time is in milliseconds, so
 * 100 * DAY is the first moment of day 100.
 */
using core;
using crazyeights;
using Xunit;

namespace tests;

public class DailyMissionsTests
{
    private const long DAY = 86400000;
    private const long HOUR = DAY / 24;

    [Fact]
    public void everyDayHasEightMissions()
    {
        var time = new ManualTime();
        time.now = 100 * DAY;
        var factory = new MissionsFactory(time);
        CrazyEightsInitializer.registerMissions(new MissionObjectiveProcessorPool(), factory);
        List<LocalMission> missions = factory.createMissions(["crazy_eights", "crazy_2vs2"]);
        Assert.Equal([1, 1, 1, 1, 2, 2, 2, 2], missions.Select(mission => mission.objectives.Count));
        Assert.Equal(4, missions.Take(4).Select(mission => mission.objectives[0].objectiveType).Distinct().Count());
        // Index 0 has difficulty 1/8; index 7 has 8/8 and, alone of the eight, a treasure of 50
        // coins. The clock stands at 100 * DAY, so validity ends at the next midnight, 101 * DAY.
        Assert.Equal(
            Enumerable.Range(0, 8).Select(i => ("daily_mission_" + i, (i + 1) / 8f, 101 * DAY, i == 7 ? 50 : 0)),
            missions.Select(mission => mission.generalInfo)
                .Select(info => (info.questId, info.difficulty, info.validUntil, info.treasure?.coins ?? 0)));
        Assert.Equal([0, 1], missions.Skip(4).Take(2).Select(mission => mission.opponents.Count));
    }

    [Fact]
    public void aClockThatWasSetForwardOnceLeavesNoOldMissions()
    {
        var server = new QuietServer();
        long today = server.time.today();
        // In the third round the clock is back at today while the missions of day 30 are still
        // valid for a month. They must go nevertheless, or they would stay beside the new ones and
        // the count would exceed 8.
        foreach (int day in new[] { 0, 30, 0 })
        {
            server.time.clockSet = day * DAY;
            server.time.now += 2000;
            server.missionsManager.check();
            Assert.All(server.missions.allMissions(), mission => Assert.Equal((today + day + 1) * DAY, mission.generalInfo.validUntil));
        }
        Assert.Equal(8, server.missions.allMissions().Count);
    }

    /// <summary>Five in the morning in Vienna is still yesterday in New York.</summary>
    [Fact]
    public void whoTravelsWestKeepsTheMissionsOfHisDayUntilTheirOwnEnd()
    {
        var server = new QuietServer();
        server.time.now = 100 * DAY + 5 * HOUR;
        server.missionsManager.check();
        List<LocalMission> begun = server.missions.allMissions();
        // Day 100, 05:00 becomes day 99, 23:00 by the local clock, and the missions of day 100
        // must stay. After 24 hours it is 23:00 of day 100, still before their end at 101 * DAY.
        // Two hours more make it 01:00 of day 101, and none of them may remain.
        server.time.localAhead = -6 * HOUR;
        foreach (int hours in new[] { 0, 24 })
        {
            server.time.now += hours * HOUR + 2000;
            server.missionsManager.check();
            Assert.Equal(begun, server.missions.allMissions());
        }
        server.time.now += 2 * HOUR;
        server.missionsManager.check();
        Assert.Empty(begun.Intersect(server.missions.allMissions()));
    }

    /// <summary>Objectives of type 108 ask for the end of a game with too many changes of the colour.</summary>
    [Theory]
    [InlineData(new[] { 9 }, 0, true)]
    [InlineData(new[] { 9, 0 }, 0, false)]
    [InlineData(new[] { 9, 0 }, 5, true)]
    [InlineData(new int[0], 0, false)]
    public void aGameEndsEarlyOnlyWhenNothingOpenNeedsIt(int[] changes, int pointsOfLast, bool expected)
    {
        var processors = new MissionObjectiveProcessorPool();
        CrazyEightsInitializer.registerMissions(processors, new MissionsFactory(new core.Timer()));
        var mission = new LocalMission(processors)
        {
            missionConstraints = new MissionConstraints(),
            objectives = [.. changes.Select(count =>
                new MissionMatchPointsObjective { objectiveType = 108, targetPoints = 5, targetMatchPoints = 3, matchPoints = count })],
        };
        if (pointsOfLast > 0)
        {
            mission.objectives[^1].points = pointsOfLast;
        }
        CardServerGameModel table = new TestTable(new CrazyEightsModelConfig(), 2).table.model;
        // With a target of 3 changes, 9 is enough and 0 is not. For 9 and 0 the second objective
        // still needs the game, unless its points have reached the target of 5. A mission without
        // objectives does not end the game either.
        Assert.Equal(expected, mission.processMove(table, new CrazyEightsDrawCardMove()).finishGame);
    }

    [Fact]
    public void onlyThePersonsMovesAreAttempts()
    {
        CardServerGameModel table = new TestTable(new CrazyEightsModelConfig(), 2).table.model;
        var mission = new LocalMission { missionConstraints = new MissionConstraints() };
        // Each round has a move from place 0, one from place 1 and a finish. Place 1 is not
        // counted, so the one first try gives 1 move and 1 match, and the two second tries give 2
        // of each.
        foreach (bool isSecondTry in new[] { false, true, true })
        {
            table.missionSecondTry = isSecondTry;
            mission.processMove(table, new CrazyEightsDropCardMove { place = 0 });
            mission.processMove(table, new CrazyEightsDropCardMove { place = 1 });
            mission.processMove(table, new FinishGameMove());
        }
        MissionConstraints counted = mission.missionConstraints;
        Assert.Equal((1, 1), (counted.moveAttempts, counted.matchAttempts));
        Assert.Equal((2, 2), (counted.secondTryMoveAttempts, counted.secondTryMatchAttempts));
    }
}
