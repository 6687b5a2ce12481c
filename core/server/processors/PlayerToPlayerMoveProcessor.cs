/*
 * Relays gifts and kicks between seats to the whole table, once the action and the acting seat are
 * checked. A person must sit on player1, while the table itself may act for any seat. A sender
 * unknown here gets no answer; other refusals get ERROR.
 */
namespace core;

/// <summary>Passes on what one seat does to another, if it comes from the acting seat.</summary>
public class PlayerToPlayerMoveProcessor(CardServerGame table) : MoveProcessor<PlayerToPlayerMove>(table)
{
    protected override void process(PlayerToPlayerMove move, int senderId)
    {
        GameUser? user = findUser(senderId);
        if (user == null && senderId != CardServerGameModel.GAME_SENDER_ID)
        {
            return;
        }
        bool isGift = move.action is PlayerToPlayerMove.GIVE_PRESENT_ACTION or PlayerToPlayerMove.GIFT_ACTION;
        bool isKick = move.action == PlayerToPlayerMove.KICK_ACTION;
        if ((!isGift && !isKick) || (user != null && !isSenderSeatingOnThePlace(senderId, move.player1)))
        {
            sendAnswerBack(move, ResultCode.ERROR, senderId);
            return;
        }
        if (isGift && user != null)
        {
            // Static, so it holds for all tables together; gifts from the table itself don't set
            // it.
            PlayerToPlayerMove.userSentCocktail = true;
        }
        gameSender.sendMessageToAllUsers(move);
    }
}
