/*
 * Runs a deal from the shuffle to the score by changing the table model, its status and its
 * result. begin opens a round and dealCards hands out the cards; then bid is called seat by seat
 * until all have bid, and dropCard plays the tricks until a hand runs out. finish scores the deal
 * or discards it. The gameStatus keeps this order, as each step names the status it needs. Moves
 * are checked first and change the table only when the code is SUCCESS.
 */
using core;

namespace spades;

/// <summary>The rules. They answer a move with a <see cref="SpadesResultMessage"/>; a refusal changes nothing.</summary>
public class SpadesGame(SpadesModel tableModel) : CardGame(tableModel)
{
    private SpadesStatus status => tableModel.spadesStatus();
    private SpadesModelResult result => status.spadesResult();

    public SpadesModel spadesModel() => tableModel;

    /// <summary>The score sheet so far.</summary>
    public override Move userJoined() => new SpadesRoundsMove { rounds = tableModel.rounds };

    // ---- a deal's course ----

    protected override bool begin()
    {
        shuffleAllCards();
        // This may replace currentRound, so it comes before the Add. The score sheet then holds
        // the same object, and bids, tricks and points written later show up in it.
        result.createNewRound();
        tableModel.rounds.Add(result.currentRound);
        tableModel.hands.Clear();
        // The first seat goes back by one with each deal, for example from 0 to 3, although the
        // turn within a deal runs forward.
        status.playerOnTurn = status.firstPlayerInGame = SpadesGameUtil.getPrevPlayerOnTurn(status.firstPlayerInGame);
        (status.gameStatus, status.canThrowTrump) = (CardStatus.WAIT_DEALING, false);
        return true;
    }

    /// <summary>Missions and race levels may give some hands; what they need is taken out before the others are dealt.</summary>
    public override ResultMessage dealCards()
    {
        if (!checkStatus(CardStatus.WAIT_DEALING))
        {
            return new ResultMessage(ResultCode.ERROR);
        }
        CardBox stock = model.dealCards();
        CardBox[] hands = [.. Enumerable.Range(0, status.numPlayers).Select(model.playerCards)];
        foreach (int seat in Enumerable.Range(0, hands.Length).Where(hasPredefinedCardBox))
        {
            // Only cards still in the stock are moved, so if two seats ask for the same card, the
            // lower seat gets it.
            CardModelUtil.convertListStringToCard(model.cardSet(), predefinedCardBox(seat).cards).Where(stock.contains).ToList()
                .ForEach(card => CardModelUtil.moveCardToTheBox(stock, hands[seat], card));
        }
        // A predefined hand that got at least one card keeps its size. Only empty hands are
        // filled, each in one go from the end of the shuffled stock.
        foreach (CardBox hand in hands.Where(hand => hand.isEmpty()))
        {
            while (hand.size() < model.modelConfig.dealCardsPerUser() && stock.lastCard() is { } card)
            {
                CardModelUtil.moveCardToTheBox(stock, hand, card);
            }
        }
        status.gameStatus = SpadesStatus.WAIT_AFTER_DEAL;
        return new ResultMessage(ResultCode.SUCCESS);
    }

    protected override void finish(bool updateResult)
    {
        if (updateResult)
        {
            result.calculateResultOnFinish();
        }
        else
        {
            // A deal that is not scored loses the row that begin added to the score sheet.
            tableModel.removeLastRound();
        }
    }

    // ---- moves ----

    public SpadesResultMessage bid(SpadesBidMove move)
    {
        int code = checkInitialValidMove(move, SpadesStatus.WAIT_FOR_BID);
        bool isPossible = move.bid == SpadesModel.BLIND_NIL || (move.bid >= 0 && move.bid <= SpadesModelConfig.CARDS_PER_SEAT);
        if (code == ResultCode.SUCCESS && !isPossible)
        {
            code = ResultCode.ILLEGAL_MOVE;
        }
        if (code == ResultCode.SUCCESS)
        {
            result.setCurrentBid(move.place, move.bid);
            status.playerOnTurn = SpadesGameUtil.getNextPlayerOnTurn(move.place);
            // When the next seat has a bid already, the circle is closed. If seat 3 began, the bid
            // of seat 2 leads back to 3, which then leads the first trick.
            status.gameStatus = result.getCurrentBid(status.playerOnTurn) == SpadesModel.NOT_BIDDED
                ? SpadesStatus.WAIT_FOR_BID
                : CardStatus.WAIT_FOR_MOVE;
        }
        return new SpadesResultMessage(code, move.uuid);
    }

    /// <summary>The move learns who takes the trick, if it completes one.</summary>
    public SpadesResultMessage dropCard(SpadesDropCardMove move)
    {
        Card? card = model.cardSet().deserializeCard(move.card);
        int code = checkInitialValidMove(move, CardStatus.WAIT_FOR_MOVE);
        if (code == ResultCode.SUCCESS)
        {
            code = checkDrop(card, move);
        }
        var answer = new SpadesResultMessage(code, move.uuid);
        if (code != ResultCode.SUCCESS)
        {
            return answer;
        }
        List<Card> trick = model.bottomCards().cards();
        // The marks of the trick before last until now, and must be gone before the switch below
        // sets new ones.
        if (trick.Count == 0)
        {
            status.superAceThrownBy = status.superTwoThrownBy = -1;
        }
        CardModelUtil.moveCardToTheBox(model.playerCards(move.place), model.bottomCards(), card!);
        switch (move.superCard)
        {
            case SpadesDropCardMove.SUPER_ACE:
                // The list holds the new card by now, so the third card of a trick gets position
                // 2.
                status.superAceThrownBy = trick.Count - 1;
                break;
            case SpadesDropCardMove.SUPER_TWO:
                status.superTwoThrownBy = trick.Count - 1;
                break;
            default:
                // Only a spade played as it is opens the spades; one played as a super card does
                // not.
                status.canThrowTrump |= card!.suit == status.trumpSuit;
                break;
        }
        if (trick.Count == status.numPlayers)
        {
            // The seat after the last player is the one that led. The move gets the taker as well,
            // because mission processors read it there.
            answer.cardsTaker = move.cardsTaker = takeTrick(SpadesGameUtil.getNextPlayerOnTurn(move.place));
        }
        setStatusAfterDrop(answer.cardsTaker);
        return answer;
    }

    /// <summary>The seat stays on turn.</summary>
    public SpadesResultMessage breakTheSpades(SpadesBreakTheSpadesMove move)
    {
        int code = checkInitialValidMove(move, CardStatus.WAIT_FOR_MOVE);
        if (code == ResultCode.SUCCESS && status.canThrowTrump)
        {
            code = ResultCode.ILLEGAL_MOVE;
        }
        status.canThrowTrump |= code == ResultCode.SUCCESS;
        return new SpadesResultMessage(code, move.uuid);
    }

    private int checkDrop(Card? card, SpadesDropCardMove move)
    {
        List<Card> hand = model.playerCards(move.place).cards();
        if (card == null || !hand.Contains(card))
        {
            return ResultCode.CARD_NOT_IN_HAND;
        }
        bool isAllowed = move.superCard.Length == 0 || tableModel.spadesSettings().boostersEnabled;
        return isAllowed && SpadesGameUtil.checkValidDrop(hand, model.bottomCards().cards(), status, card, move.superCard)
            ? ResultCode.SUCCESS
            : ResultCode.ILLEGAL_MOVE;
    }

    /// <summary>Moves the full trick to the pile of the seat that has won it, and tells which one that is.</summary>
    private int takeTrick(int firstPlayer)
    {
        List<Card> trick = model.bottomCards().cards();
        int winner = status.superAceThrownBy >= 0
            ? status.superAceThrownBy
            : SpadesGameUtil.strongestCardPosInBottomBox(trick, status);
        // Positions count from the leader: if seat 3 led and position 2 wins, the taker is (3 + 2)
        // % 4 = 1.
        int taker = (firstPlayer + winner) % status.numPlayers;
        // The record and the pile both need the cards, so they are served before Clear empties the
        // list.
        tableModel.hands.Add(new SpadesHand
        {
            taker = taker, firstPlayer = firstPlayer, cards = CardModelUtil.convertListCardToString(trick),
            superAcePos = status.superAceThrownBy, superTwoPos = status.superTwoThrownBy,
        });
        model.cardsOnTable.takenCards(taker).addAll(trick);
        trick.Clear();
        result.increaseTakes(taker);
        return taker;
    }

    /// <summary>After the last trick the turn is not the taker's.</summary>
    private void setStatusAfterDrop(int taker)
    {
        status.playerOnTurn = SpadesGameUtil.getNextPlayerOnTurn(status.playerOnTurn);
        int next = taker >= 0 ? taker : status.playerOnTurn;
        // Predefined hands may differ in size, so both the next seat and the taker are checked;
        // one of them without cards ends the deal.
        if (model.playerCards(status.playerOnTurn).isEmpty() || model.playerCards(next).isEmpty())
        {
            status.gameStatus = CardStatus.WAIT_FOR_FINISH;
            return;
        }
        status.playerOnTurn = next;
    }
}
