namespace core;

/// <summary>Gives up the running game.</summary>
public class StopGameMoveProcessor(CardServerGame table) : MoveProcessor<StopGameMove>(table)
{
    protected override void process(StopGameMove move, int senderId)
    {
        ResultMessage answer = model.checkOperatorPermission(senderId)
            ? model.game.stopGame(move)
            : new ResultMessage(ResultCode.NOT_OPERATOR, move.uuid);
        move.anonimizeDealCards = model.anonimized();
        sendAnswerBack(move, answer, senderId);
    }
}
