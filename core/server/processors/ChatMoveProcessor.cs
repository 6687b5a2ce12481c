/*
 * Overwrites a chat move's user id with the real sender and its place with -1 unless he sits
 * there; the table's own messages pass unchanged.
 */
namespace core;

/// <summary>Passes on what somebody says, in his own name.</summary>
public class ChatMoveProcessor(CardServerGame table) : MoveProcessor<ChatMove>(table)
{
    protected override void process(ChatMove move, int senderId)
    {
        if (senderId != CardServerGameModel.GAME_SENDER_ID)
        {
            move.userId = senderId;
            move.place = isSenderSeatingOnThePlace(senderId, move.place) ? move.place : -1;
        }
        gameSender.sendMessageToAllUsers(move);
    }
}
