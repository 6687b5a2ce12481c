/*
 * Runs the client against a server in the same program and plays as the person at the table. Tests
 * post what a button or a card would send, then wait with waitFor until the model and the shown
 * cards have followed, because nothing happens at once. Each begins with waitForBid, and most then
 * bid, which turns the own cards up. The model (table, status) and what is on screen (shown, hand)
 * are kept apart, as several tests are about when the two differ or agree. Tests of the collection
 * "scene" do not run side by side.
 */
using System.Numerics;
using client;
using core;
using spades;
using Xunit;

namespace tests;

/// <summary>The whole client at a table of Spades, with the server inside the program.</summary>
[Collection("scene")]
public sealed class SpadesTableTests : IDisposable
{
    /// <summary>
    /// Created before the player and disposed after it, so it covers the whole life of the player.
    /// </summary>
    private readonly LoggedErrors errors = new();
    private readonly OfflinePlayer player = new(SpadesModelConfig.TYPE, SpadesModelConfig.SEATS, games: app.Games.configs("spades"));

    private SpadesClientModel table => (SpadesClientModel)player.table!;
    private SpadesGuiModel shown => (SpadesGuiModel)player.get<ActiveGame>().guiModel!;
    private SpadesStatus status => (SpadesStatus)table.status!;
    /// <summary>
    /// The cards as shown, which may be blank while the model already knows them.
    /// </summary>
    private List<GuiCard> hand => shown.playerCards(table.ownSeatOnPlace()).cards;

    /// <summary>His cards can be played, and the menu shows it.</summary>
    private bool isOnTurn => player.playable.Count > 0 && OfflinePlayer.menu("onturn").activeSelf;

    public void Dispose()
    {
        player.Dispose();
        errors.Dispose();
    }

    [Fact]
    public void theOwnCardsLieFaceDownUntilThePlayerBids()
    {
        waitForBid();
        // The blind nil bid is made on cards not yet seen, so the hand must stay blank until the
        // bid is in.
        Assert.All(hand, card => Assert.Equal(Card.BLANK, card.hash));
        bid(SpadesModel.BLIND_NIL);
        // The shown cards now match the model in order too, not only in number.
        Assert.Equal(table.playerCards(table.ownSeatOnPlace()).cards, hand.Select(card => card.hash));
        Assert.Equal(SpadesModel.BLIND_NIL, table.lastRound.bids[table.ownSeatOnPlace()]);
        Assert.Empty(errors.lines);
    }

    [Fact]
    public void aWholeDealIsPlayedAndEveryTrickLiesWithItsTaker()
    {
        waitForBid();
        bid(3);
        for (int trick = 1; trick <= SpadesModelConfig.CARDS_PER_SEAT; trick++)
        {
            player.waitFor(() => isOnTurn);
            // what a hint shows
            string best = player.get<SpadesTurn>().bestCard()!;
            // The hint must never suggest a card that the player is not allowed to play.
            Assert.Contains(best, player.playable.Select(card => card.hash));
            player.post(GameMovesProcedureMessage.dropCard(best));
            int done = trick;
            // The other seats cannot finish a further trick without his card, so the sum stays at
            // this number until he plays. After the last trick he is not on turn again, so only
            // the sum counts.
            player.waitFor(() => table.lastRound.takes.Sum() == done && (done == SpadesModelConfig.CARDS_PER_SEAT || isOnTurn));
            for (int seat = 0; seat < SpadesModelConfig.SEATS && done < SpadesModelConfig.CARDS_PER_SEAT; seat++)
            {
                // Each trick taken brings four cards to the pile of its taker: 2 tricks make 8
                // cards. The last trick is left out, as the deal is over by then.
                Assert.Equal(table.lastRound.takes[seat] * SpadesModelConfig.SEATS, shown.cardBox(CardBox.TAKEN_CARDS + seat)!.cards.Count);
            }
        }
        player.waitFor(() => status.gameStatus == CardStatus.FINISHED && OfflinePlayer.menu("score_menu").activeSelf);
        Assert.NotEqual(0, table.lastRound.totalPoints.Sum());
        Assert.Empty(errors.lines);
    }

    [Fact]
    public void aRefusedCardGoesBackAndAnotherCanBePlayed()
    {
        waitForBid();
        bid(3);
        player.waitFor(() => isOnTurn);
        // A refusal needs a card that does not fit. As long as all fit, one is played and the next
        // turn awaited, until the hand holds both kinds.
        while (player.playable.Count == hand.Count)
        {
            // every card fits, so one of them is played
            int left = hand.Count - 1;
            player.post(GameMovesProcedureMessage.dropCard(hand[0].hash));
            player.waitFor(() => hand.Count == left && isOnTurn);
        }
        string[] before = [.. hand.Select(card => card.hash)];
        player.post(GameMovesProcedureMessage.dropCard(before.First(card => !player.playable.Exists(other => other.hash == card))));
        // The client shows the card as played before the server has answered. This wait is needed
        // because the next condition already holds before the post takes effect.
        player.waitFor(() => table.speculatedMoves.hasMove());
        player.waitFor(() => isOnTurn && !table.speculatedMoves.hasMove());
        // The refused card must return to its old place, not to the end of the hand.
        Assert.Equal(before, hand.Select(card => card.hash));
        player.post(GameMovesProcedureMessage.dropCard(player.playable[0].hash));
        // The card is out of the hand, and no speculated move remains open, so the server has
        // accepted this one.
        player.waitFor(() => hand.Count < before.Length && !table.speculatedMoves.hasMove());
        Assert.Empty(errors.lines);
    }

    [Fact]
    public void aBoosterOpensTheWholeHandAndGivesItBack()
    {
        waitForBid();
        bid(3);
        player.waitFor(() => isOnTurn);
        string[] usual = [.. player.playable.Select(card => card.hash)];
        press(SpadesMovesSubProcedure.SUPER_ACE, () => player.playable.Count == hand.Count);
        // The two replaces the ace instead of joining it: pressing the two once more brings back
        // the usual cards, which could not happen if the ace were still chosen.
        press(SpadesMovesSubProcedure.SUPER_TWO, () => player.playable.Count == hand.Count);
        press(SpadesMovesSubProcedure.SUPER_TWO, () => player.playable.Select(card => card.hash).SequenceEqual(usual));

        press(SpadesMovesSubProcedure.SUPER_ACE, () => player.playable.Count == hand.Count);
        int own = table.ownSeatOnPlace();
        player.post(GameMovesProcedureMessage.dropCard(hand[0].hash));
        player.waitFor(() => table.lastRound.takes.Sum() == 1);
        // The super ace takes the trick whatever card carries it, so the first card of the hand
        // will do.
        Assert.Equal(1, table.lastRound.takes[own]);
        Assert.Empty(errors.lines);
    }

    /// <summary>Partners hide their cards too, so a spy turns all three hands round.</summary>
    [Fact]
    public void theOthersAllHoldTheirCardsAwayFromThePlayer()
    {
        waitForBid();
        // For each of the other three seats, the sign tells whether the cards face along the
        // direction in which they lie from the middle or against it. One distinct value means that
        // all three agree; which one it is stays open. It is awaited, since the hands may still be
        // moving.
        player.waitFor(() => Enumerable.Range(0, SpadesModelConfig.SEATS).Where(seat => seat != table.ownSeatOnPlace())
            .Select(seat => shown.playerCards(seat).root)
            .Select(cards => Vector3.Dot(Vector3.Transform(Vector3.UnitZ, cards.localRotation), cards.localPosition) > 0).Distinct().Count() == 1);
    }

    /// <summary>
    /// Posting only hands the message over, so the effect must be awaited before the next press.
    /// </summary>
    private void press(string booster, Func<bool> isShown)
    {
        player.post(GameMovesProcedureMessage.gameButton(booster));
        player.waitFor(isShown);
    }

    /// <summary>
    /// The turn alone is not enough: the cards must also have arrived on screen, or the hand would
    /// be checked while it is incomplete.
    /// </summary>
    private void waitForBid() => player.waitFor(() =>
        status.gameStatus == SpadesStatus.WAIT_FOR_BID && status.playerOnTurn == table.ownSeatOnPlace() && hand.Count == SpadesModelConfig.CARDS_PER_SEAT);

    private void bid(int tricks)
    {
        // Sends the bid directly to the server, past the bidding menu, so game and server must be
        // filled in here.
        player.get<ClientSender>().sendMessage(new SpadesBidMove(table.ownSeatOnPlace(), tricks) { gameId = table.gameId }, table.serverId);
        // Waits for both the stored bid and the turned cards, because the tests go on to read the
        // faces of the hand.
        player.waitFor(() => table.lastRound.bids[table.ownSeatOnPlace()] == tricks && hand.TrueForAll(card => card.hash != Card.BLANK));
    }
}
