/*
 * Checks and carries out the moves of one game on the card model. dropCard and doNotPlay first
 * refuse a wrong move with a code and leave the cards alone; a valid one may close the trick, and
 * then dealAdditionalCards moves the cards, refills the hands and counts points.
 * setStatusAfterMove must come last, as it passes the turn and looks at the refilled hands to see
 * whether the game is over. The caller learns the taker and the drawn cards from the answer.
 */
using core;

namespace septica;

/// <summary>
/// The rules at one table: two seats play tricks of 32 cards. A seven, or a card like the first, cuts; the leader may cut back.
/// </summary>
public class SepticaGame(CardModel model) : CardGame(model)
{
    private SepticaStatus status => (SepticaStatus)model.status;
    private List<Card> trick => model.bottomCards().cards();

    protected override bool begin()
    {
        shuffleAllCards();
        status.changeNextPlayerOnTurn();
        status.firstPlayerInGame = status.nextPlayerOnTurn();
        Array.Clear(status.septicaResult().currentPoints);
        status.gameStatus = CardStatus.WAIT_DEALING;
        return true;
    }

    public SepticaResultMessage dropCard(SepticaDropCardMove move)
    {
        int code = checkInitialValidMove(move, CardStatus.WAIT_FOR_MOVE);
        if (code != ResultCode.SUCCESS)
        {
            return new SepticaResultMessage(code, move.uuid);
        }
        CardBox hand = model.playerCards(move.place);
        if (model.cardSet().deserializeCard(move.card) is not { } card || !hand.contains(card))
        {
            return new SepticaResultMessage(ResultCode.CARD_NOT_IN_HAND, move.uuid);
        }
        if (!SepticaGameUtil.isMoveValid(hand.cards(), trick, card))
        {
            return new SepticaResultMessage(ResultCode.ILLEGAL_MOVE, move.uuid);
        }
        CardModelUtil.moveCardToTheBox(hand, model.bottomCards(), card);
        var answer = new SepticaResultMessage(ResultCode.SUCCESS, move.uuid);
        // Asked about the other seat after the card has moved: the trick ends if that seat has no
        // cards, the answer didn't cut, or the leader can't cut back.
        if (!SepticaGameUtil.hasValidMoves(model.playerCards(1 - move.place).cards(), trick))
        {
            // Works out the leader from the number of cards: seat 1 has just played the second
            // one, so (1 + 2 + 1) % 2 = 0.
            dealAdditionalCards(answer, SepticaGameUtil.strikeWinner(trick, (move.place + trick.Count + 1) % SepticaStatus.SEATS));
        }
        setStatusAfterMove();
        return answer;
    }

    public SepticaResultMessage doNotPlay(SepticaDoNotPlayMove move)
    {
        int code = checkInitialValidMove(move, CardStatus.WAIT_FOR_MOVE);
        if (code == ResultCode.SUCCESS && !SepticaGameUtil.canDoNotPlay(trick.Count))
        {
            code = ResultCode.ILLEGAL_MOVE;
        }
        var answer = new SepticaResultMessage(code, move.uuid);
        if (code == ResultCode.SUCCESS)
        {
            // The passing seat is the leader, since the count is even. Such a trick is still open
            // only because its last card cut, so it goes to the other seat.
            dealAdditionalCards(answer, SepticaGameUtil.strikeWinner(trick, (move.place + trick.Count) % SepticaStatus.SEATS));
            setStatusAfterMove();
        }
        return answer;
    }

    protected override void finish(bool updateResult)
    {
        if (updateResult)
        {
            countCardsOnFinish();
        }
    }

    /// <summary>Nobody wins four to four.</summary>
    public override bool isLastGameWinner(int player)
    {
        int[] points = status.result.lastGamePoints;
        return points[player] > points[player == 1 ? 0 : 1];
    }

    /// <summary>The trick goes to its winner, then both draw in turn until they hold a whole hand again.</summary>
    private void dealAdditionalCards(SepticaResultMessage answer, int winner)
    {
        answer.moveCardsToTakenBox = winner;
        while (trick.Count > 0)
        {
            CardModelUtil.moveCardToTheBox(model.bottomCards(), model.cardsOnTable.takenCards(winner), trick[0]);
        }
        // Seat 0 stands for both hands: each seat has put the same number of cards into a finished
        // trick. Drawing in pairs keeps the hands equal.
        while (!model.dealCards().isEmpty() && model.playerCards(0).size() < model.modelConfig.dealCardsPerUser())
        {
            answer.dealToPlayer0.Add(draw(0));
            answer.dealToPlayer1.Add(draw(1));
        }
        for (int seat = 0; seat < SepticaStatus.SEATS; seat++)
        {
            status.septicaResult().currentPoints[seat] = pointsOf(seat);
        }
        // The winner must lead next. If seat 1 is on turn and wins, the turn goes to 0 here and
        // back to 1 in setStatusAfterMove; if the other seat wins, the one change there is enough.
        if (winner == status.playerOnTurn)
        {
            // the move hands the turn on once more
            status.changeNextPlayerOnTurn();
        }
    }

    private string draw(int seat)
    {
        Card card = model.dealCards().firstCard()!;
        CardModelUtil.moveCardToTheBox(model.dealCards(), model.playerCards(seat), card);
        return card.hash;
    }

    private void setStatusAfterMove()
    {
        status.changeNextPlayerOnTurn();
        // Checked for the seat that plays next, after any drawing; an empty hand alone doesn't end
        // the game while the stock has cards.
        bool isOver = model.playerCards(status.playerOnTurn).isEmpty() && model.dealCards().isEmpty();
        status.gameStatus = isOver ? CardStatus.WAIT_FOR_FINISH : CardStatus.WAIT_FOR_MOVE;
    }

    /// <summary>
    /// Counts the taken boxes afresh, adds the points to the totals, and clears the running points.
    /// </summary>
    private void countCardsOnFinish()
    {
        for (int seat = 0; seat < SepticaStatus.SEATS; seat++)
        {
            status.result.lastGamePoints[seat] = pointsOf(seat);
            status.result.addTotalPoints(seat, pointsOf(seat));
            status.septicaResult().currentPoints[seat] = 0;
        }
    }

    private int pointsOf(int seat) => SepticaModelUtil.calculatePointsOfCards(model.cardsOnTable.takenCards(seat).cards());
}
