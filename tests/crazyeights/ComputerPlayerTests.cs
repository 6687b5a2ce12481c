using core;
using crazyeights;
using Xunit;

namespace tests;

public class ComputerPlayerTests
{
    private const int TRIES = 50;

    /// <summary>At full skill the choice is the same every time.</summary>
    [Theory]
    // nothing fits: draw, then pass
    [InlineData("0R4 0B5", "", "0Y9", false, "draw")]
    [InlineData("0R4 0B5", "", "0Y9", true, "pass")]
    // the highest card of the colour that most cards have
    [InlineData("0R4 0R8 0R2 0Y12 0G14", "", "0Y4", false, "0R4 R")]
    [InlineData("0R1 0R8 0R2 0Y12 0Y3 0G14", "", "0Y4", false, "0Y12 Y")]
    // a wild card only without a plain one
    [InlineData("0R1 0B8 0B2 0B5 0G14", "", "0Y4", false, "0G14 B")]
    // what a partner with few cards can follow
    [InlineData("0R4 0Y8 0Y2 0Y5 0Y12", "0R9", "0Y4", false, "0R4 R")]
    [InlineData("0G14 0Y8 0Y2 0Y5 0Y12", "0R9", "0Y4", false, "0G14 R")]
    [InlineData("0B4 0Y8 0Y2 0Y5 0Y12", "0R9 0B1 0R2", "0Y4", false, "0B4 B")]
    // with few own cards left, what is in the hand
    [InlineData("0R4 0Y8", "", "0Y4", false, "0R4 R")]
    public void aStrongComputerPlansItsMove(string hand, string partner, string top, bool hasDrawn, string expected)
    {
        int status = hasDrawn ? CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW : CardStatus.WAIT_FOR_MOVE;
        for (int i = 0; i < TRIES; i++)
        {
            CrazyEightsMove? move = ComputerMoves.computerPlayMove(
                2, cards(hand), partner == "" ? [] : [cards(partner)], cards(top)[0], top[1..2], status, 1, 0, true);
            Assert.Equal(2, move!.place);
            Assert.Equal(expected, move switch
            {
                CrazyEightsDropCardMove drop => $"{drop.card} {drop.nextColor}",
                CrazyEightsPassMove => "pass",
                _ => "draw",
            });
        }
    }

    /// <summary>With four cards or fewer a weak computer often draws though it could play.</summary>
    [Theory]
    [InlineData("0Y1 0Y2 0Y3", 0f, TRIES)]
    [InlineData("0Y1 0Y2 0Y3", 0.5f, 0)]
    [InlineData("0Y1 0Y2 0Y3 0Y5 0Y6", 0f, 0)]
    public void aWeakComputerHoldsBack(string hand, float skill, int draws) =>
        Assert.Equal(draws, Enumerable.Range(0, TRIES).Count(_ => ComputerMoves.computerPlayMove(
            0, cards(hand), [], cards("0Y4")[0], "Y", CardStatus.WAIT_FOR_MOVE, skill, 0, true) is CrazyEightsDrawCardMove));

    /// <summary>Each booster at most once a game, and none by who is about to win.</summary>
    [Theory]
    [InlineData("0Y1", "0R1", new string[0])]
    [InlineData("0Y1 0Y2", "0R1 0R2 0R3", new string[0])]
    [InlineData("0Y1 0Y2", "0R1", new[] { "1S16 Y" })]
    [InlineData("0B1 0B2", "0R1 0R2 0R3 0R5", new[] { "1S15 B" })]
    [InlineData("0B1 0B2", "0R1 0R2 0R3", new[] { "1S15 B", "1S16 Y" })]
    public void strongOpponentsUseBoostersInNeed(string hand, string opponent, string[] expected)
    {
        CrazyEightsModel model = new TestTable(new CrazyEightsModelConfig(), 2, people: 0).model;
        model.playerCards(0).addAll(cards(hand));
        model.playerCards(1).addAll(cards(opponent));
        CrazyEightsStatus status = model.crazyEightsStatus();
        (status.playerOnTurn, status.bottomCard, status.currentColor) = (0, cards("0Y4")[0], "Y");
        var player = new ComputerPlayer();
        IEnumerable<string> played = Enumerable.Range(0, TRIES).Select(_ => ComputerMoves.superCardMove(model, player, 0))
            .OfType<CrazyEightsDropCardMove>().Select(move => $"{move.card} {move.nextColor}");
        Assert.Equal(expected, played.Order());
    }

    private static List<CrazyEightsCard> cards(string texts) => [.. texts.Split(' ').Select(text => CrazyEightsCard.parse(text)!)];
}
