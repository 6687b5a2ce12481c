/*
 * Takes the sender off the table, confirms it to him and then tells everybody else.
 */
namespace core;

/// <summary>Lets a user go.</summary>
public class LeaveMoveProcessor(CardServerGame table) : MoveProcessor<LeaveMove>(table)
{
    private const int NOBODY = -1;

    protected override void process(LeaveMove move, int senderId)
    {
        if (findUser(senderId) is not { } user)
        {
            sendAnswerBack(move, ResultCode.ERROR, senderId);
            return;
        }
        removeUser(user);
        move.userId = user.id();
        // Looked up after the removal, so it can't name the one who left; -1 means that there is
        // no operator.
        move.newOperatorId = model.users.findOperator()?.id() ?? NOBODY;
        move.asResponse = true;
        gameSender.sendMessageToUser(move, senderId);
        // Only the leaver's copy is marked as a response, so the mark is cleared before the rest
        // are told.
        move.asResponse = false;
        if (model.hasMission || model.isRace)
        {
            // such a table ends with its player, who may have paused it
            model.pendingDestruction = true;
            table.paused = false;
        }
        sendAnswerBack(move, ResultCode.SUCCESS, senderId);
    }
}
