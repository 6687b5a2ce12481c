/*
 * Runs a round as a chain of states kept in status.gameStatus: begin prepares the boxes, dealCards
 * deals, transferFirstCard turns up the first card, and from then on dropCard, drawCard and pass
 * answer the moves. These check a move before they touch the boxes or the status, and end in
 * setStatusAfterMove, which chooses the next state and seat. dropCard and drawCard first let the
 * shuffler exchange drawn cards. Cards owed add up in status.stackedCards until drawStack hands
 * them out, and finish books the points.
 */
using core;

namespace crazyeights;

/// <summary>The rules. They answer a move with a <see cref="CrazyEightsResultMessage"/>; a refusal changes nothing.</summary>
public class CrazyEightsGame(CrazyEightsModel tableModel) : CardGame(tableModel)
{
    /// <summary>
    /// Compared with the draws made before the current one: a seat that still can't play keeps the
    /// turn after its first and second draw and loses it after the third.
    /// </summary>
    private const int MOST_DRAWS_IN_A_ROW = 2;
    private const int DRAW_TWO = 2;
    private const int DRAW_FOUR = 4;
    private const int UNITS_AGAINST_SPY = 2;

    private readonly CrazyEightsDrawing drawing = new(tableModel);

    /// <summary>
    /// Built anew at each use, so nothing stored in it outlasts the call.
    /// </summary>
    private CrazyEightsDealing dealing => new(this);
    private CrazyEightsStatus status => crazyEightsModel().crazyEightsStatus();
    private CrazyEightsSettings settings => crazyEightsModel().crazyEightsSettings();

    public CrazyEightsModel crazyEightsModel() => (CrazyEightsModel)model;

    /// <summary>
    /// Looks only at the card and the table; the caller must check whose turn it is and who holds
    /// the card. CardHelp also judges cards of the stock with it.
    /// </summary>
    public bool isValidDrop(Card card) => CrazyEightsGameUtil.checkValidDrop(
        card, status.bottomCard, status.currentColor, status.stackedCards > 0, settings.boostersEnabled);

    public override bool tryUseShield(int place)
    {
        Shield shield = shieldOf(place);
        // Needs both the right kind of shield and two units: with 3 units one spy is blocked, and
        // the 1 left is too few for another.
        bool blocks = shield.shieldFromSpy && shield.count >= UNITS_AGAINST_SPY;
        if (blocks)
        {
            shield.count -= UNITS_AGAINST_SPY;
        }
        return blocks;
    }

    // ---- a game's course ----

    protected override bool begin()
    {
        model.clearAllBoxes();
        dealing.fillStock();
        // Counts on from the seat last on turn, not from the last first player: with 4 seats,
        // direction 1 and seat 3 last on turn, seat 0 begins.
        status.playerOnTurn = status.firstPlayerInGame = CrazyEightsGameUtil.getNextPlayerOnTurn(status);
        status.gameStatus = CardStatus.WAIT_DEALING;
        status.stackedCards = 0;
        crazyEightsModel().drawnConsecutiveCards = 0;
        return true;
    }

    public override ResultMessage dealCards()
    {
        if (!checkStatus(CardStatus.WAIT_DEALING))
        {
            return new ResultMessage(ResultCode.ERROR);
        }
        for (int seat = 0; seat < status.numPlayers; seat++)
        {
            dealing.dealTo(seat);
        }
        status.gameStatus = CrazyEightsStatus.WAIT_TRANSFER_FRIST_CARD;
        return new ResultMessage(ResultCode.SUCCESS);
    }

    public CrazyEightsResultMessage transferFirstCard()
    {
        if (!checkStatus(CrazyEightsStatus.WAIT_TRANSFER_FRIST_CARD) || model.dealCards().isEmpty())
        {
            return new CrazyEightsResultMessage(ResultCode.ERROR, -1);
        }
        status.bottomCard = dealing.turnFirstCard();
        // The first card only sets the colour by its suit; no draw, skip or reverse is carried out
        // for it here.
        status.currentColor = status.bottomCard.suit;
        status.gameStatus = CardStatus.WAIT_FOR_MOVE;
        countHands();
        return new CrazyEightsResultMessage(ResultCode.SUCCESS, -1);
    }

    protected override void finish(bool updateResult)
    {
        if (updateResult)
        {
            countCardsOnFinish();
        }
        status.stackedCards = 0;
    }

    // ---- moves ----

    /// <summary>The shuffler may exchange cards just drawn; it is called once, before the turn moves on.</summary>
    public CrazyEightsResultMessage dropCard(CrazyEightsDropCardMove move, Action<CrazyEightsResultMessage> shuffler)
    {
        bool isBooster = CrazyEightsCard.isCardSuperWild(move.card);
        // Boosters are not looked up in the card set but built from the number in the text.
        CrazyEightsCard? card = isBooster
            ? CrazyEightsCard.booster(CrazyEightsCard.numberOf(move.card))
            : (CrazyEightsCard?)model.cardSet().deserializeCard(move.card);
        int code = checkInitialValidMove(move, CardStatus.WAIT_FOR_MOVE, CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW);
        if (code != ResultCode.SUCCESS)
        {
            return new CrazyEightsResultMessage(code, move.uuid);
        }
        CardBox hand = model.playerCards(move.place);
        // A booster passes without being in the hand; other cards must lie there.
        if (card == null || (isBooster ? !card.isSuperWild : !hand.contains(card)))
        {
            return new CrazyEightsResultMessage(ResultCode.CARD_NOT_IN_HAND, move.uuid);
        }
        if (!isValidDrop(card))
        {
            return new CrazyEightsResultMessage(ResultCode.ILLEGAL_MOVE, move.uuid);
        }
        if (colorAfter(card, move.nextColor) is not { } nextColor)
        {
            return new CrazyEightsResultMessage(ResultCode.ERROR, move.uuid);
        }
        // the others are told what holds, not what was sent
        (move.card, move.nextColor) = (card.hash, nextColor);
        // The card must leave the hand before its effects are worked out, since
        // processStackingCardDrop looks whether it was the last one.
        hand.remove(card);
        // The pile and status.bottomCard change together and before anybody draws, because a
        // refill of the stock leaves the card with that hash on the pile.
        model.bottomCards().add(card);
        (status.prevColor, status.currentColor, status.bottomCard) = (status.currentColor, nextColor, card);
        var answer = new CrazyEightsResultMessage(ResultCode.SUCCESS, move.uuid);
        switch (card.number)
        {
            case CrazyEightsCard.DRAW_TWO_NUMBER:
                processStackingCardDrop(answer, DRAW_TWO, card, move.place, card.suit);
                break;
            case CrazyEightsCard.WILD_FOUR_NUMBER:
                // The next seat has to answer the colour just named, not the suit of the wild
                // card.
                processStackingCardDrop(answer, DRAW_FOUR, card, move.place, nextColor);
                break;
            case CrazyEightsCard.SUPER_WILD_DRAW_TWO_NUMBER:
                // Seats outside the dropper's team draw at once. Nothing goes through
                // stackedCards, so nobody can answer this card with another.
                foreach (int seat in Enumerable.Range(0, status.numPlayers).Where(seat => !model.sameTeam(seat, move.place)))
                {
                    drawing.addDrawCardsToMessage(answer, DRAW_TWO, seat, shieldOf(seat).shieldFromSuperWild);
                }
                break;
        }
        // Must run before the status is set: the points of the hands are counted there and have to
        // include the exchanged cards.
        shuffler(answer);
        setStatusAfterMove(move.type);
        return answer;
    }

    /// <inheritdoc cref="dropCard"/>
    public CrazyEightsResultMessage drawCard(CrazyEightsDrawCardMove move, Action<CrazyEightsResultMessage> shuffler)
    {
        int code = checkInitialValidMove(move, CardStatus.WAIT_FOR_MOVE, CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW);
        // A seat that has drawn and could play now may not take one more single card.
        bool secondDraw = move.numCards == 1 && checkStatus(CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW);
        // A stack is taken by asking for one card: with 6 owed, a request for 1 draws all 6 and a
        // request for 2 is refused.
        bool dodgesStack = move.numCards > 1 && status.stackedCards > 0;
        if (code == ResultCode.SUCCESS && (move.numCards < 1 || secondDraw || dodgesStack))
        {
            code = ResultCode.ERROR;
        }
        var answer = new CrazyEightsResultMessage(code, move.uuid);
        if (code != ResultCode.SUCCESS)
        {
            return answer;
        }
        if (status.stackedCards > 0)
        {
            drawStack(answer, move.place);
        }
        else
        {
            drawing.addDrawCardsToMessage(answer, move.numCards, move.place, canShield: false);
        }
        // An exchange may make a card playable, and setStatusAfterMove decides by the playable
        // cards whether the seat stays on turn.
        shuffler(answer);
        setStatusAfterMove(move.type);
        if (model.dealCards().isEmpty() && status.playerOnTurn == move.place)
        {
            status.playerOnTurn = CrazyEightsGameUtil.getNextPlayerOnTurn(status);
        }
        return answer;
    }

    /// <summary>
    /// Allowed only after a draw that left something playable. Being neither a drop nor a draw, it
    /// takes the last branch of setStatusAfterMove, which hands the turn on.
    /// </summary>
    public CrazyEightsResultMessage pass(CrazyEightsPassMove move)
    {
        int code = checkInitialValidMove(move, CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW);
        if (code == ResultCode.SUCCESS)
        {
            setStatusAfterMove(move.type);
        }
        return new CrazyEightsResultMessage(code, move.uuid);
    }

    /// <summary>The colour asked for, where that makes sense; null when a colour had to be named and was not.</summary>
    private string? colorAfter(CrazyEightsCard card, string asked)
    {
        // The super wild draw two may also leave the table with BOOSTER_SUIT as its current
        // colour.
        bool keepsNone = card.number == CrazyEightsCard.SUPER_WILD_DRAW_TWO_NUMBER && asked == CrazyEightsCard.BOOSTER_SUIT;
        if (CrazyEightsCard.STRING_COLORS.Contains(asked) || keepsNone)
        {
            return asked;
        }
        // Reached when no usable colour was named: cards up to SKIP_NUMBER fall back on their own
        // suit, the super wild draw two keeps the present colour, and for the rest dropCard
        // refuses the move.
        return card.number switch
        {
            <= CrazyEightsCard.SKIP_NUMBER => card.suit,
            CrazyEightsCard.SUPER_WILD_DRAW_TWO_NUMBER => status.currentColor,
            _ => null,
        };
    }

    // ---- drawing ----

    private Shield shieldOf(int seat) => model.players.player(seat).shield;

    /// <summary>The next seat may answer where stacking is on and it can; otherwise it draws.</summary>
    private void processStackingCardDrop(
        CrazyEightsResultMessage answer, int amount, CrazyEightsCard card, int place, string color)
    {
        // The turn has not moved yet, so this is the seat after the dropper.
        int drawer = CrazyEightsGameUtil.getNextPlayerOnTurn(status);
        status.stackedCards += amount;
        // A dropper without cards has ended the round, so the next seat can't answer and draws at
        // once; those cards still count in the result. Otherwise one card that may go on the stack
        // is enough to leave the debt open.
        bool mayAnswer = settings.stackCards && !model.playerCards(place).isEmpty() && model.playerCards(drawer).cards().Exists(
            own => CrazyEightsGameUtil.checkValidDrop(own, card, color, true, settings.boostersEnabled));
        if (!mayAnswer)
        {
            drawStack(answer, drawer);
        }
    }

    /// <summary>What is owed is drawn, even when stacking was switched off meanwhile.</summary>
    private void drawStack(CrazyEightsResultMessage answer, int drawer)
    {
        // Each shield unit that may be used cancels one card: with 4 owed and 1 unit, 3 cards are
        // drawn.
        drawing.addDrawCardsToMessage(answer, status.stackedCards, drawer, shieldOf(drawer).shieldFromNormalWild);
        // The debt is settled even if shields or an empty stock kept the seat from drawing it all.
        status.stackedCards = 0;
    }

    // ---- turns and points ----

    private void setStatusAfterMove(int moveType)
    {
        // Read before the reset, so that every other outcome than another draw in a row starts
        // again at zero.
        int draws = crazyEightsModel().drawnConsecutiveCards;
        crazyEightsModel().drawnConsecutiveCards = 0;
        // playerOnTurn is still the seat that moved; with its last card gone the turn stays there
        // and the round waits for its finish.
        if (model.playerCards(status.playerOnTurn).isEmpty())
        {
            status.gameStatus = CardStatus.WAIT_FOR_FINISH;
        }
        else if (moveType == CrazyEightsDropCardMove.TYPE)
        {
            moveTurnAfterDrop();
            status.gameStatus = CardStatus.WAIT_FOR_MOVE;
        }
        else if (moveType == CrazyEightsDrawCardMove.TYPE && CrazyEightsGameUtil.validDrops(crazyEightsModel()).Count > 0)
        {
            status.gameStatus = CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW;
        }
        else
        {
            status.gameStatus = CardStatus.WAIT_FOR_MOVE;
            // With the setting on, the count goes from 0 to 1 and from 1 to 2 while the seat keeps
            // the turn; at 2 the turn moves on.
            if (moveType == CrazyEightsDrawCardMove.TYPE && settings.drawCardsUntilAvailable && draws < MOST_DRAWS_IN_A_ROW)
            {
                crazyEightsModel().drawnConsecutiveCards = draws + 1;
            }
            else
            {
                status.playerOnTurn = CrazyEightsGameUtil.getNextPlayerOnTurn(status);
            }
        }
        countHands();
    }

    private void moveTurnAfterDrop()
    {
        string card = status.bottomCard!.hash;
        if (CrazyEightsCard.isReverse(card))
        {
            // The step back uses the old direction, which is turned only afterwards. With 4 seats,
            // seat 1 on turn and direction 1, seat 0 follows and then seat 3. With 2 seats the
            // other one follows.
            status.playerOnTurn = CrazyEightsGameUtil.getPrevPlayerOnTurn(status);
            status.direction = -status.direction;
            return;
        }
        status.playerOnTurn = CrazyEightsGameUtil.getNextPlayerOnTurn(status);
        // The second step passes over a seat: with 4 seats and direction 1, seat 1 is followed by
        // seat 3. Without stacking, the seat that had to draw loses its turn as well.
        if (CrazyEightsCard.isSkip(card) || (CrazyEightsCard.isStackingCard(card) && !settings.stackCards))
        {
            status.playerOnTurn = CrazyEightsGameUtil.getNextPlayerOnTurn(status);
        }
    }

    /// <summary>
    /// Stores the points of each hand in cardsCount, not the number of cards, and so must run after
    /// the last change to the hands.
    /// </summary>
    private void countHands()
    {
        for (int seat = 0; seat < status.numPlayers; seat++)
        {
            status.cardsCount[seat] = CrazyEightsModelUtil.getTotalPointsInHand(model.playerCards(seat).cards());
        }
    }

    /// <summary>The winner gets the points left in the hands of all opponents.</summary>
    private void countCardsOnFinish()
    {
        CardModelResult result = status.result;
        result.clearLastGamePoints();
        // Gives -1 when no hand is empty; then the points of the last game stay cleared and the
        // totals unchanged.
        int winner = Enumerable.Range(0, status.numPlayers).LastOrDefault(seat => model.playerCards(seat).isEmpty(), -1);
        if (winner < 0)
        {
            return;
        }
        int sum = 0;
        foreach (int seat in Enumerable.Range(0, status.numPlayers).Where(seat => result.findTeam(seat) != result.findTeam(winner)))
        {
            int points = CrazyEightsModelUtil.getTotalPointsInHand(model.playerCards(seat).cards());
            // Losers are marked down for this game only, and their totals stay. Opponents holding
            // 12 and 30 points get -12 and -30, and the winner 42 in both counts; partners' hands
            // are left out.
            result.addLastGamePoints(seat, -points);
            sum += points;
        }
        result.addTotalPoints(winner, sum);
        result.addLastGamePoints(winner, sum);
    }
}
