/*
 * Checks the counting of points, first on a bare SpadesModelResult and finally on a table. Bids,
 * takes and old bags are written into the current round, calculateResultOnFinish turns them into
 * points, and the next round inherits the totals. In pairs, seats 0 and 2 are team 0 and seats 1
 * and 3 are team 1, so only the first two places of the team lists are used; alone, each seat has
 * its own place.
 */
using core;
using spades;
using Xunit;

namespace tests;

public class SpadesScoreTests
{
    private readonly SpadesModelResult result = new();

    public SpadesScoreTests() => result.initialize(4);

    /// <summary>By seat what was bid and taken, then the bags brought along, and what each team or seat gets and keeps.</summary>
    [Theory]
    [InlineData("4 3 3 3", "5 3 3 2", "0 0", "71 -60", "1 0")]
    [InlineData("4 3 3 3", "4 4 2 3", "0 0", "-70 61", "0 1")]
    [InlineData("0 3 4 3", "2 4 3 4", "0 0", "-59 62", "1 2")]
    [InlineData("-99 3 4 3", "0 5 4 4", "0 0", "240 63", "0 3")]
    [InlineData("-99 3 4 3", "1 5 4 3", "0 0", "-159 62", "1 2")]
    [InlineData("0 0 0 0", "0 13 0 0", "0 0", "200 -87", "0 3")]
    // bags cost once a deal
    [InlineData("4 3 3 3", "5 3 4 1", "9 0", "-28 -60", "1 0")]
    [InlineData("4 3 3 3", "4 3 3 3", "12 25", "-30 -40", "2 15")]
    // without bids nothing counts
    [InlineData("-100 -100 -100 -100", "4 3 3 3", "9 0", "0 0", "9 0")]
    // alone
    [InlineData("4 0 3 -99", "5 0 2 6", "9 0 0 9", "-59 100 -30 -294", "0 0 0 5", true)]
    public void aDealIsCounted(string bids, string takes, string oldBags, string points, string bags, bool solo = false)
    {
        // The style decides whether seats are counted together. In pairs, bids 4 and 3 with takes
        // 5 and 3 give 70 for the bid and 1 for the bag, so 71. Alone, a failed -99 with 6 takes
        // and 9 old bags gives -200 + 6 - 100 = -294, and 5 of the 15 bags remain.
        result.gameStyle = solo ? SpadesModelResult.STYLE_SOLO : SpadesModelResult.STYLE_PAIRS;
        result.createNewRound();
        SpadesRoundResult round = result.currentRound;
        numbers(bids).CopyTo(round.bids, 0);
        numbers(takes).CopyTo(round.takes, 0);
        numbers(oldBags).CopyTo(round.totalBags, 0);
        // A start other than zero shows that the deal is added to the earlier total and does not
        // replace it.
        Array.Fill(round.totalPoints, 1000);
        result.calculateResultOnFinish();
        int teams = solo ? 4 : 2;
        Assert.Equal(numbers(points), result.lastGamePoints.Take(teams));
        Assert.Equal(numbers(bags), round.totalBags.Take(teams));
        Assert.Equal(numbers(points).Select(gained => 1000 + gained), round.totalPoints.Take(teams));
        // The next round takes over the total points but starts without bids.
        result.createNewRound();
        Assert.Equal((2, round.totalPoints[0], SpadesModel.NOT_BIDDED),
            (result.currentRound.roundNum, result.currentRound.totalPoints[0], result.currentRound.bids[0]));
    }

    [Fact]
    public void bagsMayBeHarmless()
    {
        result.penalizeBags = false;
        result.createNewRound();
        new[] { 1, 1, 1, 1 }.CopyTo(result.currentRound.bids, 0);
        new[] { 13, 0, 0, 0 }.CopyTo(result.currentRound.takes, 0);
        result.calculateResultOnFinish();
        // Seats 0 and 2 bid 2 together and took 13: 20 points and 11 bags make 31. With penalties
        // on, 11 bags would cost 100; here they are not even added to the running total.
        Assert.Equal((31, 11, 0), (result.totalPoints[0], result.currentRound.bags[0], result.currentRound.totalBags[0]));
    }

    [Theory]
    [InlineData("520 510", 0)]
    [InlineData("510 520", 1)]
    [InlineData("520 520", -1)]
    [InlineData("499 300", -1)]
    public void aMatchNeedsOneLeader(string points, int winner)
    {
        numbers(points).CopyTo(result.totalPoints, 0);
        Assert.Equal(winner >= 0, result.hasTotalWinner());
        // No seat number modulo 2 gives -1, so that value expects an empty list: a tie at 520 has
        // no winner, nor has a leader below the limit.
        Assert.Equal([.. Enumerable.Range(0, 4).Where(seat => seat % 2 == winner)], Enumerable.Range(0, 4).Where(result.isTotalWinner));
    }

    [Theory]
    [InlineData("60 40", "0 2")]
    [InlineData("40 40", "")]
    [InlineData("-20 -50", "")]
    [InlineData("0 -50", "0 2")]
    public void aDealNeedNotHaveAWinner(string points, string winners)
    {
        numbers(points).CopyTo(result.lastGamePoints, 0);
        // The better team wins the deal only with at least 0 points, so 0 against -50 wins but -20
        // against -50 does not.
        Assert.Equal(winners, string.Join(' ', Enumerable.Range(0, 4).Where(result.isLastGameWinner)));
    }

    /// <summary>One given up disappears, and a new start in mid-deal keeps the bids.</summary>
    [Fact]
    public void theSheetHoldsWhatWasPlayed()
    {
        var test = new SpadesTable();
        foreach (bool isStopped in new[] { false, true, false })
        {
            test.ask(new StartGameMove());
            // The second deal is ended without a result. Its round must vanish and its number be
            // used again, which leaves rounds 1 and 2.
            test.table.game.endGame(updateResult: !isStopped);
        }
        Assert.Equal([1, 2], test.model.rounds.Select(round => round.roundNum));
        test.ask(new StartGameMove());
        (test.result.currentRound.bids[1], test.result.currentRound.takes[2]) = (4, 3);
        test.ask(new ResetScoreMove());
        SpadesRoundResult left = Assert.Single(test.model.rounds);
        // The reset drops the finished rounds but keeps the running one as the same object,
        // renumbered from 3 to 1.
        Assert.Same(test.result.currentRound, left);
        Assert.Equal((1, 4, 3), (left.roundNum, left.bids[1], left.takes[2]));
    }

    private static int[] numbers(string text) => [.. text.Split(' ').Select(int.Parse)];
}
