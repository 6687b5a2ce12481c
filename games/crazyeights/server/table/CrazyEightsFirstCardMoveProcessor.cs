/*
 * Has the game turn up the first card and tells everybody in the name of the game, not of the
 * sender.
 */
using core;

namespace crazyeights;

/// <summary>Turns up the first card of the pile; a refusal is not answered.</summary>
public class CrazyEightsFirstCardMoveProcessor(CardServerGame table) : CrazyEightsMoveProcessor<CrazyEightsFirstCardMove>(table)
{
    protected override void process(CrazyEightsFirstCardMove move, int senderId)
    {
        if (!checkSenderOfTheMove(move, senderId))
        {
            return;
        }
        CrazyEightsResultMessage answer = game.transferFirstCard();
        if (answer.code == ResultCode.SUCCESS)
        {
            // Overwrites what the client sent with the card that really lies on the pile.
            move.card = model.bottomCards().firstCard()!.hash;
            processDefaultMove(move, answer, CardServerGameModel.GAME_SENDER_ID, isMoveCounted: false);
        }
    }
}
