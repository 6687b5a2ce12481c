/*
 * Checks which receivers get which messages from a four-seat table, and what those messages
 * reveal. Each test calls begin, sends a move through processMove with a chosen sender, and reads
 * the pairs of receiver and message that the table collected in sent. A watcher without a seat is
 * joined as well, so that what outsiders learn can be compared with what players learn.
 */
using core;
using crazy2vs2;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>Who is told what of a move.</summary>
public class MoveMessagesTests
{
    /// <summary>
    /// Outside the seats 0 to 3, so it cannot be mistaken for a player.
    /// </summary>
    private const int WATCHER = 9;
    private const int DROPS = 400;

    [Theory]
    [InlineData(false, "", "0: 0Y1,0Y2; 1: b,b; 9: b,b")]
    [InlineData(true, "", "0: 0Y1,0Y2; 1: b,b; 2: 0Y1,0Y2; 9: b,b")]
    [InlineData(false, GameInfo.INTRO_MARK, "0: 0Y1,0Y2; 1: 0Y1,0Y2; 9: 0Y1,0Y2")]
    public void onlyTheOwnTeamSeesWhatIsDrawn(bool teams, string name, string expected)
    {
        TestTable test = begin(teams, teams ? 3 : 2, name);
        var move = new CrazyEightsDrawCardMove { numCards = 2 };
        // The sender claims a draw for seat 3 and a card for the stock. Neither may be passed on:
        // each message must hold an empty addToDealBox and exactly one draw, the real one.
        move.draws.Add(new CrazyEightsDraw { drawer = 3, cards = { "0B1" } });
        move.addToDealBox.Add("0B1");
        test.table.processMove(move, 0);
        Assert.All(test.sent, each => Assert.Empty(((CrazyEightsMove)each.message).addToDealBox));
        Assert.Equal(expected, string.Join("; ", test.sent.Select(each =>
            $"{each.receiver}: {string.Join(',', Assert.Single(((CrazyEightsMove)each.message).draws).cards)}")));
    }

    /// <summary>The sender of a refused move is told why; of what the table does by itself nobody is.</summary>
    [Theory]
    [InlineData(1, ResultCode.ERROR)]
    [InlineData(WATCHER, ResultCode.ERROR)]
    [InlineData(0, ResultCode.CARD_NOT_IN_HAND)]
    public void aRefusalGoesToTheSenderAlone(int sender, int code)
    {
        TestTable test = begin();
        // People may not send these two steps, and unlike the drop below they are ignored without
        // an answer.
        test.table.processMove(new CrazyEightsFirstCardMove(), 0);
        test.table.processMove(new DealCardsMove(), 0);
        Assert.Empty(test.sent);
        test.table.processMove(new CrazyEightsDropCardMove { uuid = 7, gameId = 5, card = "0B7", nextColor = "B" }, sender);
        (int receiver, Message answer) = Assert.Single(test.sent);
        var refusal = (ResultMessage)answer;
        // The refusal repeats the uuid and game id of the move, so the sender can tell which one
        // failed.
        Assert.Equal((sender, code, 7, 5), (receiver, refusal.code, refusal.forMessage, refusal.gameId));
    }

    /// <summary>A computer that must draw kicks in one case of four, with two cards or fewer in seven of ten.</summary>
    [Theory]
    [InlineData(2, 0.7)]
    [InlineData(3, 0.25)]
    public void computersKickWhoMakesThemDraw(int cards, double share)
    {
        TestTable test = begin();
        int kicks = 0;
        for (int drop = 0; drop < DROPS; drop++)
        {
            // Every round starts from a full stock, since take moves cards out of it and the move
            // before changed the hands.
            test.model.clearAllBoxes();
            test.model.dealCards().addAll(test.model.cardSet().cards());
            test.take("0Y13,0Y1", test.model.playerCards(0));
            // Red cards from 1 to 3 do not fit on a yellow 13 with blue asked for, so seat 1
            // cannot escape the draw by playing.
            test.take(string.Join(',', Enumerable.Range(1, cards).Select(number => "0R" + number)), test.model.playerCards(1));
            test.waitFor(0, "0B4");
            test.model.players.setIsComputer(1, true);
            test.sent.Clear();
            test.table.processMove(new CrazyEightsDropCardMove { card = "0Y13", nextColor = "B" }, 0);
            kicks += test.sent.Exists(each => each.message is PlayerToPlayerMove { player1: 1, player2: 0 }) ? 1 : 0;
        }
        // For 0.7 this allows 220 to 340 kicks in 400 rounds. The margin is more than six standard
        // deviations, so chance hardly ever fails the test.
        Assert.InRange(kicks / (double)DROPS, share - 0.15, share + 0.15);
    }

    /// <summary>Four seats, the last ones played by computers; seat 0 is on turn, and the stock is in order.</summary>
    private static TestTable begin(bool teams = false, int people = 2, string name = "")
    {
        var test = new TestTable(teams ? new Crazy2vs2ModelConfig() : new CrazyEightsModelConfig(), 4, people);
        test.users.addUser(WATCHER);
        test.table.processMove(new JoinMove { settings = new CrazyEightsSettings() }, WATCHER);
        test.table.model.name = name;
        test.config.generalConfig.difficultyConfigs.winConfigs!.Clear();
        test.waitFor(0, "0B4");
        // Messages caused by joining and setting up are dropped, so the tests can judge the whole
        // list.
        test.sent.Clear();
        return test;
    }
}
