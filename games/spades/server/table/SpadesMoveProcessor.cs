using core;

namespace spades;

/// <summary>Base of this game's processors: lets the rules judge a move and tells everybody, or the sender why it is refused.</summary>
public abstract class SpadesMoveProcessor<M>(CardServerGame table) : MoveProcessor<M>(table) where M : SpadesMove
{
    protected SpadesGame game => (SpadesGame)model.game;

    protected sealed override void process(M move, int senderId)
    {
        // who takes a trick is not the sender's to say
        move.cardsTaker = -1;
        if (!checkSenderOfTheMove(move, senderId))
        {
            return;
        }
        SpadesResultMessage answer = judge(move);
        if (answer.isSuccess)
        {
            bookMove(move, senderId);
        }
        sendAnswerBack(move, answer, senderId);
        if (answer.isSuccess)
        {
            accepted(move);
        }
    }

    protected abstract SpadesResultMessage judge(M move);

    /// <summary>Called when everybody has been told.</summary>
    protected virtual void accepted(M move) => advanceMission(move);

    /// <summary>Ends the deal when it can no longer bring the mission forward. A mission keeps no score sheet.</summary>
    private void advanceMission(M move)
    {
        if (!model.hasMission)
        {
            return;
        }
        if (processMission(move).finishGame)
        {
            table.processMove(new FinishGameMove(), CardServerGameModel.GAME_SENDER_ID);
        }
        if (game.spadesModel().rounds.Count > 1)
        {
            game.spadesModel().rounds.RemoveAt(0);
        }
    }
}
