/*
 * Tests the bookkeeping of moves that decides whose rating changes and when a waiting table may go
 * on. Most tests feed MovesPlayedInGame directly through play and then read its verdict, with a
 * ManualTime in place of a running clock. One test plays a short game at a real table instead, to
 * see that the new ratings reach the players in the finishing message.
 */
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>Who is rated for a game, and how long a table waits for its clients.</summary>
public class MovesPlayedTests
{
    /// <summary>
    /// The user id under which computer moves are booked, and also the answer when no person has
    /// earned the rating of a seat.
    /// </summary>
    private const int COMPUTER = -1;
    private const int ANN = 7;
    private const int BOB = 9;
    private const double COMPUTER_RATING = 1500;

    private readonly ManualTime time;
    private readonly MovesPlayedInGame moves;

    public MovesPlayedTests()
    {
        time = new ManualTime();
        moves = new MovesPlayedInGame(time);
    }

    /// <summary>Nine moves of ten are enough; of three, two are.</summary>
    [Theory]
    [InlineData(new int[0], COMPUTER)]
    [InlineData(new[] { ANN }, ANN)]
    [InlineData(new[] { ANN, ANN, COMPUTER }, ANN)]
    [InlineData(new[] { ANN, BOB, BOB }, BOB)]
    [InlineData(new[] { COMPUTER, COMPUTER, ANN }, COMPUTER)]
    [InlineData(new[] { ANN, ANN, ANN, ANN, ANN, COMPUTER, ANN, ANN, ANN, ANN }, ANN)]
    [InlineData(new[] { ANN, ANN, ANN, ANN, COMPUTER, COMPUTER, ANN, ANN, ANN, ANN }, COMPUTER)]
    public void whoMadeNearlyAllMovesOfASeatIsRatedForIt(int[] movers, int rated)
    {
        // These forty moves belong to seat 0 and must not influence the verdict on seat 3.
        play(ANN, 0, 20, 1200);
        play(BOB, 0, 20, 1200);
        // Books the moves one by one in the given order. Nine of ten by Ann rate her, but eight of
        // ten leave the seat to the computer; a seat without moves counts as the computer's too.
        Array.ForEach(movers, mover => play(mover, 3, 1, 1200));
        Assert.Equal(rated, moves.findUserByPlace(3));
    }

    [Fact]
    public void winnersGainWhatTheirOpponentsAreWorth()
    {
        play(ANN, 0, 5, 1500);
        play(BOB, 1, 5, 1500);
        play(COMPUTER, 2, 5, COMPUTER_RATING);
        // Ann alone wins and gains 60, while each loser gives 30: 1500 becomes 1560 for her and
        // 1470 for Bob. The computer's loss isn't reported, which is why there are two entries for
        // three seats.
        Dictionary<int, double> ratings = moves.recalculateRatings(3, new HashSet<int> { 0 });
        // an expected half of 120 points is won, and shared by the two losing sides
        Assert.Equal((2, 1560, 1470), (ratings.Count, ratings[ANN], ratings[BOB]));
    }

    [Fact]
    public void aDrawCostsNobodyAnything()
    {
        play(ANN, 0, 5, 1500);
        play(COMPUTER, 1, 5, COMPUTER_RATING);
        // No winners means no entries at all, rather than entries with unchanged ratings.
        Assert.Empty(moves.recalculateRatings(2, new HashSet<int>()));
    }

    [Fact]
    public void nobodyFallsBelowTheLowestRating()
    {
        play(ANN, 0, 5, 310);
        play(COMPUTER, 1, 5, 310);
        // Against an equal opponent the loser would give 60 and drop from 310 to 250; the result
        // is held at 300.
        Assert.Equal(300, Assert.Single(moves.recalculateRatings(2, new HashSet<int> { 1 })).Value);
    }

    [Fact]
    public void computersAreNotRated()
    {
        play(COMPUTER, 0, 5, COMPUTER_RATING);
        play(COMPUTER, 1, 5, COMPUTER_RATING);
        Assert.Empty(moves.recalculateRatings(2, new HashSet<int> { 1 }));
        Assert.Empty(moves.findRatedUsers(2));
    }

    [Fact]
    public void everybodyHearsWhatAGameHasDoneToTheRatings()
    {
        var two = new TestTable(new CrazyEightsModelConfig(), 2, people: 2);
        // Seat 0 gets two cards and seat 1 a single one. After one red card from each onto the red
        // 5, seat 1 has none left and wins, while seat 0 still holds 0B5.
        two.take("0R1,0B5", two.model.playerCards(0));
        two.take("0R7", two.model.playerCards(1));
        two.waitFor(0, "0R5");
        // Both start from the same rating, so the direction of each change depends on the result
        // alone.
        int before = two.users.findUser(0)!.rating = two.users.findUser(1)!.rating = 1500;
        for (int seat = 0; seat < 2; seat++)
        {
            two.table.processMove(new CrazyEightsDropCardMove { gameId = 5, place = seat, card = seat == 0 ? "0R1" : "0R7", nextColor = "R" }, seat);
        }
        two.passUntil(() => two.status.gameStatus == CardStatus.FINISHED);
        FinishGameMove told = two.sent.Select(entry => entry.message).OfType<FinishGameMove>().First();
        // Ordered by id, user 0 must have lost rating (-1) and user 1 gained some (1); how much
        // isn't checked here.
        Assert.Equal([-1, 1], told.users.OrderBy(user => user.id).Select(user => user.rating.CompareTo(before)));
    }

    [Fact]
    public void aClockSetBackStopsATableForSecondsOnly()
    {
        moves.movePlayed(2500);
        Assert.Equal(time.now + 2500, moves.prevMoveExpiredAt());
        time.now -= 3_600_000;
        // With the clock an hour back, the old deadline would lie 3,602,500 ahead. The wait must
        // be cut to 20000 at most, and moving the clock on by that much must then use it up.
        Assert.InRange(moves.prevMoveExpiredAt() - time.now, 0, 20000);
        time.now += 20000;
        Assert.InRange(moves.prevMoveExpiredAt(), 0, time.now);
    }

    private void play(int user, int place, int count, double rating)
    {
        // One call books one move, so the count is what gives a user his share of a seat.
        for (int i = 0; i < count; i++)
        {
            moves.userPlayedMove(user, place, rating);
        }
    }
}
