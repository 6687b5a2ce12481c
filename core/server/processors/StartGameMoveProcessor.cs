/*
 * Lets the operator start a game, first clearing the score if the last one ended the match. That
 * is remembered in finishedWithTotalWinner, which is lowered here only after a successful start.
 * The mission is shown the move last, after the answer has gone out.
 */
namespace core;

/// <summary>Starts a game, after a finished match from a score of 0.</summary>
public class StartGameMoveProcessor(CardServerGame table) : MoveProcessor<StartGameMove>(table)
{
    protected override void process(StartGameMove move, int senderId)
    {
        if (!model.checkOperatorPermission(senderId))
        {
            sendAnswerBack(move, ResultCode.NOT_OPERATOR, senderId);
            return;
        }
        if (model.finishedWithTotalWinner)
        {
            model.game.resetScore(new ResetScoreMove());
            gameSender.sendMessageToAllUsers(new ResetScoreMove { gameId = model.id });
        }
        ResultMessage answer = model.game.startGame(move);
        // Read after startGame, which prepares the cards.
        move.dealCards = hidden(model.dealCards());
        move.anonimizeDealCards = model.anonimized();
        if (answer.isSuccess)
        {
            model.users.clearBoostersUsedForComputerPlayers();
            move.status = model.status();
            model.finishedWithTotalWinner = false;
            model.movesPlayed.newGameStarted();
        }
        sendAnswerBack(move, answer, senderId);
        processMission(move);
    }
}
