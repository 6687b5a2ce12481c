/*
 * Checks the steps a table takes without being asked, and how long it waits before each: starting,
 * dealing, ending, freeing an idle seat, closing, and giving presents. The tests set a table up,
 * move its manual clock and look at the messages sent or at the model. Waiting times are measured
 * from prevMoveExpiredAt, the moment when the last move has been seen. Many tests go exactly to a
 * limit, where nothing may happen yet, and then one millisecond further.
 */
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>What a table does by itself, and when.</summary>
public class StatusCheckTests
{
    private const int WATCHER = 8;
    /// <summary>
    /// Nearly 28 hours, to show that something doesn't happen however long one waits.
    /// </summary>
    private const int LONG_MS = 100_000_000;

    private static readonly ServerGameLifecycleParams LOBBY = new(autoStart: true, infinite: true, singlePlayer: false);

    [Fact]
    public void everyStepWaitsUntilTheLastOneHasBeenSeen()
    {
        TestTable test = watched(LOBBY);
        test.status.result.pointsToWin = 1;
        var steps = new List<string>();
        // Two whole matches' beginnings are recorded: the loop ends with the third start of a
        // game.
        while (steps.Count(step => step.StartsWith("StartGame", StringComparison.Ordinal)) < 3)
        {
            // Read before the pass, because a step made in it can set a new time.
            long seen = test.table.model.movesPlayed.prevMoveExpiredAt();
            test.sent.Clear();
            test.pass(1);
            foreach (Message message in test.sent.Select(entry => entry.message).Where(message => message is not PlayerToPlayerMove))
            {
                string name = message is CrazyEightsMove and not CrazyEightsFirstCardMove ? "turn" : message.GetType().Name;
                // The number is the time since the last step was seen. A step that needs more than
                // 200 ms thus shows as 201, as the clock moves by single milliseconds.
                string step = $"{name} {test.time.now - seen}";
                // Equal steps in a row are kept once, so one "turn 751" stands for all turns of a
                // game, however many there are.
                if (steps.LastOrDefault() != step)
                {
                    steps.Add(step);
                }
            }
            // This step only comes after the scores were reset, at the start of the second match.
            // With one point to win, the first match was over after a single game; now the next
            // game must be followed by another start and no reset.
            if (steps.LastOrDefault() == "StartGameMove 10002")
            {
                // the next match is longer than a game
                test.status.result.pointsToWin = int.MaxValue;
            }
        }
        string[] game = ["DealCardsMove 201", "CrazyEightsFirstCardMove 301", "turn 751", "FinishGameMove 2001"];
        Assert.Equal(
            [
                "StartGameMove 5001", .. game, "ResetScoreMove 10001", "ResetScoreMove 10002",
                "StartGameMove 10002", .. game, "StartGameMove 5001",
            ],
            steps);
    }

    /// <summary>The player may leave, or the program end, while he still looks at his last card.</summary>
    [Fact]
    public void aMissionCountsAGameWithItsLastCardAndTellsItsEndWhenThatWasSeen()
    {
        var test = new TestTable(new CrazyEightsModelConfig(), 2);
        var mission = new LocalMission
        {
            generalInfo = new MissionGeneralInfo(), gameInfo = new MissionGameInfo(), missionConstraints = new MissionConstraints(),
        };
        test.table.model.mission = mission;
        // Each seat has one card, so playing 0R1 on 0R5 ends the game at once.
        test.take("0R1", test.model.playerCards(0));
        test.take("0R2", test.model.playerCards(1));
        test.waitFor(0, "0R5");

        test.table.processMove(new CrazyEightsDropCardMove { gameId = 5, place = 0, card = "0R1" }, 0);
        // The attempt counts with the card itself, before the end is told. The same check at the
        // end makes sure that FinishGameMove does not count it again.
        Assert.Equal(1, mission.missionConstraints.matchAttempts);
        // At exactly 2000 ms the end is still untold; the next millisecond brings it.
        passAfterLastMove(test, 2000);
        Assert.DoesNotContain(test.sent, entry => entry.message is FinishGameMove);
        test.pass(1);
        Assert.Single(test.sent, entry => entry.message is FinishGameMove);
        Assert.Equal(1, mission.missionConstraints.matchAttempts);
    }

    [Theory]
    [InlineData("lobby", true)]
    [InlineData("own", false)]
    [InlineData("friends", false)]
    [InlineData("mission", false)]
    [InlineData("race", false)]
    public void onlyWhereStrangersWaitAnIdlePersonLosesHisSeat(string kind, bool loses)
    {
        // Only "own" gets another lifecycle. The other kinds are lobby tables with one property
        // added, so that property alone must protect the seat.
        var test = new TestTable(new CrazyEightsModelConfig(), 2, people: 1, kind == "own" ? ServerGameLifecycleParams.LOCAL : LOBBY);
        test.table.model.isAmongFriends = kind == "friends";
        test.table.model.mission = kind == "mission" ? new LocalMission() : null;
        test.table.model.game.raceLevelConfig = kind == "race" ? new RaceLevelInitialState() : null;
        test.take("0R1", test.model.playerCards(0));
        test.waitFor(0, "0R5");
        passAfterLastMove(test, 15000);
        Assert.False(test.model.players.isComputer(0));
        test.pass(1);
        Assert.Equal(loses, test.model.players.isComputer(0));
        // Whoever loses his seat stays at the table as a user, without a place (-1).
        Assert.Equal(loses ? -1 : 0, test.table.model.users.findUser(0)!.seatOnPlace);
    }

    /// <summary>
    /// patience is the time in ms after which the table ends; null means that it must not end at
    /// all. The words in kind are read one by one: the first says whether somebody is there, the
    /// second adds a mission or an infinite table.
    /// </summary>
    [Theory]
    [InlineData("somebody", 600000)]
    [InlineData("nobody", 30000)]
    [InlineData("nobody mission", 30000)]
    [InlineData("nobody infinite", null)]
    [InlineData("somebody infinite", null)]
    public void aTableThatNobodyNeedsEnds(string kind, int? patience)
    {
        var lifecycle = new ServerGameLifecycleParams(false, kind.Contains("infinite"), false);
        var test = new TestTable(new CrazyEightsModelConfig(), 2, kind.StartsWith("somebody") ? 1 : 0, lifecycle);
        test.table.model.mission = kind.Contains("mission") ? new LocalMission() : null;
        passAfterLastMove(test, patience ?? LONG_MS);
        // Called directly, since its return value is what is tested: true means that the table is
        // to end.
        Assert.False(test.table.checkForStatus());
        test.time.now++;
        Assert.Equal(patience != null, test.table.checkForStatus());
        // A table that ends has no users left, even if somebody was there. He stays only at the
        // infinite one.
        Assert.Equal(patience == null && kind.StartsWith("somebody") ? 1 : 0, test.table.model.users.size());
    }

    [Fact]
    public void aPausedTableGoesOnWhereItWas()
    {
        TestTable test = watched(LOBBY);
        // Both marks are set, and nothing may be sent while they are. When they are gone the
        // waiting time has long passed, so a single millisecond is enough for the start.
        test.table.paused = true;
        test.table.model.pendingDestruction = true;
        test.sent.Clear();
        test.pass(LONG_MS);
        Assert.Empty(test.sent);
        (test.table.paused, test.table.model.pendingDestruction) = (false, false);
        test.pass(1);
        // now and then a computer gives a present in the same pass
        Assert.IsType<StartGameMove>(Assert.Single(test.sent, entry => entry.message is not PlayerToPlayerMove).message);
    }

    [Fact]
    public void aTableOfOnesOwnStandsStillWhileItsOwnerStands()
    {
        var test = new TestTable(new CrazyEightsModelConfig(), 2);
        test.table.processMove(new StartGameMove(), 0);
        test.table.processMove(new StandUpMove(0), 0);
        // The owner stood up before the cards were dealt, so the table must still wait for that,
        // however late it is.
        test.pass(LONG_MS);
        Assert.Equal(CardStatus.WAIT_DEALING, test.status.gameStatus);
        test.table.processMove(new SeatOnPlaceMove(), 0);
        // Once he sits again the old waiting time counts as over, and the deal comes with the next
        // pass.
        test.pass(1);
        Assert.NotEqual(CardStatus.WAIT_DEALING, test.status.gameStatus);
    }

    [Fact]
    public void computersGivePresentsOnceSomebodyHas()
    {
        var test = new TestTable(new CrazyEightsModelConfig(), 2);
        test.config.serverGameConfig.giftsFrequency = 10000;
        test.table.processMove(new PlayerToPlayerMove { action = PlayerToPlayerMove.GIFT_ACTION, present = "cocktail_0" }, 0);
        // Takes away the player's own present, so only those of the computer are counted.
        test.sent.Clear();
        for (int halfSecond = 0; halfSecond < 200; halfSecond++)
        {
            test.pass(500);
        }
        // every second one of the two seats is drawn, and only seat 1 is a computer's
        Assert.InRange(test.sent.Count, 10, 90);
        // The cast fails on a message of another kind, so this also shows that the table did
        // nothing else in that time.
        Assert.All(test.sent.Select(entry => entry.message).Cast<PlayerToPlayerMove>(), gift =>
        {
            Assert.Equal((PlayerToPlayerMove.GIFT_ACTION, 1, test.table.model.id), (gift.action, gift.player1, gift.gameId));
            Assert.InRange(gift.player2, 0, 1);
            Assert.Matches("^cocktail_[0-4]$", gift.present);
        });
    }

    /// <summary>
    /// Gives a table where computers have both seats and one user looks on without a seat, so the
    /// game runs by itself.
    /// </summary>
    private static TestTable watched(ServerGameLifecycleParams lifecycle)
    {
        var test = new TestTable(new CrazyEightsModelConfig(), 2, people: 0, lifecycle);
        test.users.addUser(WATCHER);
        test.table.processMove(new JoinMove { gameId = test.table.model.id }, WATCHER);
        return test;
    }

    /// <summary>
    /// Moves the clock to exactly millis after the last move was seen. If that was at 1500 and it
    /// is now 1600, 2000 gives a pass of 1900, up to 3500. The clock must not be past that point
    /// already, as the pass would be negative.
    /// </summary>
    private static void passAfterLastMove(TestTable test, int millis) =>
        test.pass((int)(test.table.model.movesPlayed.prevMoveExpiredAt() + millis - test.time.now));
}
