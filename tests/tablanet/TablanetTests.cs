/*
 * Checks the rules of Tablanet on small layouts, on a crowded table, in whole random games and
 * after saving. Each test gets a fresh TablanetTable; those that act on the game lay out its cards
 * with give first, while others use it only to turn texts into cards.
 */
using core;
using tablanet;
using Xunit;

namespace tests;

public class TablanetTests
{
    private const int GAMES = 200;

    private readonly TablanetTable table = new();

    /// <summary>
    /// An ace counts as 1 or 11: H12 takes C1 C5 C6 as 1 + 5 + 6, and H1 takes C5 C6 as 11. Takes
    /// listed twice must also be found twice, since sorted lists are compared and not sets.
    /// </summary>
    [Theory]
    [InlineData("H10", "C2 C8 C3 C7 C10", "C2 C8|C2 C8 C3 C7|C2 C8 C3 C7 C10|C2 C8 C10|C3 C7|C3 C7 C10|C10")]
    [InlineData("H14", "C10 C4 C7 D7", "C10 C4|C10 C4 C7 D7|C7 D7")]
    [InlineData("H12", "C1 C5 C6", "C1 C5 C6")]
    [InlineData("H1", "C1 C5 C6", "C1|C1 C5 C6|C1|C1 C5 C6|C5 C6")]
    [InlineData("H9", "C2 C3", "")]
    public void aCardTakesGroupsThatAddUpToIt(string card, string onTable, string takes)
    {
        List<Card> cards = table.cardsOf(onTable);
        List<string> found = [.. TablanetGameUtil.getPossibleTakesForCard(table.cardsOf(card)[0], cards)
            .Select(set => string.Join(' ', TablanetGameUtil.cardsOf(set, cards)))];
        Assert.Equal(takes.Split('|', StringSplitOptions.RemoveEmptyEntries).Order(), found.Order());
    }

    [Theory]
    [InlineData("H10", "C2 C3 C7 C8", ResultCode.CLEARANCE)]
    [InlineData("H10", "C2 C8", ResultCode.SUCCESS)]
    [InlineData("H10", "C2 C7", ResultCode.ILLEGAL_TAKE)]
    [InlineData("H10", "C2 C8 C2 C8", ResultCode.ILLEGAL_TAKE)]
    [InlineData("H10", "D10", ResultCode.ILLEGAL_TAKE)]
    [InlineData("H10", "", ResultCode.ILLEGAL_TAKE)]
    [InlineData("D10", "C2 C8", ResultCode.CARD_NOT_IN_HAND)]
    public void onlyWhatAddsUpCanBeTaken(string card, string taken, int code)
    {
        // On this layout 2 + 8 and 3 + 7 together empty the table, which has a code of its own. 2
        // + 7 is only 9, D10 isn't on the table, and the empty text splits into one card without a
        // name.
        table.give("H10", "C2 C3 C7 C8");
        Assert.Equal(code, table.game.takeCards(new TablanetTakeCardsMove { place = 0, takingCard = card, takenCards = [[.. taken.Split(' ')]] }).code);
    }

    /// <summary>Listing all takes here would need minutes and all memory.</summary>
    [Fact]
    public void aFullTableIsNoTrouble()
    {
        string full = string.Join(' ', from suit in "CDS" from number in "1 2 3 4 5 6 7 8 9 10 12 13".Split(' ') select suit + number);
        table.give("H14 H10", full);
        List<Card> cards = table.cardsOf(full);
        // Sixteen pairs of 14 out of the 36 cards, such as C1 with C13 and finally C7 with D7.
        Assert.True(TablanetGameUtil.isTakingLegal(table.cardsOf("H14")[0], table.cardsOf("C1 C13 D1 D13 S1 S13 C2 C12 D2 D12 S2 S12 C4 C10 D4 D10 S4 S10 C5 C9 D5 D9 S5 S9 C6 C8 D6 D8 S6 S8 C7 D7")));
        // Without C1 the cards add up to 239, or to 249 or 259 with aces as 11, and none of these
        // can be divided by 14.
        Assert.False(TablanetGameUtil.isTakingLegal(table.cardsOf("H14")[0], cards[1..]));
        Assert.IsType<TablanetTakeCardsMove>(ComputerMoves.computerPlayMove(0, table.cardsOf("H14 H10"), cards, 1));
    }

    [Fact]
    public void whateverPeopleSendEveryGameIsCountedRight() => TablanetTable.playGames(GAMES);

    [Fact]
    public void aSavedTableKeepsItsTakenCards()
    {
        table.give("H10 H9", "C2 C8 C3");
        table.game.takeCards(new TablanetTakeCardsMove { place = 0, takingCard = "H10", takenCards = [["C2", "C8"]] });
        SerializersPool types = table.server.serializer.serializersPool;
        string stored = types.serializeObject(table.model.export());
        var other = new TablanetTable();
        other.model.import(types.deserializeObject<CardModelState>(stored)!);
        Assert.Equal(stored, types.serializeObject(other.model.export()));
        // The taking card H10 lies with C2 and C8, which makes three.
        Assert.Equal(3, other.model.cardsOnTable.takenCards(0).size());
    }
}
