/*
 * Checks the text form of the Spades records in both directions: a text is read through a
 * SerializersPool and written again, and must come out unchanged. Other tests read single fields
 * by name, since a round trip alone would not notice two fields swapped in both reading and
 * writing. The rest cover shorter texts, whose missing fields take default values, and a round
 * with too many seats. The constructor registers the core and Spades messages before a test reads
 * anything.
 */
using core;
using spades;
using Xunit;

namespace tests;

public class SpadesRecordsTests
{
    /// <summary>
    /// Being a constant, it can be joined into the attribute texts below. The numbers differ
    /// between most of its lists, so a list read into the wrong field shows up in
    /// fieldsStandInTheirPlaces.
    /// </summary>
    private const string ROUND = "304[2:-100,3,4,-100:0,0,0,0:1,0,0,0:0,0,0,100:5,0,0,0:1,1,0,0:-100,0,0,0:71,-59,0,0]";

    private readonly SerializersPool types = new();

    public SpadesRecordsTests()
    {
        MessageTypesInitializer.registerMessages(types);
        SpadesInitializer.registerMessages(types);
    }

    /// <summary>What peers and stored tables rely on.</summary>
    [Theory]
    [InlineData("300[17::5:0:2:3]", typeof(SpadesMove))]
    [InlineData("301[17::5:0:2:-1:S1:A1]", typeof(SpadesDropCardMove))]
    [InlineData("301[17::5:0:2:3:H10:]", typeof(SpadesDropCardMove))]
    [InlineData("302[17::5:0:2:-1:4]", typeof(SpadesBidMove))]
    [InlineData("303[17:401:16:5:-1]", typeof(SpadesResultMessage))]
    [InlineData(ROUND, typeof(SpadesRoundResult))]
    [InlineData("306[0[305[0[4:71,-59,0,0:71,-59,0,0:500]:" + ROUND + ":10:100:1:0]:4:3:1:10]:0:S:-1:-1]", typeof(SpadesStatus))]
    [InlineData("307[0[10:1]:0:1:300:0:1:0]", typeof(SpadesSettings))]
    [InlineData("308[17::5:0:2:-1]", typeof(SpadesBreakTheSpadesMove))]
    [InlineData("309[0[17::5:0:2]:]", typeof(SpadesRoundsMove))]
    [InlineData("309[0[17::5:0:2]:" + ROUND + ";" + ROUND + "]", typeof(SpadesRoundsMove))]
    [InlineData("311[3:0:1:-1:H2,H3,H1,H5]", typeof(SpadesHand))]
    [InlineData("312[0[17::5:0:2:-1]:311[3:0:1:-1:H2]|311[2:1:-1:0:]]", typeof(SpadesHandsMove))]
    public void recordsComeBackAsTheyWere(string text, Type type)
    {
        Serializable record = types.deserializeObject<Serializable>(text)!;
        // The text is read as a plain Serializable, so the number before the bracket alone must
        // lead to the exact type.
        Assert.IsType(type, record);
        Assert.Equal(text, types.serializeObject(record));
    }

    [Fact]
    public void fieldsStandInTheirPlaces()
    {
        var round = types.deserializeObject<SpadesRoundResult>(ROUND)!;
        // The list after the round number holds the bids, so bids[2] is the 4 in -100,3,4,-100.
        Assert.Equal((4, 1, 100, 5), (round.bids[2], round.bags[0], round.bonus[3], round.roundPoints[0]));
        Assert.Equal((1, -100, -59), (round.totalBags[1], round.bagsPenalty[0], round.totalPoints[1]));
        var hand = types.deserializeObject<SpadesHand>("311[3:0:1:-1:H2,H3]")!;
        Assert.Equal((3, 0, 1, -1), (hand.taker, hand.firstPlayer, hand.superAcePos, hand.superTwoPos));
        var rules = types.deserializeObject<SpadesSettings>("307[0[10:1]:0:1:300:0:1:0]")!;
        Assert.Equal((false, true, 300), (rules.blindNilEnabled, rules.bidEnabled, rules.pointsToWin));
        Assert.Equal((false, true, false), (rules.penalizeBags, rules.boostersEnabled, rules.zeroBidEnabled));
    }

    [Fact]
    public void olderTextsMeanTheUsualRules()
    {
        // This text stops after the 300; the three switches that would follow must then be read as
        // true, not as false.
        var rules = types.deserializeObject<SpadesSettings>("307[0[10]:0:1:300]")!;
        Assert.True(rules.penalizeBags && rules.boostersEnabled && rules.zeroBidEnabled);
        var result = types.deserializeObject<SpadesModelResult>("305[0[4:1,2,3,4:0,0,0,0]:" + ROUND + "]")!;
        Assert.Equal((500, 10, 100, true, SpadesModelResult.STYLE_PAIRS),
            (result.pointsToWin, result.numBagsForPenalty, result.bagsPenaltyPoints, result.penalizeBags, result.gameStyle));
    }

    /// <summary>
    /// The replacement makes the last list 71,-59,0,0,0, five entries where four seats are
    /// expected, and reading must throw.
    /// </summary>
    [Fact]
    public void aDealOfFiveSeatsIsRefused() =>
        Assert.Throws<FormatException>(() => types.deserializeObject<SpadesRoundResult>(ROUND.Replace("71,-59", "71,-59,0")));
}
