/*
 * Drives missions through a quiet server as a single player: joining and leaving tables, second
 * tries, claims, searches and the change of days. The helpers ask, find and join send messages,
 * while passTime moves the clock and runs the missions manager's check. Tables that have emptied
 * are cleared by calling the pool's checkGamesStatus, a separate step. The constructor adds the
 * player and makes the first check, so the eight daily missions are there when a test begins;
 * addLevel puts quests beside them.
 */
using core;
using Xunit;

namespace tests;

/// <summary>What a player may ask of his missions, and what becomes of them when days pass.</summary>
public class MissionServerTests
{
    private const int PLAYER = 0;
    private const long DAY = 86400000;
    private const int LONGEST_WAIT_MS = 30000;
    private static readonly List<string> GAMES = ["crazy_eights", "crazy_2vs2"];

    private readonly QuietServer server = new();

    public MissionServerTests()
    {
        server.users.addUser(PLAYER);
        server.missionsManager.check();
    }

    /// <summary>
    /// Read anew at each use, so a test that compares before and after must first keep what it
    /// found.
    /// </summary>
    private List<LocalMission> all => server.missions.allMissions();

    [Fact]
    public void everyDayBringsNewMissionsAndKeepsTheQuests()
    {
        LocalMission quest = addLevel("sea1");
        LocalMission old = all[0];
        CardServerGame table = join(old);
        // Two days end the old daily missions even though one is being played. Eight new ones and
        // the quest make 9, and the player is taken from the table, which lets the pool drop it.
        passTime(2 * DAY);
        Assert.DoesNotContain(old, all);
        Assert.Contains(quest, all);
        Assert.Equal(9, all.Count);
        Assert.Empty(table.model.users.findAllUsers());
        server.pool.checkGamesStatus();
        Assert.Null(server.pool.game(table.model.id));
        // A further check on the same day must add nothing to the 9.
        passTime(2000);
        Assert.Equal(9, all.Count);
        Assert.Empty(server.failures.fetchExceptions());
    }

    /// <summary>Days by which the clock jumps, and whether the mission may be finished.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    [InlineData(-3, true)]
    public void midnightBringsNewMissionsAndEndsNobodysGame(int days, bool playsOn)
    {
        LocalMission played = all[0];
        CardServerGame table = join(played);
        // The jump goes into clockSet, while passTime moves now by two seconds. One day forward or
        // three days back leaves the played mission and its player in place; three days forward
        // removes both.
        server.time.clockSet = days * DAY;
        passTime(2000);
        Assert.Equal((playsOn, playsOn ? 1 : 0), (all.Contains(played), table.model.users.size()));
        // A mission kept for its player's sake must not turn up as a ninth in the search. Once he
        // has left, the table is cleared and 70 seconds have passed, it has to be gone from the
        // full list as well.
        Assert.Equal(8, find(new FindLocalMissionsMsg { questPrefix = "daily_mission_", gameTypes = GAMES }));
        ask(new LeaveMove(table.model.id));
        server.pool.checkGamesStatus();
        passTime(70000);
        Assert.Equal(8, all.Count);
    }

    /// <summary>The program may be killed the moment after.</summary>
    [Fact]
    public void whatThePlayerHasHadIsSavedAtOnce()
    {
        LocalMission level = addLevel("sea1");
        ask(new ClaimRewardMissionMsg { missionId = level.generalInfo.missionId });
        // The store holds one mission per line. Single fails if the level is missing and also if
        // it was written twice.
        string saved = server.store.getString(MissionPersistence.STORAGE_KEY).Split('\n').Single(line => line.Contains("sea1"));
        Assert.True(server.serializer.decode<LocalMission>(saved)!.generalInfo.rewardGiven);
    }

    [Fact]
    public void aPlayerGetsAMissionsTableWithItsOpponents()
    {
        LocalMission mission = addLevel("sea1", seats: 4);
        mission.opponents = ["avatar_3", "nobody", "avatar_5"];
        CardServerGameModel table = join(mission).model;
        Assert.Equal([0], table.users.findAllUsers().Select(user => user.seatOnPlace));
        // Place 0 is the player's, so an opponent sits at his index plus one: avatar_3 at 1 and
        // avatar_5 at 3. The name "nobody" between them must not move the later one up.
        Assert.Equal(["avatar_3", "avatar_5"], [table.users.computerPlayers[1].imageId, table.users.computerPlayers[3].imageId]);
        Assert.Equal([table.id], mission.gameInfo.games);
        Assert.True(mission.generalInfo.isStartedOnce);

        ask(new LeaveMove(table.id));
        // Coming back after leaving gives a new table. The id of the left one must vanish from the
        // mission's games once the pool has cleared it and the manager has checked, so a single id
        // remains.
        Assert.NotEqual(table.id, join(mission).model.id);
        server.pool.checkGamesStatus();
        passTime(2000);
        Assert.Single(mission.gameInfo.games);
    }

    /// <summary>On a busy machine the new table may have been looked after, and found empty, before its player sits there.</summary>
    [Fact]
    public async Task aPlayerGetsAnotherTableWhenTheNewOneHasEndedBeforeHeCame()
    {
        LocalMission mission = addLevel("sea1");
        var helper = new MissionProcessorHelper(server.games, server.missions, new MissionsFactory(server.time));
        Task request;
        // While this thread holds the lock, the request on the other thread can make a table but
        // not yet seat its player. The clock then moves on by twice the wait for empty games, and
        // the pool is checked until the table is gone. When the lock is released, the request must
        // notice this and make another table.
        lock (LocalMission.LOCKER)
        {
            request = Task.Run(() => helper.joinGameForMission(mission, PLAYER, secondTry: true), TestContext.Current.CancellationToken);
            Assert.True(SpinWait.SpinUntil(() => server.pool.allGames().Count > 0, LONGEST_WAIT_MS));
            server.time.now += server.config.serverGameConfig.waitForEmptyGame * 2;
            Assert.True(SpinWait.SpinUntil(() =>
            {
                server.pool.checkGamesStatus();
                return server.pool.allGames().Count == 0;
            }, LONGEST_WAIT_MS));
        }
        // Stands outside the lock because C# does not allow await within one.
        await request;
        Assert.Equal([PLAYER], server.pool.allGames().Single().model.users.findAllCommIds());
    }

    [Fact]
    public void theBetterSecondTryCounts()
    {
        LocalMission mission = addLevel("sea1");
        join(mission);
        mission.objectives[0].points = 1;
        ask(new RestartMissionMsg { missionId = mission.generalInfo.missionId });
        // Index 0 is the table of the first join, index 1 the one made by the restart.
        CardServerGameModel second = server.pool.game(mission.gameInfo.games[1])!.model;
        // An empty hand at place 0 and the waiting status must be in place before the finish move,
        // which then counts as a game won. The win goes to the second try: secondTryPoints becomes
        // 1, while the first try keeps its 1 point and 0 matches.
        second.status().gameStatus = CardStatus.WAIT_FOR_FINISH;
        second.game.model.playerCards(0).clear();
        server.pool.game(second.id)!.processMove(new FinishGameMove(), CardServerGameModel.GAME_SENDER_ID);
        Assert.Equal((1, 1), (mission.objectives[0].points, mission.objectives[0].secondTryPoints));
        Assert.Equal((0, 1), (mission.missionConstraints.matchAttempts, mission.missionConstraints.secondTryMatchAttempts));
        mission.objectives[0].secondTryPoints = 2;
        ask(new AcceptSecondTryMissionsMsg { missionId = mission.generalInfo.missionId });
        // The first acceptance moves the 2 points and the 1 match over to the first try and sets
        // the second-try points to 0. The repeated one must do nothing, or that 0 would overwrite
        // the 2.
        ask(new AcceptSecondTryMissionsMsg { missionId = mission.generalInfo.missionId });
        Assert.Equal((2, 0), (mission.objectives[0].points, mission.objectives[0].secondTryPoints));
        Assert.Equal((1, false), (mission.missionConstraints.matchAttempts, second.missionSecondTry));
    }

    /// <summary>
    /// Messages and the changes they should leave on level sea1. Extensions add up, 3 + 2 = 5. Of
    /// two times the shorter stays, whichever comes first, and a time from a second try is not
    /// recorded. Merged points count for the named quest alone, and 2 points win the level, after
    /// which its treasure counts as claimed.
    /// </summary>
    public static TheoryData<MissionMsg[], string> requests => new()
    {
        { [new ClaimRewardMissionMsg()], "rewardGiven" },
        { [new ClaimTreasureMissionMsg()], "treasure" },
        { [new ExtendMissionMsg { extension = 3 }, new ExtendMissionMsg { extension = 2 }], "extension 5" },
        { [new TimeCompletedMissionMsg { timeCompleted = 55 }, new TimeCompletedMissionMsg { timeCompleted = 40 }], "time 40" },
        { [new TimeCompletedMissionMsg { timeCompleted = 40 }, new TimeCompletedMissionMsg { timeCompleted = 70 }], "time 40" },
        { [new TimeCompletedMissionMsg { timeCompleted = 9, secondTry = true }], "" },
        { [merge("sea1", points: 1)], "points 1" },
        { [merge("sea1", points: 2)], "points 2, treasure" },
        { [merge("sea2", points: 2)], "" },
        { [new MissionMsg(), new RequestMissionResultsMsg { missions = [-1, 77] }], "" },
    };

    [Theory, MemberData(nameof(requests), DisableDiscoveryEnumeration = true)]
    public void aRequestChangesWhatItNames(MissionMsg[] messages, string expected)
    {
        LocalMission level = addLevel("sea1");
        // Each message goes out twice, first with the level's id and then with 9999, which no
        // mission here has. The second sending must leave the level alone; otherwise the
        // extensions, for one, would come to 10 instead of 5.
        foreach (MissionMsg message in messages)
        {
            message.missionId = level.generalInfo.missionId;
            ask(message);
            message.missionId = 9999;
            ask(message);
        }
        (MissionGeneralInfo info, MissionConstraints limits, int points) = (level.generalInfo, level.missionConstraints, level.objectives[0].points);
        string[] changes =
        [
            points > 0 ? "points " + points : "", info.rewardGiven ? "rewardGiven" : "", info.treasure!.claimed ? "treasure" : "",
            limits.extension > 0 ? "extension " + limits.extension : "", limits.timeCompleted > 0 ? "time " + limits.timeCompleted : "",
        ];
        Assert.Equal(expected, string.Join(", ", changes.Where(change => change.Length > 0)));
    }

    [Fact]
    public void findsWhatIsAskedFor()
    {
        addLevel("sea1").objectives[0].points = 2;
        addLevel("sea2");
        Assert.Equal(8, find(new FindLocalMissionsMsg { questPrefix = "daily_mission_", gameTypes = GAMES }));
        Assert.Equal(0, find(new FindLocalMissionsMsg { questPrefix = "daily_mission_", gameTypes = ["spades"] }));
        Assert.Equal(2, find(new FindLocalMissionsMsg { questPrefix = "sea" }));
        // Of the two quests just sea1 has points, so it is the one to be synchronised.
        Assert.Equal(1, find(new FindLocalMissionsMsg { requestMissionsForSync = true }));
    }

    [Fact]
    public void newMissionsReplaceThoseOfTheDay()
    {
        addLevel("sea1");
        List<LocalMission> old = all.FindAll(mission => !mission.isQuest());
        // A request for a game without missions is refused before anything is thrown away, so the
        // old eight are still there. The valid request replaces them all and leaves the quest,
        // which makes 9.
        Assert.Equal(ResultCode.ERROR, server.ask<ResultMessage>(new RequestNewDailyMissionsMsg { gameTypes = ["spades"] }, PLAYER)[0].message.code);
        Assert.Equal(8, old.Intersect(all).Count());
        Assert.Equal(8, find(new RequestNewDailyMissionsMsg { gameTypes = GAMES }));
        Assert.Equal((0, 9), (old.Intersect(all).Count(), all.Count));
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void aQuestMayWaitForAnother(int passedLevels, bool expected)
    {
        // Here sky waits for sea, and moon for sun, a quest that is not configured. A missing
        // quest holds nobody back, so moon is open in both cases, while sky opens when both levels
        // of sea are passed.
        server.quests.newQuestConfigLoaded("828[1::827[sea:sea:1:::0]~827[sky:sky:2::sea:0]~827[moon:moon:3::sun:0]]", reload: true);
        for (int level = 0; level < 2; level++)
        {
            // Two points pass a level. With passedLevels 1, sea0 has 2 points and sea1 has 0, so
            // sea stands at 1 of 2 and sky stays shut.
            addLevel("sea" + level).objectives[0].points = level < passedLevels ? 2 : 0;
        }
        addLevel("sky0");
        addLevel("moon0");
        List<QuestSummary> answer = server.ask<QuestsSummaryMsg>(new QuestsSummaryMsg(), PLAYER)[0].message.summary;
        Assert.Equal([("sea", passedLevels, 2, true), ("sky", 0, 1, expected), ("moon", 0, 1, true)],
            answer.Select(quest => (quest.questName, quest.passedLevels, quest.totalLevels, quest.isDependencyPassed)));
    }

    private static MergeMissionScoreMsg merge(string questId, int points) => new()
    {
        missionScore = { missionId = questId, objectives = [new MissionObjectiveScoreMsg { objectiveType = 100, points = points }] },
    };

    /// <summary>The number of missions in the answer.</summary>
    private int find(MissionMsg request) => server.ask<FindLocalMissionsMsg>(request, PLAYER)[0].message.missions.Count;

    private void ask(Message message) => server.ask<Message>(message, PLAYER);

    private CardServerGame join(LocalMission mission)
    {
        ask(new JoinGameForMissionMsg { missionId = mission.generalInfo.missionId });
        // The newest table's id stands last, so it is read right after joining. If no table was
        // ever given, the list is empty and this throws.
        return server.pool.game(mission.gameInfo.games[^1])!;
    }

    private void passTime(long millis)
    {
        // The clock has to move first, since the check judges the missions by the time it finds.
        server.time.now += millis;
        server.missionsManager.check();
    }

    /// <summary>To win two games.</summary>
    private LocalMission addLevel(string questId, int seats = 2)
    {
        // Valid until day 100000, so the few days that tests let pass do not end it. The object
        // returned is the one given to the server, and tests set points on it and read results
        // from it directly.
        LocalMission level = server.serializer.decode<LocalMission>(
            $"819[815[-1:{questId}:{DAY * 100000}:0.1:0:823[0:5]:0:20:0]:816[crazy_eights:{seats}::0.6:]:818[0:3:0:0:0:0:0:0:0:0]:817[100:0:0:2]:::]")!;
        server.missions.addMission(level);
        return level;
    }
}
