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
        changePointsToWin(move);
        if (move.settings != null)
        {
            model.changeSettings(move.settings);
            // everybody is told what holds, which a mission may have changed
            move.settings = model.settings();
        }
        gameSender.sendMessageToAllUsers(move);
    }

    private void changePointsToWin(ModifyGameMove move)
    {
        CardModelResult result = model.status().result;
        if (result.isEndedBy(move.pointsToWin))
        {
            move.pointsToWin = 0;
        }
        else if (move.pointsToWin > 0 && move.pointsToWin != result.pointsToWin)
        {
            if (model.finishedWithTotalWinner)
            {
                // they count for the next match, which begins at 0; the last game stays to be seen
                result.clearTotalPoints();
                gameSender.sendMessageToAllUsers(new ResetScoreMove { gameId = model.id, status = model.status() });
            }
            result.pointsToWin = move.pointsToWin;
        }
    }
}
