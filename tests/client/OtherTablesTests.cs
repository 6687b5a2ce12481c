/*
 * Shows a made-up trick game in the real client by feeding it messages by hand, for one, two and
 * four seats. The player first leaves the ordinary table, then joins the invented one, sits down,
 * lays a card, sees the trick taken and stands up. All messages pass through tell, which gives
 * them the same table id and the same status object. Errors logged on the way are collected and
 * must be none.
 */
using client;
using core;
using crazyeights;
using Xunit;

namespace tests;

/// <summary>What the next games ask of a table: fewer seats, other boxes, cards that lie elsewhere than on a pile.</summary>
[Collection("client")]
public class OtherTablesTests
{
    private const int TABLE = 77;
    private const int USER = 5;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    public void aTrickIsLaidTakenBackAndTaken(int seats)
    {
        using var player = new OfflinePlayer(CrazyEightsModelConfig.TYPE, 2,
            replace: services => services.addTables<TrickTable, TrickTable.Moves>(TrickTable.TYPE));
        player.post(GameMovesProcedureMessage.exitGame());
        // The old hand must be gone from the camera too, or it could mix with the one shown next.
        player.waitFor(() => player.table == null && OfflinePlayer.handsBeforeCamera == 0);
        using var errors = new LoggedErrors();
        ClientGames games = player.get<ClientGames>();
        var status = new CardStatus(new CardModelResult()) { gameStatus = CardStatus.WAIT_FOR_MOVE, playerOnTurn = 0 };
        status.changeNumPlayers(seats);
        string[] hand = ["0B1", "0B2"];
        // Set before the join message, as the waits below expect this table to be the one in
        // focus.
        player.get<ActiveGame>().localTable = TABLE;
        tell(new JoinMove
        {
            asResponse = true, userId = USER, gameType = TrickTable.TYPE, gameName = "shown", users = [new ClientUser { id = USER }],
            cardBoxes =
            [
                new(CardBox.DEAL_CARDS, []), new(CardBox.BOTTOM_CARDS, ["0R3"]),
                .. Enumerable.Range(0, seats).SelectMany(seat => new ClientCardBox[]
                {
                    new(CardBox.PLAYER_CARDS + seat, [Card.BLANK, Card.BLANK]), new(CardBox.TAKEN_CARDS + seat, [Card.BLANK]),
                }),
            ],
        });
        // Joining showed blank cards at each seat; sitting down replaces those of the own seat
        // with real ones, which is what makes two cards playable.
        tell(new SeatOnPlaceMove { asResponse = true, userId = USER, cards = [.. hand] });
        player.waitFor(() => player.table?.gameId == TABLE && player.playable.Count == hand.Length);
        GuiModel shown = player.get<ActiveGame>().guiModel!;

        var move = new TrickTable.PlayMove { card = hand[0], speculated = true };
        // Registered under the uuid of the move before that move is processed, so the client knows
        // the card as a guess still waiting for its answer.
        player.table!.speculatedMoves.add(new SpeculatedMove(move.uuid, 0, hand[0]));
        tell(move);
        player.waitFor(() => shown.bottomCards().findCardByHash(hand[0])?.root.localPosition.X == 2 * TrickTable.APART);

        // the taker is named before the own card was answered
        tell(new TrickTable.TakeMove());
        GuiCardBox taken = shown.cardBox(CardBox.TAKEN_CARDS + 0)!;
        // The blank card from the start and 0R3 from the table make two. The unanswered 0B1 is not
        // taken but returns to the hand, which is why both own cards are expected there.
        player.waitFor(() => taken.cards.Count == 2 && taken.cards.TrueForAll(card => card.root.parent == taken.root));
        Assert.Equal(hand, shown.playerCards(0).cards.Select(card => card.hash).Order());
        Assert.Empty(shown.bottomCards().cards);

        tell(new StandUpMove(0) { asResponse = true });
        // Once the player stands, the box of seat 0 must hang on the table again like that of any
        // other seat.
        player.waitFor(() => player.table.ownSeatOnPlace() < 0 && shown.playerCards(0).root.parent == shown.table);
        Assert.Empty(errors.lines);

        void tell(Move message)
        {
            (message.gameId, message.status) = (TABLE, status);
            games.process(message, 0);
        }
    }
}
