/*
 * Runs many games with disorderly people through WildSepticaTable, which throws at the first
 * broken rule, and checks that a table exported in mid-trick is the same after import.
 */
using core;
using Xunit;

namespace tests;

public class SepticaWholeGamesTests
{
    private const int GAMES = 500;

    [Fact]
    public void whateverPeopleSendEveryGameIsCountedRight() => WildSepticaTable.playGames(GAMES);

    [Fact]
    public void aTableSavedInMidTrickComesBackAsItLay()
    {
        var table = new SepticaTable();
        table.give("H8 C8", "S8 D9", "C1 D1");
        table.play(0, "H8");
        table.play(1, "S8");
        table.model.cardsOnTable.takenCards(1).addAll([table.model.cardSet().deserializeCard("H10")!]);
        string stored = table.server.serializer.serializersPool.serializeObject(table.model.export());
        var other = new SepticaTable();
        other.model.import(table.server.serializer.serializersPool.deserializeObject<CardModelState>(stored)!);
        Assert.Equal(stored, other.server.serializer.serializersPool.serializeObject(other.model.export()));
        // Equal texts don't prove that play can go on; C8 matches the led H8, so seat 0 may
        // continue.
        Assert.True(other.play(0, "C8").isSuccess);
    }
}
