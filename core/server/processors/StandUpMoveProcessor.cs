namespace core;

/// <summary>Gives a seat back to the computer.</summary>
public class StandUpMoveProcessor(CardServerGame table) : MoveProcessor<StandUpMove>(table)
{
    protected override void process(StandUpMove move, int senderId)
    {
        GameUser? user = findUser(senderId);
        ResultMessage answer = user != null && user.seatOnPlace == move.place
            ? model.game.standUp(move)
            : new ResultMessage(ResultCode.ERROR, move.uuid);
        if (user == null || answer.code != ResultCode.SUCCESS)
        {
            sendAnswerBack(move, answer, senderId);
            return;
        }
        user.seatOnPlace = -1;
        sendAnswerBack(move, senderId, false);
        move.asResponse = true;
        gameSender.sendMessageToUser(move, senderId);
    }
}
