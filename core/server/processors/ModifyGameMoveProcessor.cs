namespace core;

/// <summary>Changes the length of the match and the rules of the table.</summary>
public class ModifyGameMoveProcessor(CardServerGame table) : MoveProcessor<ModifyGameMove>(table)
{
    protected override void process(ModifyGameMove move, int senderId)
    {
        bool isForOnePerson = model.hasMission || model.isRace;
        if (!model.checkOperatorPermission(senderId) && !(isForOnePerson && findUser(senderId) != null))
        {
            gameSender.sendResultMessageToUser(ResultCode.NOT_OPERATOR, move.uuid, senderId);
            return;
        }
        if (move.pointsToWin > 0)
        {
            model.status().result.pointsToWin = move.pointsToWin;
        }
        if (move.settings != null)
        {
            model.changeSettings(move.settings);
            // everybody is told what holds, which a mission may have changed
            move.settings = model.settings();
        }
        gameSender.sendMessageToAllUsers(move);
    }
}
