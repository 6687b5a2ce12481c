/*
 * Checks the Septica rules on a table laid out by hand: who takes a trick, which moves are
 * refused, how cards are drawn, when a match is won and what the computer plays. Most tests call
 * give to set hands and stock and then play moves directly for a seat, so that no pause or
 * computer player interferes. The test of the computer's choice needs no game in progress and only
 * borrows the table's card set.
 */
using core;
using septica;
using Xunit;

namespace tests;

public class SepticaRulesTests
{
    /// <summary>
    /// xUnit builds a new instance for each row, so that no row sees the cards or points of
    /// another.
    /// </summary>
    private readonly SepticaTable table = new();

    /// <summary>Plays "seat card" pairs, where "-" stays; tells who took the trick, who is on turn and the points so far.</summary>
    [Theory]
    [InlineData("H8 C1", "C9 D1", "0H8 1C9", 0, 0, "0,0")]
    [InlineData("H1 C9", "H10 D9", "0H1 1H10", 0, 0, "2,0")]
    [InlineData("H1 C9", "C7 D9", "0H1 1C7", 1, 1, "0,1")]
    [InlineData("H8 C8", "S8 D9", "0H8 1S8", -1, 0, "0,0")]
    [InlineData("H8 C8", "S8 D9", "0H8 1S8 0-", 1, 1, "0,0")]
    [InlineData("H8 C8 D1", "S8 D8 C1", "0H8 1S8 0C8 1C1", 0, 0, "1,0")]
    [InlineData("H7 C9", "S9 C7", "0H7 1S9", 0, 0, "0,0")]
    [InlineData("H7 C9", "S9 C7", "0H7 1C7", 1, 1, "0,0")]
    public void theLastWhoCutTakesTheTrick(string hand0, string hand1, string moves, int taker, int onTurn, string points)
    {
        // In the fourth row the leader still holds C8, which matches the led H8, so the trick
        // stays open with taker -1 and seat 0 on turn. The fifth adds "0-", and the trick goes to
        // seat 1.
        table.give(hand0, hand1);
        SepticaResultMessage answer = new();
        foreach (string move in moves.Split(' '))
        {
            // "1C9" becomes seat 1 with card C9; "0-" becomes seat 0 with an empty card, which
            // play takes as staying.
            answer = table.play(move[0] - '0', move[1..].Trim('-'));
            Assert.True(answer.isSuccess);
        }
        Assert.Equal((taker, onTurn, points), (answer.moveCardsToTakenBox, table.status.playerOnTurn, string.Join(',', table.status.septicaResult().currentPoints)));
    }

    [Theory]
    [InlineData("", 1, "C9", ResultCode.NOT_YOUR_TURN)]
    [InlineData("", 2, "C9", ResultCode.ERROR_FRAUD)]
    [InlineData("", 0, "C9", ResultCode.CARD_NOT_IN_HAND)]
    [InlineData("", 0, "H11", ResultCode.CARD_NOT_IN_HAND)]
    [InlineData("", 0, "", ResultCode.ILLEGAL_MOVE)]
    [InlineData("0H8 1S8", 0, "C9", ResultCode.CARD_NOT_IN_HAND)]
    [InlineData("0H8 1S8", 0, "D1", ResultCode.ILLEGAL_MOVE)]
    public void whatTheRulesForbidChangesNothing(string before, int seat, string card, int code)
    {
        table.give("H8 C8 D1", "S8 C9 H9");
        foreach (string move in before.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            table.play(move[0] - '0', move[1..]);
        }
        // Taken after the allowed moves and before the refused one, so that only the refused one
        // is judged.
        string was = cards();
        Assert.Equal(code, table.play(seat, card).code);
        Assert.Equal(was, cards());
    }

    [Fact]
    public void afterATrickBothDrawInTurnAndTheTakerLeads()
    {
        table.give("H8 C1 D1 S1", "C9 H9 S9 D9", "C7 D7 S7 H7");
        table.play(0, "H8");
        SepticaResultMessage answer = table.play(1, "C9");
        // Both hands are down to three after the trick. Seat 0 took it with H8 and draws C7 from
        // the front of the stock, then seat 1 draws D7.
        Assert.Equal(("C7", "D7", 0), (answer.dealToPlayer0.Single(), answer.dealToPlayer1.Single(), table.status.playerOnTurn));
        Assert.Equal(["S7", "H7"], table.model.dealCards().cards().Select(card => card.hash));
    }

    /// <summary>
    /// The limit is 100: exactly 100 is too little, 101 to 101 lacks the lead, and 99 to 101 is
    /// won, by the other side.
    /// </summary>
    [Theory]
    [InlineData(100, 97, false)]
    [InlineData(101, 101, false)]
    [InlineData(99, 101, true)]
    public void aMatchNeedsMoreThanItsPointsAndALead(int own, int other, bool isWon) =>
        Assert.Equal(isWon, new SepticaStatus(new SepticaModelResult()) { result = { totalPoints = [own, other] } }.result.hasTotalWinner());

    [Fact]
    public void aDrawHasNoWinner()
    {
        table.status.result.lastGamePoints = [4, 4];
        Assert.False(table.game.isLastGameWinner(0) || table.game.isLastGameWinner(1));
    }

    [Theory]
    [InlineData("H1 C1 S7 D9", "", "H1 C1")]
    [InlineData("H10 C9 D8 S12", "", "C9 D8 S12")]
    [InlineData("S10 C7 C9", "H10", "S10 C7")]
    [InlineData("C9 H7", "C7", "C9")]
    [InlineData("H8 C9", "C8 S8", "H8")]
    [InlineData("H7 C9", "C7 S7", "")]
    public void aGoodComputerKeepsAnEyeOnItsPoints(string hand, string trick, string expected)
    {
        // Repeated because several cards can be right and the choice may differ from call to call.
        for (int i = 0; i < 20; i++)
        {
            SepticaMove move = ComputerMoves.computerPlayMove(0, cardsOf(hand), cardsOf(trick), 1);
            // No card counts as "", which only an empty expectation contains, since splitting ""
            // gives one empty text. So the last row demands staying, and the others forbid it.
            Assert.Contains((move as SepticaDropCardMove)?.card ?? "", expected.Split(' '));
        }
    }

    private List<Card> cardsOf(string texts) =>
        CardModelUtil.convertListStringToCard(table.model.cardSet(), texts.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    private string cards() => string.Join(';', table.model.allCardBoxes().Select(box => string.Join(',', box.cards())));
}
