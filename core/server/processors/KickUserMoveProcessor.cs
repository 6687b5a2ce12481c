/*
 * Lets the operator take a user off the table through removeUser, which frees his seat first. The
 * user gets the move by himself, being off the table's list before the success goes to everybody.
 */
namespace core;

/// <summary>The operator sends a user away.</summary>
public class KickUserMoveProcessor(CardServerGame table) : MoveProcessor<KickUserMove>(table)
{
    protected override void process(KickUserMove move, int senderId)
    {
        if (!model.checkOperatorPermission(senderId))
        {
            sendAnswerBack(move, ResultCode.NOT_OPERATOR, senderId);
        }
        else if (findUser(move.userId) is not { } user)
        {
            sendAnswerBack(move, ResultCode.USER_NOT_FOUND, senderId);
        }
        else
        {
            removeUser(user);
            gameSender.sendMessageToUser(move, user.id());
            sendAnswerBack(move, ResultCode.SUCCESS, senderId);
        }
    }
}
