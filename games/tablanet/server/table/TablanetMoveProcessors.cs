/*
 * Turns incoming moves into calls on the TablanetGame and answers the sender. The generic
 * processor plays a move through the delegate it was built with; the other one takes its move from
 * the server's own id alone and fills in the cards itself.
 */
using core;

namespace tablanet;

/// <summary>Applies a player's move and tells everybody.</summary>
public class TablanetMoveProcessor<M>(CardServerGame table, Func<TablanetGame, M, ResultMessage> play) : MoveProcessor<M>(table) where M : PlayerMove
{
    protected override void process(M move, int senderId)
    {
        if (!checkSenderOfTheMove(move, senderId))
        {
            return;
        }
        ResultMessage answer = play((TablanetGame)model.game, move);
        if (answer.isSuccess)
        {
            // A refused move is not booked, yet it is still answered below with its result.
            bookMove(move, senderId);
        }
        sendAnswerBack(move, answer, senderId);
    }
}

/// <summary>Only the table itself lays the first cards open.</summary>
public class TablanetFirstFourCardsMoveProcessor(CardServerGame table) : MoveProcessor<TablanetFirstFourCardsMove>(table)
{
    protected override void process(TablanetFirstFourCardsMove move, int senderId)
    {
        if (senderId != CardServerGameModel.GAME_SENDER_ID)
        {
            sendAnswerBack(move, ResultCode.ERROR, senderId);
        }
        else if (((TablanetGame)model.game).transferFirstFourCards().isSuccess)
        {
            // The cards are read after the transfer, so the answer carries what now lies open and
            // the status that goes with it.
            move.cards.AddRange(CardModelUtil.convertListCardToString(model.bottomCards().cards()));
            move.status = model.status();
            sendAnswerBack(move, ResultCode.SUCCESS, senderId);
        }
    }
}
