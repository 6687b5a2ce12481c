/*
 * Checks what the Spades client works out without a running app: the order of a hand, the leading
 * card of an open trick, the rounds on the score sheet and the reactions of the pets. Models and
 * results are filled by hand and given to the client code, and the outcome is compared with plain
 * lists or text.
 */
using client;
using core;
using spades;
using Xunit;

namespace tests;

public class SpadesClientModelTests
{
    [Fact]
    public void aHandIsSortedBySuitWithTheAceLast()
    {
        var hand = new ClientCardBox("hand", []);
        new SpadesClientModelUtil().refill(hand, ["S1", "b", "D10", "S2", "C14", "D1"]);
        Assert.Equal(["b", "D10", "D1", "C14", "S2", "S1"], hand.cards);
    }

    /// <summary>
    /// The two numbers are the seats that threw the super cards, -1 for nobody. In the first trick
    /// S2 leads as a spade; if seat 1 threw it as the super two it drops out and H1 leads, and a
    /// super ace from seat 3 makes H13 win. With no card left to win the answer is null.
    /// </summary>
    [Theory]
    [InlineData("H5 S2 H1 H13", -1, -1, "S2")]
    [InlineData("H5 S2 H1 H13", -1, 1, "H1")]
    [InlineData("H5 S2 H1 H13", 3, -1, "H13")]
    [InlineData("S2 D4", -1, 0, "D4")]
    [InlineData("S2", -1, 0, null)]
    [InlineData("", 2, 1, null)]
    public void theWinningCardIsKnownWhileTheTrickIsOpen(string trick, int superAce, int superTwo, string? strongest) =>
        Assert.Equal(strongest, SpadesClientModelUtil.findStrongestInBottomBox([.. trick.Split(' ', StringSplitOptions.RemoveEmptyEntries)],
            new SpadesStatus(new SpadesModelResult()) { superAceThrownBy = superAce, superTwoThrownBy = superTwo }));

    [Fact]
    public void theScoreSheetFollowsTheTable()
    {
        var table = new SpadesClientModel(0, 1, SpadesModelConfig.TYPE);
        Assert.Equal((1, 0), (table.lastRound.roundNum, table.rounds.Count));
        // Each pair is the round that the table reports and the rounds then on the sheet. Going
        // from 4 back to 2 drops 4, a jump from 2 to 4 leaves no entry for 3, and a repeated 2
        // replaces the old entry.
        foreach ((int round, int[] known) in new (int, int[])[] { (1, [1]), (2, [1, 2]), (2, [1, 2]), (4, [1, 2, 4]), (2, [1, 2]), (-1, [-1]), (1, [1]) })
        {
            var result = new SpadesModelResult { currentRound = new SpadesRoundResult { roundNum = round } };
            table.status = new SpadesStatus(result);
            Assert.Equal(known, table.rounds.Select(each => each.roundNum));
            // The sheet must hold the very object of the status, so that later changes to the
            // round show up in it.
            Assert.Same(result.currentRound, table.lastRound);
        }
    }

    [Theory]
    [InlineData("3 3 3 3", "0 0 0 0", SpadesModelResult.STYLE_PAIRS, -1, "1:Success 3:Success")]
    [InlineData("3 1 3 0", "0 1 0 1", SpadesModelResult.STYLE_PAIRS, -1, "")]
    [InlineData("3 3 3 3", "0 4 0 0", SpadesModelResult.STYLE_SOLO, -1, "")]
    [InlineData("3 0 3 3", "0 0 0 0", SpadesModelResult.STYLE_PAIRS, -1, "1:Failure")]
    [InlineData("3 -99 3 3", "0 0 0 0", SpadesModelResult.STYLE_SOLO, -1, "1:Failure")]
    [InlineData("-99 3 3 3", "0 9 0 0", SpadesModelResult.STYLE_PAIRS, SpadesObjectives.AVOID_WINNING_HANDS, "0:Success 1:Failure 2:Success 3:Success")]
    [InlineData("3 0 3 3", "0 0 0 0", SpadesModelResult.STYLE_SOLO, SpadesObjectives.WIN_HANDS, "1:Success")]
    [InlineData("3 3 3 3", "0 9 0 0", SpadesModelResult.STYLE_SOLO, SpadesObjectives.BREAK_THE_SPADES, "2:Success")]
    [InlineData("3 0 3 3", "0 0 0 0", SpadesModelResult.STYLE_PAIRS, 601, "1:Success")]
    [InlineData("3 0 3 3", "0 0 0 0", SpadesModelResult.STYLE_PAIRS, 604, "1:Failure")]
    public void petsAreGladOfTricksThatWereBidOrAskedFor(string bids, string takes, int style, int missionType, string reactions)
    {
        var result = new SpadesModelResult { gameStyle = style };
        var status = new SpadesStatus(result);
        numbers(bids).CopyTo(result.currentRound.bids);
        numbers(takes).CopyTo(result.currentRound.takes);
        // Seat 1 takes the trick and seat 2 breaks the spades with S2. In the first row seats 1
        // and 3 are both glad, since the pair still wants tricks; with seat 1 on nil only that
        // seat reacts, with Failure.
        Dictionary<int, string> shown = SpadesPetReactions.of(new SpadesDropCardMove(2, "S2") { cardsTaker = 1, spadeBroken = true }, status, missionType);
        Assert.Equal(reactions, string.Join(' ', shown.Select(each => $"{each.Key}:{each.Value}")));

        static int[] numbers(string text) => [.. text.Split(' ').Select(int.Parse)];
    }
}
