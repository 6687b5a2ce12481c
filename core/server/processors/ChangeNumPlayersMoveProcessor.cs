namespace core;

/// <summary>The operator changes the number of seats.</summary>
public class ChangeNumPlayersMoveProcessor(CardServerGame table) : MoveProcessor<ChangeNumPlayersMove>(table)
{
    protected override void process(ChangeNumPlayersMove move, int senderId)
    {
        if (!model.checkOperatorPermission(senderId))
        {
            sendAnswerBack(move, ResultCode.NOT_OPERATOR, senderId);
            return;
        }
        ResultMessage answer = model.game.changeNumPlayers(move);
        move.status = model.status();
        move.anonimizeDealCards = model.anonimized();
        sendAnswerBack(move, answer, senderId);
    }
}
