namespace core;

/// <summary>Gives up the running game, and with it the mission of the table.</summary>
public class StopGameMoveProcessor(CardServerGame table) : MoveProcessor<StopGameMove>(table)
{
    protected override void process(StopGameMove move, int senderId)
    {
        if (!model.checkOperatorPermission(senderId))
        {
            sendAnswerBack(move, ResultCode.NOT_OPERATOR, senderId);
            return;
        }
        // a decided game still counts for the mission
        table.countDecidedGame();
        bool isDecided = table.tellResult();
        ResultMessage answer = isDecided ? new ResultMessage(ResultCode.SUCCESS) : model.game.stopGame();
        model.missionFinished = model.hasMission;
        move.anonimizeDealCards = model.anonimized();
        sendAnswerBack(move, answer, senderId);
    }
}
