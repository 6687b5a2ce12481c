using core;
using spades;
using Xunit;

namespace tests;

public class SpadesComputerTests
{
    private const int TRIES = 50;
    private const float BEST = 1;

    private readonly SpadesTable test = new(people: 0);

    [Theory]
    // high spades count, and many small ones
    [InlineData("S1 S14 S13 S5 S3 S2", false, 3)]
    [InlineData("S1 S14 S13 S5 S3 S2", true, 4)]
    [InlineData("S10 S12", false, 1)]
    // of the other suits ace and king, and a queen behind them hardly
    [InlineData("H1 H14 H13 D2", false, 2)]
    [InlineData("H14 D14 C14", false, 2)]
    [InlineData("H13 D12 C10", false, 0)]
    // halves go to the even number
    [InlineData("H1 H14 S12 S4 C3 D13 D2 C13 C2 S13", false, 3)]
    public void aBidCountsTheHighCards(string hand, bool superSkill, int bid)
    {
        test.give(0, hand);
        test.status.gameStatus = SpadesStatus.WAIT_FOR_BID;
        Assert.Equal(bid, ((SpadesBidMove)move(BEST, superSkill)!).bid);
    }

    [Fact]
    public void aWeakComputerMiscounts()
    {
        test.give(0, "H1 D2");
        test.status.gameStatus = SpadesStatus.WAIT_FOR_BID;
        Assert.Equal([0, 1, 2], Enumerable.Range(0, TRIES * 2).Select(_ => ((SpadesBidMove)move(0.3f)!).bid).Distinct().Order());
    }

    /// <summary>Seat 0 is on turn. By seat, what was bid and what was taken.</summary>
    [Theory]
    // leading: the strongest while tricks are wanted
    [InlineData("H1 H5 D2", "", "3 3 3 3", "0 0 0 0", "H1")]
    [InlineData("H1 H5 D2", "", "3 3 3 3", "3 0 3 0", "D2")]
    [InlineData("H1 H5 D2", "", "0 3 3 3", "0 0 0 0", "D2")]
    [InlineData("H1 H5 D2", "", "3 3 0 3", "3 0 0 0", "H1")]
    // on nil: the highest card that still loses
    [InlineData("H14 H5 H2", "H6", "0 3 3 3", "0 0 0 0", "H5")]
    [InlineData("H14 H5 H4", "H3", "0 3 3 3", "0 0 0 0", "H14")]
    [InlineData("D1 C5", "H3", "0 3 3 3", "0 0 0 0", "D1")]
    // enough taken: lose, unless an opponent needs every trick left
    [InlineData("H14 H5 H2", "H6", "2 3 2 3", "2 0 2 0", "H5")]
    [InlineData("H14 H5 H2", "H6", "2 5 2 4", "3 3 2 3", "H5")]
    [InlineData("H14 H5 H2", "H6", "2 5 2 4", "2 3 2 3", "H14")]
    // last: as low as wins, and nothing for a partner's trick
    [InlineData("H14 H9 H2", "H4 H5 H6", "3 3 3 3", "0 0 0 0", "H9")]
    [InlineData("H14 H9 H2", "H4 H7 H6", "3 3 3 3", "0 0 0 0", "H2")]
    [InlineData("D3 S5 S2", "H4 H5 H6", "3 3 3 3", "0 0 0 0", "S2")]
    // third: the partner's trick stays his, else the best card goes in
    [InlineData("H14 H9 H2", "H10 H5", "3 3 3 3", "0 0 0 0", "H2")]
    [InlineData("H14 H9 H2", "H5 H10", "3 3 3 3", "0 0 0 0", "H14")]
    [InlineData("H9 H2", "H5 H10", "3 3 3 3", "0 0 0 0", "H2")]
    // a partner on nil is covered, as cheaply as possible
    [InlineData("H14 H9 H2", "H3 H7 H6", "3 3 0 3", "0 0 0 0", "H9")]
    public void aStrongComputerPlansItsCard(string hand, string trick, string bids, string takes, string card)
    {
        lay(hand, trick, bids, takes);
        for (int i = 0; i < TRIES; i++)
        {
            Assert.Equal(card, ((SpadesDropCardMove)move(BEST)!).card);
        }
    }

    /// <summary>With super skill it knows that seat 3 has no heart left but a spade. The trick before had a super ace.</summary>
    [Theory]
    [InlineData("H1 D14 C2", "H3 D1 C4", "S5 D3 C3", "C2")]
    [InlineData("H1 D14 C2", "H3 D10 C4", "S5 D3 C3", "D14")]
    [InlineData("H1 D14 C12", "H3 D10 C4", "H5 D3 C3", "C12")]
    public void theBestKnowWhatCanBeBeaten(string hand, string left, string right, string card)
    {
        lay(hand, "", "3 3 3 3", "0 0 0 0");
        test.give(0, hand, left, "H9 D9 C9", right);
        test.status.superAceThrownBy = 1;
        Assert.Equal(card, ((SpadesDropCardMove)move(BEST, superSkill: true)!).card);
    }

    [Theory]
    [InlineData(0.3f, "H2 H5 H14")]
    [InlineData(0.5f, "H14")]
    public void aWeakComputerPlaysAnything(float skill, string cards)
    {
        lay("H14 H5 H2 S3", "", "0 3 3 3", "0 0 0 0");
        Assert.Equal(cards, string.Join(' ', Enumerable.Range(0, TRIES * 2)
            .Select(_ => ((SpadesDropCardMove)move(skill)!).card).Distinct().OrderBy(card => int.Parse(card[1..]))));
    }

    /// <summary>Never a second one of a kind in a trick.</summary>
    [Theory]
    [InlineData("H2 H3", "", "3 3 3 3", -1, "H2/A1")]
    [InlineData("H2 H3 H4 H5 H6 H7", "", "3 3 3 3", -1, null)]
    [InlineData("S14 S13", "", "0 3 3 3", -1, "S14/A2")]
    [InlineData("S14 S2", "", "0 3 3 3", -1, null)]
    [InlineData("H2", "H9", "0 3 3 3", -1, "H2/A2")]
    [InlineData("H2", "H9", "3 3 0 3", -1, "H2/A1")]
    [InlineData("H2", "H9", "3 3 0 3", 0, null)]
    [InlineData("H14 H2", "H9", "3 3 3 3", -1, null)]
    [InlineData("H2 H3", "H9", "3 3 3 3", 0, null)]
    public void strongOpponentsUseABoosterNearTheEnd(string hand, string trick, string bids, int superAce, string? expected)
    {
        lay(hand, trick, bids, "0 0 0 0");
        test.status.superAceThrownBy = superAce;
        HashSet<string> played = [.. Enumerable.Range(0, TRIES).Select(_ => ComputerMoves.superAvatarMove(0, test.model, false, null, false))
            .OfType<SpadesDropCardMove>().Select(move => $"{move.card}/{move.superCard}")];
        Assert.Equal(expected == null ? [] : [expected], played);
    }

    private SpadesMove? move(float skill, bool superSkill = false) =>
        ComputerMoves.computerPlayMove(0, test.model, skill, false, null, false, superSkill);

    private void lay(string hand, string trick, string bids, string takes)
    {
        test.give(0, hand);
        CardModelUtil.convertListStringToCard(test.model.cardSet(), trick.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .ForEach(card => CardModelUtil.moveCardToTheBox(test.model.dealCards(), test.model.bottomCards(), card));
        Array.ConvertAll(bids.Split(' '), int.Parse).CopyTo(test.result.currentRound.bids, 0);
        Array.ConvertAll(takes.Split(' '), int.Parse).CopyTo(test.result.currentRound.takes, 0);
    }
}
