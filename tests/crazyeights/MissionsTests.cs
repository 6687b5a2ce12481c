/*
 * Checks how mission objectives gain points, how computer players and the deal serve them, and
 * which daily missions are created. The constructor registers the processors and creators in a
 * pool and a factory; xUnit builds the class anew for each case, so nothing carries over. Most
 * tests call begin for a table with one objective and known hands, then either send a move through
 * the table or hand the model and a move straight to the pool. Objective types from 200 up are
 * played at a table with two teams.
 */
using core;
using crazy2vs2;
using crazyeights;
using Xunit;

namespace tests;

public class MissionsTests
{
    /// <summary>
    /// Repetitions for what may depend on chance: a computer's choice must be the same in each, and
    /// six times as many double missions must show all the pairs.
    /// </summary>
    private const int TRIES = 50;

    private readonly MissionObjectiveProcessorPool pool = new();
    private readonly MissionsFactory factory = new(new core.Timer());

    public MissionsTests() => CrazyEightsInitializer.registerMissions(pool, factory);

    /// <summary>Seat 0 belongs to the person; the colour in play is blue, the top card 0B4.</summary>
    [Theory]
    [InlineData(101, 4, 0, "0B5", "B", 1)]
    [InlineData(101, 4, 0, "0R4", "R", 0)]
    [InlineData(101, 4, 1, "0B5", "B", 0)]
    [InlineData(102, 4, 0, "0R4", "R", 1)]
    [InlineData(102, 4, 0, "0R14", "B", 0)]
    [InlineData(110, 4, 0, "0R4", "R", 1)]
    [InlineData(103, 4, 0, "0B10", "B", 1)]
    [InlineData(104, 4, 0, "0B12", "B", 1)]
    [InlineData(104, 2, 0, "0B12", "B", 1)]
    [InlineData(104, 2, 0, "0B10", "B", 0)]
    [InlineData(104, 4, 0, "0R13", "B", 1)]
    [InlineData(106, 4, 0, "0R14", "R", 1)]
    [InlineData(106, 4, 0, "1S15", "R", 1)]
    [InlineData(107, 4, 0, "0R13", "R", 4)]
    [InlineData(107, 4, 0, "1S16", "B", 6)]
    [InlineData(201, 4, 2, "0B5", "B", 1)]
    [InlineData(203, 4, 2, "0B10", "B", 1)]
    [InlineData(204, 4, 2, "0B12", "B", 1)]
    [InlineData(206, 4, 1, "0R14", "R", 0)]
    [InlineData(207, 4, 0, "1S16", "B", 4)]
    [InlineData(209, 4, 2, "0R4", "R", 1)]
    public void aCardPlayedCounts(int type, int seats, int place, string card, string color, int points)
    {
        // Types 101 and 201 need the subclass that carries a colour. The target of 9 is above all
        // expected points, so no case completes the objective.
        MissionObjective objective = type % 100 == 1
            ? new MissionColorObjective { objectiveType = type, targetPoints = 9, color = "B" }
            : new MissionObjective { objectiveType = type, targetPoints = 9 };
        // The extra 0G9 stays in the hand, so the card played is not the last one and does not win
        // the game.
        TestTable test = begin(seats, place, card + ",0G9", objective);
        var move = new CrazyEightsDropCardMove { place = place, card = card, nextColor = color };
        test.table.processMove(move, CardServerGameModel.GAME_SENDER_ID);
        // Points need not be one per card: for 107 a 0R13 counts the 4 cards drawn, and 1S16
        // counts 3 opponents times 2, which is 6. With two teams only two opponents draw, so 207
        // gives 4.
        Assert.Equal(points, objective.points);
        // The person must be told the same number. Last throws when no update was sent, so an
        // update is required even where the card earns nothing.
        Assert.Equal(points, test.sent.Select(each => each.message).OfType<LocalMissionUpdateMsg>().Last().mission!.objectives[0].points);
    }

    /// <summary>The winner's last card is played; the others hold 30 points each.</summary>
    [Theory]
    [InlineData(100, 0, 1)]
    [InlineData(100, 1, 0)]
    [InlineData(105, 0, 90)]
    [InlineData(109, 1, 0)]
    [InlineData(200, 2, 1)]
    [InlineData(205, 2, 60)]
    [InlineData(208, 1, 0)]
    public void aGameWonCounts(int type, int winner, int points)
    {
        var objective = new MissionObjective { objectiveType = type, targetPoints = 999 };
        // The winner's hand is empty. For 105 the three others give 3 x 30 = 90 points, for 205
        // the two opponents give 60, since the partner's cards do not count.
        TestTable test = begin(4, winner, "", objective);
        // The result must be in the model before the objective is processed, because the objective
        // gets nothing but the model and a bare finish move.
        test.table.game.finishGame();
        pool.processObjective(objective, test.table.model, new FinishGameMove());
        Assert.Equal(points, objective.points);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(3, 0)]
    public void theColorMustChangeExactlySoOften(int changes, int points)
    {
        // The count starts at a stale 5, which the start move has to clear; otherwise the very
        // first change would already exceed the target of 2.
        var objective = new MissionMatchPointsObjective { objectiveType = 108, targetMatchPoints = 2, matchPoints = 5 };
        CardServerGameModel model = begin(2, 0, "0B5", objective).table.model;
        pool.processObjective(objective, model, new StartGameMove());
        for (int change = 1; change <= changes; change++)
        {
            var move = new CrazyEightsDropCardMove { status = new CrazyEightsStatus { prevColor = "B", currentColor = "R" } };
            // Two changes reach the target and the game goes on. The third goes beyond it, so the
            // objective can no longer be met and asks for the game to end.
            Assert.Equal(change > 2, pool.processObjective(objective, model, move).finishGame);
        }
        pool.processObjective(objective, model, new FinishGameMove());
        // The point is given at the finish, and the count of changes is back at zero for the next
        // game.
        Assert.Equal((points, 0), (objective.points, objective.matchPoints));
    }

    /// <summary>A card that serves the objective better than others is played; the colour in play is blue.</summary>
    [Theory]
    [InlineData(102, "0R4,0G14", "0R4 R")]
    [InlineData(110, "0R4,0B7,0G14", "0B7 B")]
    [InlineData(101, "0B7,0R4,0G14", "0R4 R")]
    [InlineData(101, "0B7,0G14", "0G14 R")]
    [InlineData(104, "0B7,0B12", "0B12 B")]
    [InlineData(107, "0R13,0B11,0B7", "0B11 B")]
    [InlineData(100, "0B7,0B8,0B9,0B6,0G14", "0B9 B")]
    [InlineData(103, "0B7,0B10", null)]
    public void computersPlayForTheMission(int type, string hand, string? expected)
    {
        // The colour subclass serves all types here; its red matters to 101, where the hand
        // 0B7,0G14 must lead to the wild card with red asked for.
        MissionObjective objective = new MissionColorObjective { objectiveType = type, targetPoints = 1, color = "R" };
        TestTable test = begin(4, 0, hand, objective);
        for (int i = 0; i < TRIES; i++)
        {
            CrazyEightsDropCardMove? move = MissionMoves.missionMove(test.table.model, 0);
            // A null move means that no card is preferred for the mission, as for 103.
            Assert.Equal(expected, move == null ? null : $"{move.card} {move.nextColor}");
        }
        // One point equals the target, so the objective is complete and the computer gets no more
        // advice from it.
        objective.points = 1;
        Assert.Null(MissionMoves.missionMove(test.table.model, 0));
    }

    /// <summary>With help beyond measure the hand holds only what the mission asks for, but nothing is done for a completed one.</summary>
    [Theory]
    [InlineData(101, 9, "R")]
    [InlineData(106, 9, "wild")]
    [InlineData(106, 0, "")]
    public void theDealServesTheMission(int type, int target, string expected)
    {
        TestTable test = begin(4, 0, "", new MissionColorObjective { objectiveType = type, targetPoints = target, color = "R" });
        DifficultyConfig help = test.config.generalConfig.difficultyConfigs.findMissionConfig(CrazyEightsModelConfig.TYPE);
        (help.duration, help.fixImpact, help.dynImpact) = (10, 5000, 5000);
        // The table from begin is already in mid-turn, so its status is set back before the start
        // move is sent.
        test.status.gameStatus = CardStatus.NOT_STARTED;
        test.table.processMove(new StartGameMove(), 0);
        test.table.processMove(new DealCardsMove(), CardServerGameModel.GAME_SENDER_ID);
        // Wild cards count as one kind whatever their hash, other cards by their suit, so an even
        // hand shrinks to a single entry.
        string[] kinds = [.. test.model.playerCards(0).cards()
            .Select(card => CrazyEightsCard.isWildCard(card.hash) ? "wild" : card.suit).Distinct()];
        Assert.Equal(expected != "", kinds is [var only] && only == expected);
    }

    [Theory]
    [InlineData(CrazyEightsModelConfig.TYPE, 2, 4)]
    [InlineData(Crazy2vs2ModelConfig.TYPE, 4, 6)]
    public void dailyMissionsGrowWithTheirDifficulty(string gameType, int fewestSeats, int mostSeats)
    {
        CrazyEightsObjective[] rows = fewestSeats == 2 ? CrazyEightsObjective.CRAZY_EIGHTS : CrazyEightsObjective.CRAZY_2VS2;
        // Double missions are put together from the single creators, which are looked up here by
        // objective type.
        var singles = new Dictionary<int, MissionCreator>();
        foreach (CrazyEightsObjective row in rows.Where(row => row.isDaily))
        {
            var creator = new CrazyEightsMissionCreator(pool, gameType, row);
            singles[row.type] = creator;
            (LocalMission easy, LocalMission hard) = (creator.createMission(0, 0), creator.createMission(1, 0));
            // Difficulty 0 must give the row's lowest target and the smallest table, difficulty 1
            // the highest target and the largest table.
            Assert.Equal((row.least, row.most), (easy.objectives[0].targetPoints, hard.objectives[0].targetPoints));
            Assert.Equal((fewestSeats, mostSeats), (easy.gameInfo.numPlayers, hard.gameInfo.numPlayers));
        }
        var pairs = new HashSet<(int, int)>();
        for (int i = 0; i < TRIES * 6; i++)
        {
            LocalMission mission = new CrazyEightsDoubleMissionCreator(pool, gameType, rows).createDoubleMission(1, 0, singles);
            // The remainder lets one list of pairs serve both games, as 104 and 204 both become 4.
            // The order within a pair matters: (2, 1) is expected, (1, 2) is not.
            pairs.Add((mission.objectives[0].objectiveType % 100, mission.objectives[1].objectiveType % 100));
        }
        Assert.Equal(
            [(0, 1), (0, 2), (0, 4), (0, 7), (1, 4), (2, 1), (2, 4), (5, 1), (5, 2), (5, 4), (5, 7), (7, 1), (7, 2), (7, 4)],
            pairs.Order());
    }

    /// <summary>Seat 0 belongs to a person. The seat on turn holds these cards, every other one 30 points.</summary>
    private TestTable begin(int seats, int place, string hand, MissionObjective objective)
    {
        var test = new TestTable(objective.objectiveType < 200 ? new CrazyEightsModelConfig() : new Crazy2vs2ModelConfig(), seats);
        test.table.model.mission = new LocalMission(pool)
        {
            generalInfo = new MissionGeneralInfo(), gameInfo = new MissionGameInfo(),
            missionConstraints = new MissionConstraints(), objectives = [objective],
        };
        for (int seat = 0; seat < seats; seat++)
        {
            // Each seat has a colour of its own and cards of the second copy, starting with 1, so
            // the filler hands clash neither with each other nor with the tested cards, which
            // start with 0 or are boosters. It works for up to four seats.
            string color = CrazyEightsCard.STRING_COLORS[seat];
            test.take(seat == place ? hand : $"1{color}10,1{color}9,1{color}1", test.model.playerCards(seat));
        }
        test.waitFor(place, "0B4");
        return test;
    }
}
