/*
 * Leads one table through its states, with gameStatus deciding what is allowed next. A game begins
 * with a shuffle, then four cards are laid open and dealing follows; players drop or take until
 * hands and stock are empty, and finish settles the score. Both player moves pass through check
 * first and setStatusAfterMove last.
 */
using core;

namespace tablanet;

/// <summary>The rules at one table: a card lies down, or takes cards that add up to it.</summary>
public class TablanetGame(TablanetModel tableModel) : CardGame(tableModel)
{
    private const int OPEN_CARDS = 4;

    private TablanetStatus status => tableModel.tablanetStatus();

    protected override bool begin()
    {
        shuffleAllCards();
        status.changeNextPlayerOnTurn();
        status.firstPlayerInGame = status.nextPlayerOnTurn();
        // Only the running score is cleared; totals and the last game's result stay.
        Array.Clear(status.tablanetResult().currentPoints);
        Array.Clear(status.tablanetResult().currentLetters);
        status.gameStatus = TablanetStatus.WAIT_TRANSFER_FIRST_CARDS;
        return true;
    }

    public ResultMessage transferFirstFourCards()
    {
        // Refuses before any card moves, so a failed call leaves the table as it was.
        if (!checkStatus(TablanetStatus.WAIT_TRANSFER_FIRST_CARDS) || model.dealCards().size() < OPEN_CARDS)
        {
            return new ResultMessage(ResultCode.ERROR);
        }
        for (int laid = 0; laid < OPEN_CARDS; laid++)
        {
            CardModelUtil.moveCardToTheBox(model.dealCards(), model.bottomCards(), model.dealCards().firstCard()!);
        }
        status.gameStatus = CardStatus.WAIT_DEALING;
        return new ResultMessage(ResultCode.SUCCESS);
    }

    public ResultMessage dropCard(TablanetDropCardMove move)
    {
        // On success the card is known and in the player's hand, which is why it can be used as
        // not null below.
        int code = check(move, move.card, out Card? card);
        if (code == ResultCode.SUCCESS)
        {
            CardModelUtil.moveCardToTheBox(model.playerCards(move.place), model.bottomCards(), card!);
            setStatusAfterMove();
        }
        return new ResultMessage(code, move.uuid);
    }

    public ResultMessage takeCards(TablanetTakeCardsMove move)
    {
        int code = check(move, move.takingCard, out Card? card);
        if (code != ResultCode.SUCCESS)
        {
            return new ResultMessage(code, move.uuid);
        }
        List<List<Card>> groups = CardModelUtil.convertTakenCardsStringToCard(model.cardSet(), move.takenCards);
        groups.RemoveAll(group => group.Count == 0);
        // what names no card is not told to others
        move.takenCards = CardModelUtil.convertTakenCardsCardToString(groups);
        List<Card> taken = [.. groups.SelectMany(group => group)];
        // No card may be named twice, all must lie open, and together they must split into groups
        // for the card. The announced grouping isn't binding: a king may take nine, four and king
        // even when they come as one group. An empty take fails too.
        if (taken.Distinct().Count() != taken.Count || !taken.TrueForAll(model.bottomCards().contains) || !TablanetGameUtil.isTakingLegal(card!, taken))
        {
            return new ResultMessage(ResultCode.ILLEGAL_TAKE, move.uuid);
        }
        // Remembered beyond this move, because the last team to take gets the points of what is
        // left at the end.
        int team = status.teamWhichLastMadeTake = status.result.findTeam(move.place);
        CardBox pile = model.cardsOnTable.takenCards(team);
        CardModelUtil.moveCardToTheBox(model.playerCards(move.place), pile, card!);
        taken.ForEach(each => CardModelUtil.moveCardToTheBox(model.bottomCards(), pile, each));
        // Must be read after the taken cards have left the table; an empty table earns the team
        // one letter.
        bool isClearance = model.bottomCards().isEmpty();
        status.tablanetResult().currentLetters[team] += isClearance ? 1 : 0;
        countPoints();
        setStatusAfterMove();
        return new ResultMessage(isClearance ? ResultCode.CLEARANCE : ResultCode.SUCCESS, move.uuid);
    }

    protected override void finish(bool updateResult)
    {
        if (updateResult)
        {
            countCardsOnFinish();
        }
    }

    public override bool isLastGameWinner(int player)
    {
        int team = status.result.findTeam(player);
        // There are two teams, 0 and 1, so 1 - team is the other. A tie makes neither the winner.
        return lastGame(team) > lastGame(1 - team);
    }

    /// <summary>
    /// Reads the saved values, as the current ones are back at zero once the game is counted.
    /// </summary>
    private int lastGame(int team) => status.result.lastGamePoints[team] + status.tablanetResult().lastGameLetters[team];

    private int check(PlayerMove move, string text, out Card? card)
    {
        card = model.cardSet().deserializeCard(text);
        int code = checkInitialValidMove(move, CardStatus.WAIT_FOR_MOVE);
        // A failed turn or state check is reported first; only then does an unknown card, or one
        // not in hand, give CARD_NOT_IN_HAND.
        return code != ResultCode.SUCCESS || (card != null && model.playerCards(move.place).contains(card)) ? code : ResultCode.CARD_NOT_IN_HAND;
    }

    private void setStatusAfterMove()
    {
        status.changeNextPlayerOnTurn();
        // Play goes on while the player now on turn has cards. With an empty hand, the stock
        // decides between another deal and the end.
        status.gameStatus = !model.playerCards(status.playerOnTurn).isEmpty() ? CardStatus.WAIT_FOR_MOVE
            : model.dealCards().isEmpty() ? CardStatus.WAIT_FOR_FINISH : CardStatus.WAIT_DEALING;
    }

    private void countPoints()
    {
        for (int team = 0; team < TablanetModelResult.TEAMS; team++)
        {
            // Counts the whole pile anew instead of adding to the old value, so it can be called
            // repeatedly without counting a card twice.
            status.tablanetResult().currentPoints[team] = TablanetModelUtil.getTotalPoints(model.cardsOnTable.takenCards(team).cards());
        }
    }

    /// <summary>What is left on the table counts for who took last, but not towards his having most cards.</summary>
    private void countCardsOnFinish()
    {
        TablanetModelResult result = status.tablanetResult();
        countPoints();
        // Has to follow countPoints, which would overwrite the addition.
        result.currentPoints[status.teamWhichLastMadeTake] += TablanetModelUtil.getTotalPoints(model.bottomCards().cards());
        for (int team = 0; team < TablanetModelResult.TEAMS; team++)
        {
            (result.lastGamePoints[team], result.lastGameLetters[team]) = (result.currentPoints[team], result.currentLetters[team]);
            // Each letter is worth one point: 12 points and 2 letters add 14 to the total. The
            // current values are needed here, so they are zeroed afterwards.
            result.addTotalPoints(team, result.currentPoints[team] + result.currentLetters[team]);
            (result.currentPoints[team], result.currentLetters[team]) = (0, 0);
        }
    }
}
