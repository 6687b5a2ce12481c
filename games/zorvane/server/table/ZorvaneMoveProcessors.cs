/*
 * Receives the moves for a table, checks their sender and passes them on to its ZorvaneGame.
 * Playing, undoing and hints share a generic processor that gets the rule to call as a delegate.
 * Laying out a grid and setting the sequence have processors of their own, because they ask for a
 * different sender: the table itself, or a user with a seat.
 */
using core;

namespace zorvane;

/// <summary>Applies a move of the player, who must sit at the table, and tells everybody.</summary>
public class ZorvaneMoveProcessor<M>(CardServerGame table, Func<ZorvaneGame, M, ZorvaneResultMessage> play) : MoveProcessor<M>(table)
    where M : ZorvaneMove
{
    protected override void process(M move, int senderId)
    {
        if (!checkSenderOfTheMove(move, senderId))
        {
            return;
        }
        ZorvaneResultMessage answer = play((ZorvaneGame)model.game, move);
        // a hint changes nothing, so the table doesn't wait for it
        if (answer.isSuccess && move is not ZorvaneMagicMove)
        {
            bookMove(move, senderId);
        }
        // The player is answered on failure too, but a refused move is neither booked nor passed
        // on to the mission.
        sendAnswerBack(move, answer, senderId);
        if (answer.isSuccess && move is not ZorvaneMagicMove)
        {
            processMission(move);
        }
    }
}

/// <summary>Only the table itself lays out a grid.</summary>
public class ZorvaneTableCardsMoveProcessor(CardServerGame table) : MoveProcessor<ZorvaneTableCardsMove>(table)
{
    protected override void process(ZorvaneTableCardsMove move, int senderId)
    {
        if (senderId != CardServerGameModel.GAME_SENDER_ID)
        {
            sendAnswerBack(move, ResultCode.ERROR, senderId);
        }
        else if (((ZorvaneGame)model.game).transferTableCards(move) is { isSuccess: true } answer)
        {
            // Booked after the rules have accepted it, because they put the grid into the move. A
            // refused layout is neither booked nor answered.
            bookMove(move, senderId, isMoveCounted: false);
            sendAnswerBack(move, answer, senderId);
        }
    }
}

public class ZorvaneSetPlaySequenceMoveProcessor(CardServerGame table) : MoveProcessor<ZorvaneSetPlaySequenceMove>(table)
{
    protected override void process(ZorvaneSetPlaySequenceMove move, int senderId)
    {
        // A user who isn't found fails this pattern just like one without a seat.
        bool isSeated = findUser(senderId) is { seatOnPlace: >= 0 };
        if (isSeated)
        {
            ((ZorvaneGame)model.game).zorvaneModel.playSequence = move.playSequence;
        }
        gameSender.sendMessageToUser(new ZorvaneResultMessage(isSeated ? ResultCode.SUCCESS : ResultCode.ERROR, move.uuid), senderId);
    }
}
