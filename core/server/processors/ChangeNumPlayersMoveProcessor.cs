/*
 * Has the game change its number of seats and, only if that succeeds, frees the seats that are
 * gone. Success or not, the operator's move is answered with the table's status, read after the
 * release so that it shows the result.
 */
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
        if (answer.code == ResultCode.SUCCESS)
        {
            releaseSeatsFrom(move.numPlayers);
        }
        move.status = model.status();
        move.anonimizeDealCards = model.anonimized();
        sendAnswerBack(move, answer, senderId);
    }

    /// <summary>Who sat on a seat that is gone goes on as a watcher.</summary>
    private void releaseSeatsFrom(int firstGone)
    {
        // Seats count from 0: with three left, seats 0 to 2 stay and whoever sat on 3 is released.
        foreach (GameUser user in findPlayersGameUsers().Where(user => user.seatOnPlace >= firstGone))
        {
            // Needs the old seat number, so it comes before the reset to -1.
            model.game.model.players.setIsComputer(user.seatOnPlace, true);
            user.seatOnPlace = -1;
        }
    }
}
