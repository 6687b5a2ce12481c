namespace core;

/// <summary>Lets a user go.</summary>
public class LeaveMoveProcessor(CardServerGame table) : MoveProcessor<LeaveMove>(table)
{
    protected override void process(LeaveMove move, int senderId)
    {
        if (findUser(senderId) is not { } user)
        {
            sendAnswerBack(move, ResultCode.ERROR, senderId);
            return;
        }
        removeUser(user);
        move.asResponse = true;
        gameSender.sendMessageToUser(move, senderId);
        move.asResponse = false;
        model.oldOperator = model.users.findOperator();
        move.userId = user.id();
        sendAnswerBack(move, ResultCode.SUCCESS, senderId);
    }
}
