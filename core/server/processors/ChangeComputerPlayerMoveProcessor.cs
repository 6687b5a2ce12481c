/*
 * Changes the table's list of computer players in place, where the index is the seat. Permission,
 * seat and avatar are checked before anything is touched, and all users then receive the move with
 * the whole list.
 */
namespace core;

/// <summary>The operator chooses who plays a seat; who was there takes the place of the chosen one.</summary>
public class ChangeComputerPlayerMoveProcessor(CardServerGame table) : MoveProcessor<ChangeComputerPlayerMove>(table)
{
    protected override void process(ChangeComputerPlayerMove move, int senderId)
    {
        if (!model.checkOperatorPermission(senderId))
        {
            gameSender.sendResultMessageToUser(ResultCode.NOT_OPERATOR, move.uuid, senderId);
            return;
        }
        List<ComputerPlayer> players = model.users.computerPlayers;
        if (move.position < 0 || move.position >= players.Count)
        {
            return;
        }
        if (ComputerPlayer.computerPlayerByAvatar(move.requestedAvatar) is not { } wanted)
        {
            gameSender.sendResultMessageToUser(ResultCode.ERROR, move.uuid, senderId);
            return;
        }
        // Must run before the seat is overwritten, or its old player would be lost. With A, B, C
        // seated and C wanted on seat 0, seat 2 first gets A, then seat 0 gets C.
        if (players.FindIndex(player => player.imageId == move.requestedAvatar) is >= 0 and int oldSeat)
        {
            players[oldSeat] = players[move.position];
        }
        players[move.position] = wanted;
        move.computerPlayers = players;
        gameSender.sendMessageToAllUsers(move);
    }
}
