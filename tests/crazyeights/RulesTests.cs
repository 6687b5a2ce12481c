/*
 * Checks the rules of the game directly on the game object, without messages or timing. begin
 * builds a table from short texts for rules, first card and hands; play turns a text into a drop,
 * draw or pass; describe turns the resulting state back into text, so a case reads as one line.
 * Further tests cover repeated draws, shields, the refilling of the stock, scoring, and levels
 * that prescribe the cards. Stock order matters in several cases, as the drawn cards decide who is
 * on turn afterwards.
 */
using core;
using crazy2vs2;
using crazyeights;
using Xunit;

namespace tests;

public class RulesTests
{
    /// <summary>
    /// Seat 0 is on turn. Rules: s = stacking, u = draw until playable, n = no boosters, t = two teams, 6 = six cards are owed.
    /// A move is a seat with a card and colour, a number of cards to draw, or "pass".
    /// </summary>
    [Theory]
    // turns
    [InlineData("", "0B4", "0B5,0R1 0R2", "0 0B5 B", "200 seat 1")]
    [InlineData("", "0B4", "0B10,0R1 0R2", "0 0B10 B", "200 seat 1 back")]
    [InlineData("", "0B4", "0B10,0R1 0R2 0R3", "0 0B10 B", "200 seat 2 back")]
    [InlineData("", "0B4", "0B12,0R1 0R2", "0 0B12 B", "200 seat 0")]
    [InlineData("", "0B4", "0B12,0R1 0R2 0R3", "0 0B12 B", "200 seat 2")]
    [InlineData("", "0B4", "0B5 0R2", "0 0B5 B", "200 seat 0 decided")]
    // what fits
    [InlineData("", "0B4", "0R5,0R1 0R2", "0 0R5 R", "401 seat 0")]
    [InlineData("", "0B4", "0R4,0R1 0R2", "0 0R4 R", "200 seat 1 R")]
    [InlineData("", "0B4", "0R5,0R1 0R2", "0 0B5 B", "403 seat 0")]
    [InlineData("", "0B4", "0R5,0R1 0R2", "0 1Sx B", "403 seat 0")]
    [InlineData("", "0B4", "0R5,0R1 0R2", "0 1S14 B", "403 seat 0")]
    [InlineData("", "0B4", "0R5,0R1 0B2", "1 0B2 B", "402 seat 0")]
    [InlineData("", "0B4", "0R5,0R1 0B2", "77 0B2 B", "501 seat 0")]
    // the colour asked for
    [InlineData("", "0B4", "0R14,0R1 0R2", "0 0R14 G", "200 seat 1 G")]
    [InlineData("", "0B4", "0R14,0R1 0R2", "0 0R14 X", "500 seat 0")]
    [InlineData("", "0B4", "0B5,0R1 0R2", "0 0B5 X", "200 seat 1")]
    [InlineData("", "0B4", "0R1 0R2", "0 1S15 Y", "200 seat 1 Y")]
    [InlineData("", "0B4", "0R1 0R2", "0 1S16 X", "200 seat 1 drawn 1:2")]
    // draw cards
    [InlineData("", "0B4", "0B11,0R1 0R2 0R3", "0 0B11 B", "200 seat 2 drawn 1:2")]
    [InlineData("", "0B4", "0B13,0R1 0R2 0R3", "0 0B13 R", "200 seat 2 R drawn 1:4")]
    [InlineData("", "0B4", "0B13 0R2 0R3", "0 0B13 R", "200 seat 0 R decided drawn 1:4")]
    [InlineData("", "0B4", "0R1 0R2 0R3 0R4", "0 1S16 B", "200 seat 1 drawn 1:2 2:2 3:2")]
    [InlineData("t", "0B4", "0R1 0R2 0R3 0R4 0R5 0R6", "0 1S16 B", "200 seat 1 drawn 1:2 3:2 5:2")]
    [InlineData("n", "0B4", "0R1 0R2", "0 1S16 B", "401 seat 0")]
    // stacking
    [InlineData("s", "0B4", "0B11,0R1 0G11,0R5", "0 0B11 B", "200 seat 1 owes 2")]
    [InlineData("s", "0B4", "0B11,0R1 0B5,0R5", "0 0B11 B", "200 seat 1 drawn 1:2")]
    [InlineData("s", "0B4", "0B11 0G11,0R5", "0 0B11 B", "200 seat 0 decided drawn 1:2")]
    [InlineData("s6", "0B11", "0B5,0R1 0R2", "0 0B5 B", "401 seat 0 owes 6")]
    [InlineData("s6", "0B11", "0R13,0R1 0G11", "0 0R13 Y", "200 seat 1 Y drawn 1:10")]
    [InlineData("s6", "0B11", "0R13,0R1 0G13", "0 0R13 Y", "200 seat 1 Y owes 10")]
    [InlineData("s6", "0B11", "0R1 0R2", "0 1S15 Y", "401 seat 0 owes 6")]
    [InlineData("s6", "0B11", "0R1 0R2", "0 5", "500 seat 0 owes 6")]
    [InlineData("s6", "0B11", "0R1,0B1 0R2", "0 1", "200 seat 0 after draw drawn 0:6")]
    [InlineData("6", "0B11", "0R1 0R2", "0 5", "500 seat 0 owes 6")]
    [InlineData("6", "0B11", "0R1,0B1 0R2", "0 1", "200 seat 0 after draw drawn 0:6")]
    [InlineData("6", "0B11", "0G11,0R1 0R2 0R3", "0 0G11 G", "200 seat 2 G drawn 1:8")]
    // drawing
    [InlineData("", "0Y4", "0R1 0R2", "0 1", "200 seat 0 after draw drawn 0:1")]
    [InlineData("", "0B14", "0R1 0R2", "0 1", "200 seat 1 drawn 0:1")]
    [InlineData("u", "0B14", "0R1 0R2", "0 1", "200 seat 0 drawn 0:1")]
    [InlineData("", "0Y4", "0R1 0R2", "0 5", "200 seat 0 after draw drawn 0:5")]
    [InlineData("", "0Y4", "0R1 0R2", "0 0", "500 seat 0")]
    [InlineData("", "0Y4", "0R1 0R2", "0 2000000000", "200 seat 1 after draw drawn 0:109")]
    [InlineData("", "0Y4", "0R1 0R2", "0 pass", "500 seat 0")]
    public void aMoveGivesItsAnswer(string rules, string top, string hands, string move, string expected)
    {
        // An example: with hands 0B13,0R1 0R2 0R3, the move "0 0B13 R" makes seat 1 draw four
        // cards and lose its turn. Seat 2 is next, and red is named because the first card is
        // blue: "200 seat 2 R drawn 1:4".
        CrazyEightsGame game = begin(rules, top, hands.Split(' '));
        // Described with code 0 and no draws, so that it can be compared later whatever the answer
        // was.
        string before = describe(game, 0, []);
        // With stacking, a debt grows as long as the next seat can answer: 6 owed plus a 13 makes
        // 10. A seat holding 0G13 then owes 10, while one with 0G11 draws them at once and the
        // turn moves on. A request for two billion cards ends with the 109 left in the stock.
        CrazyEightsResultMessage answer = play(game, move);
        Assert.Equal(expected, describe(game, answer.code, answer.draws));
        if (answer.code != ResultCode.SUCCESS)
        {
            // A refused move must leave turn, colour, direction and debt as they were.
            Assert.Equal(before, describe(game, 0, []));
        }
    }

    [Fact]
    public void oneCardIsDrawnATurnAndThreeUntilOneFits()
    {
        CrazyEightsGame game = begin("", "0Y4", ["0R1", "0R2"]);
        // A second draw in the same turn is refused, passing is then allowed, and after it the
        // seat is no longer on turn. The moves run one after another on the same game, so their
        // order matters.
        Assert.Equal([200, 500, 200, 402], new[] { "0 1", "0 1", "0 pass", "0 1" }.Select(move => play(game, move).code));
        game = begin("u", "0B14", ["0R1", "0R2"]);
        // None of the three drawn cards fits on blue, so the third draw ends the turn and the
        // fourth is answered with 402.
        Assert.Equal([200, 200, 200, 402], new[] { "0 1", "0 1", "0 1", "0 1" }.Select(move => play(game, move).code));
    }

    [Theory]
    [InlineData("", 1, 3)]
    [InlineData("n", 4, 0)]
    public void aShieldStopsForcedDraws(string rules, int drawn, int stopped)
    {
        CrazyEightsGame game = begin(rules, "0B4", ["0B13,0R1", "0R2"]);
        game.model.players.player(1).shield.import(new Shield { count = 3, shieldFromNormalWild = true });
        CrazyEightsDraw draw = play(game, "0 0B13 R").draws[0];
        // A shield of 3 stops three of the four cards, so one is drawn and the shield is used up.
        // Without boosters it has no effect: four are drawn and the count stays 3.
        Assert.Equal((drawn, stopped, 3 - stopped), (draw.cards.Count, draw.shield, game.model.players.player(1).shield.count));
    }

    [Theory]
    [InlineData(10, 61, 0)]
    [InlineData(9, 20, 19)]
    [InlineData(10, 62, 61)]
    public void playedCardsComeBackInTime(int stock, int pile, int returned)
    {
        CrazyEightsGame game = begin("", "0Y4", ["0R1", "0R2"]);
        List<Card> cards = game.model.dealCards().cards();
        // The pile becomes pile - 2 stock cards, one booster, and on top the 0Y4 that already lay
        // there. The cards must be copied before they are removed from the stock, as Take reads
        // the same list.
        game.model.bottomCards().cards().InsertRange(0, cards.Take(pile - 2).Append(CrazyEightsCard.booster(15)));
        cards.RemoveRange(0, pile - 2);
        // What exceeds the wanted stock leaves the game, so the refill is judged by exactly these
        // two sizes.
        cards.RemoveRange(stock, cards.Count - stock);
        Assert.Equal(returned, play(game, "0 1").addToDealBox.Count);
        // the booster leaves the game and one card is drawn
        Assert.Equal(stock - 1 + Math.Max(0, returned - 1), cards.Count);
        Assert.Equal("0Y4", game.model.bottomCards().lastCard()!.hash);
    }

    [Theory]
    [InlineData("", "- 0R14,1R12,0Y7 0Y5,0B7", "89,-77,-12", "89,0,0")]
    [InlineData("t", "0G10,0Y9,0Y1 0R10,0R11 - 0Y9,0Y3", "0,-40,52,-12", "0,0,52,0")]
    [InlineData("", "0R5 0R6", "0,0", "0,0")]
    public void theWinnerGetsWhatOpponentsHold(string rules, string hands, string lastGame, string total)
    {
        // A dash stands for an empty hand; it becomes an empty text, which Split keeps, so the
        // seats stay in order.
        CrazyEightsGame game = begin(rules, "0B4", hands.Replace("-", "").Split(' '));
        game.finishGame();
        // The winner gets the sum of the opponents' cards: 77 + 12 = 89, and each opponent loses
        // his own. In teams the partner's 30 are left out, so seat 2 gets 40 + 12 = 52. Without an
        // empty hand nobody gains.
        Assert.Equal(lastGame, string.Join(',', game.model.status.result.lastGamePoints));
        // Losses stay out of the totals, which take in the winner's points and nothing else.
        Assert.Equal(total, string.Join(',', game.model.status.result.totalPoints));
    }

    /// <summary>Boxes are the stock, the first card and the hands; levels may lack some of them.</summary>
    [Theory]
    [InlineData("0Y1,0Y2,0Y3 0R14 0G1,0G2 0B1", "0R14", "0G1,0G2", "0B1")]
    [InlineData("0Y1,0Y12,0Y3 0R9 0G1,0G2", "0Y1", "0G1,0G2", "0R9,0Y3,0Y12")]
    [InlineData("0Y12,0Y13", "0Y12", "0Y13", "")]
    public void aLevelGivesTheCards(string boxes, string first, params string[] hands)
    {
        CrazyEightsGame game = new TestTable(new CrazyEightsModelConfig(), 2, people: 0).table.game;
        List<ClientCardBox> given = [.. boxes.Split(' ').Select(box => new ClientCardBox("", box.Split(',')))];
        game.missionInitialStates = [new MissionInitialState { cardBoxes = given }];
        game.startGame(new StartGameMove());
        game.dealCards();
        // A hand that the level lacks is dealt from the end of the stock, and one card is kept
        // back for the table. In the second case 0R9, 0Y3 and 0Y12 go to seat 1, and 0Y1 is left
        // as first card.
        Assert.Equal(ResultCode.SUCCESS, game.transferFirstCard().code);
        Assert.Equal([first, .. hands], new[] { game.model.bottomCards(), game.model.playerCards(0), game.model.playerCards(1) }
            .Select(box => string.Join(',', box.cards())));
        game.endGame(false);
        game.startGame(new StartGameMove());
        // The level counts for one game; the next start has the full card set in the stock again.
        Assert.Equal(game.model.cardSet().cards().Count, game.model.dealCards().size());
    }

    [Fact]
    public void aLevelMayGiveTheNumberOfCards()
    {
        CrazyEightsGame game = new TestTable(new CrazyEightsModelConfig(), 3, people: 0).table.game;
        game.missionInitialStates = [new MissionInitialState { numCardsPerPlayer = [2, 1000] }];
        game.startGame(new StartGameMove());
        game.dealCards();
        // Seat 1 asks for 1000 and gets what is there except one card, which the first card needs.
        // Seat 2, with no number of its own, goes empty.
        Assert.Equal([2, 109, 0], Enumerable.Range(0, 3).Select(seat => game.model.playerCards(seat).size()));
        Assert.Equal(ResultCode.SUCCESS, game.transferFirstCard().code);
    }

    private static CrazyEightsGame begin(string rules, string top, string[] hands)
    {
        CardModelConfig gameType = rules.Contains('t') ? new Crazy2vs2ModelConfig() : new CrazyEightsModelConfig();
        var test = new TestTable(gameType, hands.Length, people: 0);
        CrazyEightsSettings settings = test.model.crazyEightsSettings();
        (settings.stackCards, settings.drawCardsUntilAvailable, settings.boostersEnabled) =
            (rules.Contains('s'), rules.Contains('u'), !rules.Contains('n'));
        for (int seat = 0; seat < hands.Length; seat++)
        {
            test.take(hands[seat], test.model.playerCards(seat));
        }
        test.waitFor(0, top);
        // The debt is set directly, so a case can start with six cards owed without playing the
        // draw cards that lead to it.
        test.status.stackedCards = rules.Contains('6') ? 6 : 0;
        return test.table.game;
    }

    private static CrazyEightsResultMessage play(CrazyEightsGame game, string move)
    {
        string[] words = move.Split(' ');
        int place = int.Parse(words[0]);
        // The number of words selects the move: three words are a drop, two a draw or a pass. The
        // "pass" arm must come before the count, or int.Parse would throw on it.
        return words switch
        {
            [_, "pass"] => game.pass(new CrazyEightsPassMove { place = place }),
            [_, var count] => game.drawCard(new CrazyEightsDrawCardMove { place = place, numCards = int.Parse(count) }, _ => { }),
            _ => game.dropCard(new CrazyEightsDropCardMove { place = place, card = words[1], nextColor = words[2] }, _ => { }),
        };
    }

    /// <summary>The colour is named when it is not that of the first card.</summary>
    private static string describe(CrazyEightsGame game, int code, List<CrazyEightsDraw> draws)
    {
        CrazyEightsStatus status = game.crazyEightsModel().crazyEightsStatus();
        // Words that do not apply are empty and dropped at the end, so the expected text names
        // just what differs from an ordinary turn.
        string[] words =
        [
            $"{code} seat {status.playerOnTurn}",
            status.currentColor == game.model.bottomCards().firstCard()!.suit ? "" : status.currentColor!,
            status.direction < 0 ? "back" : "",
            status.stackedCards > 0 ? $"owes {status.stackedCards}" : "",
            status.gameStatus switch
            {
                CardStatus.WAIT_FOR_FINISH => "decided",
                CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW => "after draw",
                _ => "",
            },
            draws.Count > 0 ? "drawn " + string.Join(' ', draws.Select(draw => $"{draw.drawer}:{draw.cards.Count}")) : "",
        ];
        return string.Join(' ', words.Where(word => word.Length > 0));
    }
}
