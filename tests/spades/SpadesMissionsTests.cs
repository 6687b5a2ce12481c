/*
 * Checks the missions of Spades: what a trick or a finished deal adds to an objective, when a deal
 * ends early, how the cards favour the mission and how missions are made. The constructor
 * registers the objectives and creators, and begin ties one objective to the table through the
 * same pool. Some tests then send moves through the table, so that the game itself drives the
 * mission; others fill in a result and hand a move straight to pool.processObjective.
 */
using core;
using spades;
using Xunit;

namespace tests;

/// <summary>Seat 0 belongs to the person.</summary>
public class SpadesMissionsTests
{
    private const int TRIES = 300;

    private readonly MissionObjectiveProcessorPool pool = new();
    private readonly MissionsFactory factory = new(new core.Timer());
    private readonly SpadesTable test = new();

    public SpadesMissionsTests() => SpadesInitializer.registerMissions(pool, factory);

    /// <summary>By seat, what was played to the first trick. The objective wants hearts, where it wants a suit.</summary>
    [Theory]
    [InlineData(650, "H1 H5 S2 C3", 1)]
    [InlineData(650, "H1 H5 D2 C3", 0)]
    [InlineData(654, "H1 H5 D2 C3", 1)]
    [InlineData(654, "H1 H5 S2 C3", 0)]
    [InlineData(652, "H1 H5 S2 C3", 1)]
    [InlineData(652, "H2 H5 D2 C3", 0)]
    [InlineData(660, "H1 H5 S2 C3", 0)]
    [InlineData(660, "H2 H5 D2 C3", 1)]
    [InlineData(657, "H1 H5 D2 C3", 2)]
    [InlineData(657, "H1 H5 S2 C3", 0)]
    [InlineData(658, "H1 H5 S2 C3", 2)]
    // who breaks the spades
    [InlineData(651, "H1 H5 S2 C3", 0)]
    [InlineData(651, "S1 H5 D2 C3", 1)]
    [InlineData(659, "H1 H5 S2 C3", 1)]
    [InlineData(659, "H1 S5 S2 C3", 0)]
    [InlineData(659, "H1 H5 D2 S3", 0)]
    // what only a finished deal brings
    [InlineData(653, "H1 H5 S2 C3", 0)]
    public void aTrickCounts(int type, string cards, int points)
    {
        // The target of 9 is out of reach for one trick, which gives 2 at most here, so the
        // mission stays open.
        MissionObjective objective = begin(new MissionColorObjective { objectiveType = type, targetPoints = 9, color = "H" });
        string[] trick = cards.Split(' ');
        // the deal goes on
        test.give(0, $"{trick[0]} S10", $"{trick[1]} D11", $"{trick[2]} D12", $"{trick[3]} D13");
        for (int seat = 0; seat < 4; seat++)
        {
            // Sent under the game's own id, which lets the test play for all four seats.
            test.table.processMove(new SpadesDropCardMove(seat, trick[seat]), CardServerGameModel.GAME_SENDER_ID);
        }
        Assert.Equal(points, objective.points);
        // Four cards fell but one attempt is counted, which fits the single card of the person's
        // seat.
        Assert.Equal(1, test.table.model.mission!.missionConstraints.moveAttempts);
    }

    /// <summary>
    /// Points below zero add nothing: -61 gives 0, not a loss. Type 662 wants seat 0 alone in
    /// front, so 40 against 40 gives 0, and 663 likewise needs 41 against 40.
    /// </summary>
    [Theory]
    [InlineData(653, "", "61 -30", 61)]
    [InlineData(653, "", "-61 30", 0)]
    [InlineData(661, "solo", "40 10 20 30", 40)]
    [InlineData(662, "solo", "40 10 20 30", 1)]
    [InlineData(662, "solo", "40 40 20 30", 0)]
    [InlineData(663, "", "40 41", 0)]
    [InlineData(663, "", "41 40", 1)]
    public void aFinishedDealCounts(int type, string variant, string points, int gained)
    {
        // The variant decides between two sides and four, so the shared table will not do here.
        var table = new SpadesTable(1, variant);
        Array.ConvertAll(points.Split(' '), int.Parse).CopyTo(table.result.currentRound.roundPoints, 0);
        // The points are put in both places where a finished deal leaves them, so the objective
        // finds them without a deal being played.
        table.result.currentRound.roundPoints.CopyTo(table.result.lastGamePoints, 0);
        var objective = new MissionObjective { objectiveType = type, targetPoints = 999 };
        pool.processObjective(objective, table.table.model, new FinishGameMove());
        Assert.Equal(gained, objective.points);
    }

    /// <summary>
    /// Seat 2 has taken 2 tricks and the target is 3. Type 655 counts seat 0 alone, so 3 fits and 4
    /// is too many; 656 counts the pair, so 1 + 2 fits and 3 + 2 does not.
    /// </summary>
    [Theory]
    [InlineData(655, 3, 1)]
    [InlineData(655, 4, 0)]
    [InlineData(656, 1, 1)]
    [InlineData(656, 3, 0)]
    public void soManyTricksExactly(int type, int taken, int points)
    {
        var objective = new MissionMatchPointsObjective { objectiveType = type, targetPoints = 9, targetMatchPoints = 3 };
        (test.result.currentRound.takes[0], test.result.currentRound.takes[2]) = (taken, 2);
        CardServerGameModel table = test.table.model;
        // Tricks cannot be given back, so once there are too many the deal may end at the next
        // card.
        Assert.Equal(points == 0, pool.processObjective(objective, table, new SpadesDropCardMove()).finishGame);
        pool.processObjective(objective, table, new FinishGameMove());
        // The count within the deal must be back at 0 afterwards, or it would leak into the next
        // one.
        Assert.Equal((points, 0), (objective.points, objective.matchPoints));
    }

    /// <summary>Whichever objective comes first.</summary>
    [Theory]
    [InlineData(false, 654)]
    [InlineData(false, 650, 656)]
    [InlineData(true, 650, 661)]
    [InlineData(true, 661, 650)]
    [InlineData(true, 663)]
    public void onlyPointsNeedBids(bool bids, params int[] types)
    {
        var mission = new LocalMission(pool) { objectives = [.. types.Select(type => new MissionObjective { objectiveType = type })] };
        // Blind bids start out forbidden, so where they are expected filterSettings must have
        // switched them on.
        var settings = new SpadesSettings { blindNilEnabled = false };
        mission.filterSettings(settings);
        Assert.Equal((bids, bids), (settings.bidEnabled, settings.blindNilEnabled));
    }

    /// <summary>After the spades are broken the deal has nothing more to offer, and the next one begins.</summary>
    [Fact]
    public void aDealThatCanBringNothingMoreEnds()
    {
        // Breaking the spades gives one point a deal; with a target of 2 the mission is still
        // open, and only the deal is over.
        begin(new MissionObjective { objectiveType = SpadesObjectives.BREAK_THE_SPADES, targetPoints = 2 });
        test.ask(new StartGameMove());
        test.pass();
        // Two cards for each seat, so that the deal does not end merely because the hands are
        // empty.
        test.give(0, "H1 D2", "H5 D3", "S2 D4", "H7 D5");
        foreach ((int seat, string card) in "H1 H5 S2 H7".Split(' ').Index())
        {
            // Asked before each card: the spade from seat 2 must not stop the deal in mid-trick,
            // only the fourth card may.
            Assert.True(test.status.isGameActiveAndPlaying());
            test.table.processMove(new SpadesDropCardMove(seat, card), CardServerGameModel.GAME_SENDER_ID);
        }
        Assert.Equal(CardStatus.FINISHED, test.status.gameStatus);
    }

    /// <summary>With help beyond measure the hand is of the suit that the mission wants.</summary>
    [Theory]
    [InlineData(657, 9, "H")]
    [InlineData(651, 9, "S")]
    [InlineData(657, 0, null)]
    [InlineData(663, 9, null)]
    public void theDealServesTheMission(int type, int target, string? suit)
    {
        begin(new MissionColorObjective { objectiveType = type, targetPoints = target, color = "H" });
        // The config is changed in place, and this has to happen before StartGameMove, because the
        // cards are dealt after it.
        DifficultyConfig help = test.server.config.generalConfig.difficultyConfigs.findMissionConfig(SpadesModelConfig.TYPE);
        (help.duration, help.fixImpact, help.dynImpact) = (10, 0, 20000);
        test.ask(new StartGameMove());
        test.pass();
        string[] suits = [.. test.model.playerCards(0).cards().Select(card => card.suit).Distinct()];
        // A mixed hand counts as null. That is expected for a target of 0, which is reached from
        // the start, and for 663, which wants no suit.
        Assert.Equal(suit, suits.Length == 1 ? suits[0] : null);
    }

    [Fact]
    public void dailyMissionsGrowWithTheirDifficulty()
    {
        var singles = new Dictionary<int, MissionCreator>();
        foreach ((int missionType, SpadesMissionCreator.Row row) in SpadesMissionCreator.ROWS)
        {
            // Difficulty 0 must give the row's least target and 1 its most. The creators are kept
            // by type, since the double missions below are built from them.
            var creator = new SpadesMissionCreator(pool, row);
            singles[missionType] = creator;
            (LocalMission easy, LocalMission hard) = (creator.createMission(0, 0), creator.createMission(1, 0));
            Assert.Equal((row.least, row.most), (easy.objectives[0].targetPoints, hard.objectives[0].targetPoints));
            Assert.Equal((4, missionType is 661 or 662 ? "solo" : ""), (hard.gameInfo.numPlayers, hard.gameInfo.additionalInfo));
        }
        // A pair listed twice would be drawn more often than the others and lower this number.
        Assert.Equal(52, SpadesDoubleMissionCreator.OBJECTIVE_PAIRS.Distinct().Count());
        // The pairs are drawn at random, so the rules are tried many times over.
        for (int i = 0; i < TRIES; i++)
        {
            LocalMission mission = new SpadesDoubleMissionCreator(pool).createDoubleMission(1, 0, singles);
            // Solo is needed exactly when one of the two objectives is a solo one; the other then
            // has to put up with it.
            Assert.Equal(mission.objectives.Exists(objective => objective.objectiveType is 661 or 662), mission.gameInfo.additionalInfo == "solo");
            Assert.DoesNotContain(mission.objectives, objective => objective.objectiveType is 655 or 656);
        }
        Assert.Equal(8, factory.createMissions([SpadesModelConfig.TYPE]).Count);
    }

    private MissionObjective begin(MissionObjective objective)
    {
        // The same objective object goes into the mission and back to the caller, who can read its
        // points after the moves.
        test.table.model.mission = new LocalMission(pool)
        {
            generalInfo = new MissionGeneralInfo(), gameInfo = new MissionGameInfo(), missionConstraints = new MissionConstraints(),
            objectives = [objective],
        };
        return objective;
    }
}
