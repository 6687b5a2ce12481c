/*
 * Clears the points when the operator asks. The status is put into the move after the reset, so
 * those told see the cleared score.
 */
namespace core;

/// <summary>Starts the match again from 0 points.</summary>
public class ResetScoreMoveProcessor(CardServerGame table) : MoveProcessor<ResetScoreMove>(table)
{
    protected override void process(ResetScoreMove move, int senderId)
    {
        ResultMessage answer = model.checkOperatorPermission(senderId)
            ? model.game.resetScore(move)
            : new ResultMessage(ResultCode.NOT_OPERATOR, move.uuid);
        move.status = model.status();
        sendAnswerBack(move, answer, senderId);
    }
}
