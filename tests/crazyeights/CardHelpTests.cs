/*
 * Checks how the game helps beginners with the cards they are dealt and draw, and how it ranks
 * cards by points. The tests on help get their table from begin, which sets the person's wins and
 * makes the help certain, so that chance cannot change the outcome. They then play real moves and
 * compare the resulting hands.
 */
using core;
using crazyeights;
using Xunit;

namespace tests;

public class CardHelpTests
{
    private const int PERSON = 0;
    private const int SURE = 2000;

    /// <summary>With help beyond measure a beginner gets the best cards; who has won enough, or leads by far, gets none.</summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(9, 80, true)]
    [InlineData(9, 81, false)]
    [InlineData(10, 0, false)]
    public void beginnersGetBetterHands(int wins, int lead, bool isHelped)
    {
        TestTable test = begin(wins);
        test.model.status.result.totalPoints[PERSON] = lead;
        test.passUntil(() => test.status.gameStatus == CardStatus.WAIT_FOR_MOVE);
        Assert.Equal(isHelped, test.model.playerCards(PERSON).cards().TrueForAll(card => ((CrazyEightsCard)card).isWild));
    }

    /// <summary>The first two cards drawn become such that fit for a beginner, and others for an opponent with few cards.</summary>
    [Theory]
    [InlineData(0, PERSON, "0R1", "0Y1,0Y2,0Y3,0B12,1B12", 3, "0B12,0Y3,1B12")]
    [InlineData(10, PERSON, "0R1", "0Y1,0Y2,0Y3,0B12,1B12", 3, "0Y1,0Y2,0Y3")]
    [InlineData(0, 1, "0R1,0R2", "0B12,0Y2", 1, "0Y2")]
    [InlineData(0, 1, "0R1,0R2,0R3", "0B12,0Y2", 1, "0B12")]
    public void drawsSuitBeginners(int wins, int drawer, string hand, string stock, int count, string expected)
    {
        TestTable test = begin(wins);
        test.take(hand, test.model.playerCards(drawer));
        test.waitFor(drawer, "0B4");
        // The stock is replaced so that the cards to come are known. Without help they are taken
        // from the front: three cards give 0Y1, 0Y2 and 0Y3.
        test.model.dealCards().clear();
        test.model.dealCards().addAll(CardModelUtil.convertListStringToCard(test.model.cardSet(), stock.Split(',')));
        test.table.processMove(new CrazyEightsDrawCardMove { place = drawer, numCards = count }, CardServerGameModel.GAME_SENDER_ID);
        IEnumerable<string> cards = test.model.playerCards(drawer).cards().Select(card => card.hash);
        // Leaves out the cards held before and sorts the rest, so their place in the hand does not
        // matter.
        Assert.Equal(expected, string.Join(',', cards.Except(hand.Split(',')).Order()));
    }

    /// <summary>
    /// Between equal ranks the answer is true for 11, 12 and 14 but false for 13, and a higher
    /// number alone does not win: 12 is not stronger than 11, nor 9 than 1.
    /// </summary>
    [Theory]
    [InlineData("0R13", "0B13", false)]
    [InlineData("0R14", "0B14", true)]
    [InlineData("0R14", "0B13", false)]
    [InlineData("0R11", "0B14", false)]
    [InlineData("0R11", "0B11", true)]
    [InlineData("0R12", "0B11", false)]
    [InlineData("0R12", "0B12", true)]
    [InlineData("0R9", "0B1", false)]
    public void actionCardsAreWorthMore(string card, string other, bool expected) =>
        Assert.Equal(expected, CrazyEightsCardStrength.strongerForPoints(CrazyEightsCard.parse(card)!, CrazyEightsCard.parse(other)!));

    private static TestTable begin(int wins)
    {
        var test = new TestTable(new CrazyEightsModelConfig(), 4);
        test.users.findUser(PERSON)!.gamesWon = [new StatisticsWins(CrazyEightsModelConfig.TYPE, wins)];
        // Wins and help are looked up under the same type, and both must be set before the game
        // starts, since the deal already uses them. With a duration of 10, nine wins still bring
        // help and ten do not.
        DifficultyConfig help = test.config.generalConfig.difficultyConfigs.findWinConfig(CrazyEightsModelConfig.TYPE);
        (help.duration, help.fixImpact, help.dynImpact, help.drawImpact) = (10, SURE, SURE, SURE);
        test.table.processMove(new StartGameMove(), PERSON);
        return test;
    }
}
