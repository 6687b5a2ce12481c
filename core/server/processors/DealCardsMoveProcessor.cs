/*
 * Deals by the rules of the game and then fills one and the same move anew for each recipient, so
 * the order of filling and sending matters. A seated user gets his own hand and those of open team
 * mates as plain cards, while watchers get the hidden form of every hand. What beforeShowing
 * changes in the hands is shown too, as it runs between dealing and sending.
 */
namespace core;

/// <summary>Deals, and shows everybody only the hands he may see. Only the table itself can deal.</summary>
public class DealCardsMoveProcessor(CardServerGame table) : MoveProcessor<DealCardsMove>(table)
{
    protected override void process(DealCardsMove move, int senderId)
    {
        // The sender is tested first, so a move from anybody else deals nothing; a refused deal
        // gets no answer.
        if (senderId == CardServerGameModel.GAME_SENDER_ID && model.game.dealCards().code == ResultCode.SUCCESS)
        {
            beforeShowing(move);
            sendHands(move);
        }
    }

    /// <summary>A game may still change the hands that were dealt.</summary>
    protected virtual void beforeShowing(DealCardsMove move) { }

    private void sendHands(DealCardsMove move)
    {
        int seats = model.numPlayers();
        move.cards.Clear();
        for (int seat = 0; seat < seats; seat++)
        {
            move.cards[seat] = hidden(model.playerCards(seat));
        }
        model.movesPlayed.movePlayed(move.clientDuration());
        move.status = model.status();
        move.gameId = model.id;
        foreach (GameUser user in findPlayersGameUsers())
        {
            // Every seat is written again for each user, or the hand opened for the previous one
            // would stay in the move.
            for (int seat = 0; seat < seats; seat++)
            {
                bool open = seat == user.seatOnPlace || isOpenTeamMate(user.seatOnPlace, seat);
                move.cards[seat] = open
                    ? CardModelUtil.convertListCardToString(model.playerCards(seat).cards())
                    : hidden(model.playerCards(seat));
            }
            gameSender.sendMessageToUser(move, user.id());
        }
        // The move still holds the last user's open hand, so all seats are hidden again before
        // watchers get it.
        for (int seat = 0; seat < seats; seat++)
        {
            move.cards[seat] = hidden(model.playerCards(seat));
        }
        gameSender.sendMessageToWatchers(move);
    }
}
