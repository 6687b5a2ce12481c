/*
 * Plays the Spades rules on a server table, from bidding through single cards to the end of a
 * deal. SpadesTable.ask sends a move through the serializer and the server, so seat and turn
 * checks are included, while SpadesTable.play goes straight to the game and may act for any seat.
 * Most tests first set up a position with give, which collects all cards, deals the named ones and
 * sets who leads. They then compare the answer with the shared status and model. Refused moves
 * matter as much as accepted ones, because they must leave the position as it was.
 */
using core;
using spades;
using Xunit;

namespace tests;

public class SpadesRulesTests
{
    private readonly SpadesTable test = new();

    private SpadesStatus status => test.status;

    [Fact]
    public void eachDealBeginsOneSeatEarlierWithTheBids()
    {
        // Five deals are needed to see the first seat step back from 2 to 0, wrap round to 3 and
        // reach 2 again.
        foreach (int first in new[] { 2, 1, 0, 3, 2 })
        {
            test.ask(new StartGameMove());
            // The table does one thing per pass: the first deals and leaves it in WAIT_AFTER_DEAL,
            // the second opens the bidding.
            test.pass();
            Assert.Equal(SpadesStatus.WAIT_AFTER_DEAL, status.gameStatus);
            SpadesBidMove opened = Assert.IsType<SpadesBidMove>(Assert.Single(test.pass()).message);
            // The opening message is a bid move without seat or bid, both -1; what it carries is
            // the new status.
            Assert.Equal((-1, -1, SpadesStatus.WAIT_FOR_BID), (opened.place, opened.bid, opened.status!.gameStatus));
            for (int bid = 0; bid < 4; bid++)
            {
                // The bids go round upwards from the first seat: with first 3 the order is 3, 0,
                // 1, 2.
                Assert.Equal(((first + bid) % 4, SpadesStatus.WAIT_FOR_BID), (status.playerOnTurn, status.gameStatus));
                Assert.True(test.table.game.bid(new SpadesBidMove(status.playerOnTurn, bid)).isSuccess);
            }
            // After the fourth bid the turn is back at the first bidder, who also leads the first
            // trick.
            Assert.Equal((first, CardStatus.WAIT_FOR_MOVE), (status.playerOnTurn, status.gameStatus));
            // The deal has to be ended before the next StartGameMove can begin another.
            test.table.game.finishGame();
        }
    }

    /// <summary>Seat 0 plays to what lies there.</summary>
    [Theory]
    // follow suit, or anything without it
    [InlineData("H2 S5 C1", "H7", false, "H2", "", ResultCode.SUCCESS)]
    [InlineData("H2 S5 C1", "H7", true, "S5", "", ResultCode.ILLEGAL_MOVE)]
    [InlineData("D2 S5 C1", "H7", false, "S5", "", ResultCode.SUCCESS)]
    [InlineData("D2 S5 C1", "H7", false, "C1", "", ResultCode.SUCCESS)]
    // spades are led when they are broken, or there is nothing else
    [InlineData("H2 S5", "", false, "S5", "", ResultCode.ILLEGAL_MOVE)]
    [InlineData("H2 S5", "", true, "S5", "", ResultCode.SUCCESS)]
    [InlineData("S2 S5", "", false, "S5", "", ResultCode.SUCCESS)]
    // any card may be a super card
    [InlineData("H2 S5", "H7", false, "S5", "A1", ResultCode.SUCCESS)]
    [InlineData("H2 S5", "", false, "S5", "A2", ResultCode.SUCCESS)]
    [InlineData("H2 S5", "H7", false, "S5", "A3", ResultCode.ILLEGAL_MOVE)]
    [InlineData("H2 S5", "H7", false, "S5", "S14", ResultCode.ILLEGAL_MOVE)]
    // only what is in the hand
    [InlineData("H2 S5", "H7", false, "H3", "", ResultCode.CARD_NOT_IN_HAND)]
    [InlineData("H2 S5", "H7", false, "H11", "", ResultCode.CARD_NOT_IN_HAND)]
    public void whatMayBePlayed(string hand, string lies, bool broken, string card, string superCard, int code)
    {
        // Seat 1 gets a card as well, so the hands are not all empty after seat 0 has played. What
        // lies on the table is taken from the stock afterwards, because give would sweep it up
        // again.
        test.give(0, hand, "D3");
        lies.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList().ForEach(lay);
        status.canThrowTrump = broken;
        string before = test.server.serializer.encode(status);
        // The sender claims seat 2 as taker. The answer to an accepted card must hold -1 instead,
        // as the trick is not complete and the claim must not be passed on.
        Message answer = Assert.Single(test.ask(new SpadesDropCardMove(0, card) { superCard = superCard, cardsTaker = 2 }));
        // An accepted card is answered by the move itself, not by a result message, so a failed
        // cast counts as success.
        Assert.Equal(code, (answer as SpadesResultMessage)?.code ?? ResultCode.SUCCESS);
        Assert.Equal(code == ResultCode.SUCCESS ? -1 : null, (answer as SpadesDropCardMove)?.cardsTaker);
        // The encoded status is the same before and after exactly when the card was refused.
        Assert.Equal(code != ResultCode.SUCCESS, before == test.server.serializer.encode(status));
        // Only a spade played plainly breaks the spades. S5 played as A1 is accepted but leaves
        // canThrowTrump false.
        Assert.Equal(broken || (code == ResultCode.SUCCESS && superCard == "" && card[0] == 'S'), status.canThrowTrump);
    }

    /// <summary>Seat 1 leads. A card played as a super card has it behind a slash.</summary>
    [Theory]
    [InlineData("H5 H9 H1 H14", 3)]
    [InlineData("H5 C1 D1 H2", 1)]
    [InlineData("H5 S2 H1 S3", 0)]
    [InlineData("H5/A1 S2 S1 S3", 1)]
    [InlineData("H5 S2/A1 S1 S3", 2)]
    [InlineData("H5 H9 H1/A2 H14", 0)]
    // the others follow the super two, but the next card's suit counts
    [InlineData("H1/A2 C2 D1 D14", 2)]
    [InlineData("H1/A2 C2 S3/A1 S14", 3)]
    public void whoTakesTheTrick(string played, int taker)
    {
        string[] cards = played.Split(' ');
        // Seat 1 leads, so the last card belongs to seat 0 and is moved to the front. "H5 H9 H1
        // H14" gives H14 to seat 0 and H5, H9 and H1 to seats 1 to 3; H1 ranks above H14, so seat
        // 3 takes. With one card in each hand, no suit rule can stand in the way.
        test.give(1, [.. cards.TakeLast(1).Concat(cards.SkipLast(1)).Select(card => card.Split('/')[0])]);
        foreach (string card in cards)
        {
            string[] parts = card.Split('/');
            Assert.Equal(ResultCode.SUCCESS, test.play(status.playerOnTurn, parts[0], parts.Length > 1 ? parts[1] : "").code);
        }
        SpadesHand hand = Assert.Single(test.model.hands);
        Assert.Equal((taker, 1), (hand.taker, hand.firstPlayer));
        // The finished trick keeps the cards in the order played, not by seat, and under their own
        // names even when they served as super cards.
        Assert.Equal(cards.Select(card => card.Split('/')[0]), hand.cards);
        Assert.Equal((4, 1), (test.model.cardsOnTable.takenCards(taker).size(), test.result.getCurrentTakes(taker)));
    }

    [Fact]
    public void aTrickHasOneSuperCardOfEachKind()
    {
        test.give(0, "H2 H3 H4", "H5 H6 H7", "H8 H9 H10", "H12 H13 H14");
        Assert.Equal(ResultCode.SUCCESS, test.play(0, "H2", "A1").code);
        // A refused super card does not use up the turn: seat 1 plays the same H5 again as A2.
        Assert.Equal(ResultCode.ILLEGAL_MOVE, test.play(1, "H5", "A1").code);
        Assert.Equal(ResultCode.SUCCESS, test.play(1, "H5", "A2").code);
        Assert.Equal(ResultCode.ILLEGAL_MOVE, test.play(2, "H8", "A2").code);
        test.play(2, "H8");
        // The fourth card completes the trick, so the answer names the taker: seat 0, whose H2
        // counted as the super ace.
        Assert.Equal(0, test.play(3, "H12").cardsTaker);
        Assert.Equal((0, 1), (status.superAceThrownBy, status.superTwoThrownBy));
        Assert.Equal(ResultCode.SUCCESS, test.play(0, "H3", "A1").code);
        // The marks outlast the finished trick and are cleared with the next lead. Seat 0 has
        // thrown a new ace, while the two of seat 1 is forgotten.
        Assert.Equal((0, -1), (status.superAceThrownBy, status.superTwoThrownBy));
        test.model.spadesSettings().boostersEnabled = false;
        // A2 is unused in this trick, so only the switched off boosters can be the reason for the
        // refusal.
        Assert.Equal(ResultCode.ILLEGAL_MOVE, test.play(1, "H6", "A2").code);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(13, true)]
    [InlineData(SpadesModel.BLIND_NIL, true)]
    [InlineData(-1, false)]
    [InlineData(14, false)]
    [InlineData(SpadesModel.NOT_BIDDED, false)]
    [InlineData(300000000, false)]
    public void aBidIsANumberOfTricks(int bid, bool accepted)
    {
        (status.playerOnTurn, status.gameStatus) = (0, SpadesStatus.WAIT_FOR_BID);
        // The round must exist before the bid, as it holds the bids, each of which starts as
        // NOT_BIDDED.
        test.result.createNewRound();
        Message answer = Assert.Single(test.ask(new SpadesBidMove(0, bid)));
        Assert.Equal(accepted ? null : ResultCode.ILLEGAL_MOVE, (answer as ResultMessage)?.code);
        // An accepted bid is stored and passes the turn to seat 1; a refused one leaves both the
        // turn and the bid untouched.
        Assert.Equal(accepted ? (1, bid) : (0, SpadesModel.NOT_BIDDED), (status.playerOnTurn, test.result.getCurrentBid(0)));
    }

    /// <summary>Seat 0 is the person's, and is on turn with a card to play.</summary>
    [Theory]
    [InlineData(0, 1, CardStatus.WAIT_FOR_MOVE, ResultCode.NOT_YOUR_TURN)]
    [InlineData(1, 1, CardStatus.WAIT_FOR_MOVE, ResultCode.ERROR)]
    [InlineData(-1, 0, CardStatus.WAIT_FOR_MOVE, ResultCode.ERROR)]
    [InlineData(4, 0, CardStatus.WAIT_FOR_MOVE, ResultCode.ERROR)]
    [InlineData(0, 0, SpadesStatus.WAIT_FOR_BID, ResultCode.ERROR)]
    [InlineData(0, 0, CardStatus.FINISHED, ResultCode.ERROR)]
    public void onlyTheSeatOnTurnPlays(int place, int onTurn, int gameStatus, int code)
    {
        test.give(onTurn, "H2", "H3", "H4", "H5");
        // Set after give, which would put the status back to WAIT_FOR_MOVE.
        status.gameStatus = gameStatus;
        // While bids are awaited, a bid from seat 0 would be in order, so it is sent only in the
        // other states.
        SpadesMove[] moves = gameStatus == SpadesStatus.WAIT_FOR_BID
            ? [new SpadesDropCardMove(place, "H2"), new SpadesBreakTheSpadesMove(place)]
            : [new SpadesDropCardMove(place, "H2"), new SpadesBreakTheSpadesMove(place), new SpadesBidMove(place, 3)];
        foreach (SpadesMove move in moves)
        {
            var refusal = (ResultMessage)Assert.Single(test.ask(move));
            // Each refusal refers to the move by its uuid. The code of a refused bid is left open,
            // since it need not match that of a card in the same state.
            Assert.Equal((move.uuid, true), (refusal.forMessage, refusal.code == code || move is SpadesBidMove));
        }
        Assert.Equal((onTurn, 1), (status.playerOnTurn, test.model.playerCards(0).size()));
    }

    [Fact]
    public void spadesAreBrokenOnceByTheBooster()
    {
        test.give(0, "H2 S2", "H3 S3", "H4 S4", "H5 S5");
        Assert.IsType<SpadesBreakTheSpadesMove>(Assert.Single(test.ask(new SpadesBreakTheSpadesMove(0))));
        Assert.Equal(ResultCode.ILLEGAL_MOVE, ((ResultMessage)Assert.Single(test.ask(new SpadesBreakTheSpadesMove(0)))).code);
        // S2 can now be led although H2 is still in the hand, which the rules refuse while spades
        // are unbroken.
        Assert.IsType<SpadesDropCardMove>(Assert.Single(test.ask(new SpadesDropCardMove(0, "S2"))));
    }

    /// <summary>The last trick ends the deal, and its taker is not on turn.</summary>
    [Fact]
    public void anybodyMaySeeTheTricksTaken()
    {
        test.give(0, "H2", "H3", "H1", "H5");
        Assert.Empty(tricks());
        "H2 H3 H1 H5".Split(' ').Index().ToList().ForEach(entry => test.play(entry.Index, entry.Item));
        // Seat 2 takes the trick with H1, yet the turn stays at 0, so the question below comes
        // from a seat that took nothing.
        Assert.Equal((0, CardStatus.WAIT_FOR_FINISH), (status.playerOnTurn, status.gameStatus));
        Assert.Equal(["H2", "H3", "H1", "H5"], Assert.Single(tricks()).cards);

        // The request carries two empty hands of its own. The answer must hold the table's tricks
        // instead, none at first and one later.
        List<SpadesHand> tricks() => ((SpadesHandsMove)Assert.Single(test.ask(new SpadesHandsMove { hands = [new SpadesHand(), new SpadesHand()] }))).hands;
    }

    /// <summary>Hands given to later seats are not dealt to earlier ones before.</summary>
    [Fact]
    public void givenHandsAreKept()
    {
        // A whole suit of thirteen cards; the numbers run from 1 to 14 without 11. The hand is
        // later compared in this very order.
        string[] given = ["S1", "S14", "S13", "S12", "S10", "S9", "S8", "S7", "S6", "S5", "S4", "S3", "S2"];
        // Only seat 3 has a fixed hand. Seats 0 to 2 have empty boxes and must be filled from the
        // remaining 39 cards.
        test.table.game.missionInitialStates =
            [new MissionInitialState { cardBoxes = [new("0", []), new("1", []), new("2", []), new("3", given)] }];
        test.ask(new StartGameMove());
        test.pass();
        Assert.Equal(given, test.model.playerCards(3).cards().Select(card => card.hash));
        Assert.All(Enumerable.Range(0, 4), seat => Assert.Equal(13, test.model.playerCards(seat).size()));
        // 52 different cards show that no given card was dealt a second time.
        Assert.Equal(52, test.model.players.allCards().Distinct().Count());
    }

    /// <summary>
    /// Puts a card from the stock straight onto the table, past the rules and the turn. The card
    /// must still be in the stock, so it may not be in a hand that was given.
    /// </summary>
    private void lay(string card) =>
        CardModelUtil.moveCardToTheBox(test.model.dealCards(), test.model.bottomCards(), test.model.cardSet().deserializeCard(card)!);
}
