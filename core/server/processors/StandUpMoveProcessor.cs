/*
 * Frees the sender's seat by the rules first and then in his own record. When a user is removed,
 * this must happen while he is still listed, because the seat check looks him up.
 */
namespace core;

/// <summary>Gives a seat back to the computer.</summary>
public class StandUpMoveProcessor(CardServerGame table) : MoveProcessor<StandUpMove>(table)
{
    protected override void process(StandUpMove move, int senderId)
    {
        ResultMessage answer = isSenderSeatingOnThePlace(senderId, move.place)
            ? model.game.standUp(move)
            : new ResultMessage(ResultCode.ERROR, move.uuid);
        if (answer.code != ResultCode.SUCCESS)
        {
            sendAnswerBack(move, answer, senderId);
            return;
        }
        // The seat check has found him, so he can't be null.
        findUser(senderId)!.seatOnPlace = -1;
        sendAnswerBack(move, senderId, false);
        move.asResponse = true;
        gameSender.sendMessageToUser(move, senderId);
    }
}
