/*
 * Plays the card through game.dropCard, with helpWithDraws improving the draws it causes. Only
 * after an accepted move has been sent to all does it update the mission and let computers kick
 * the dropper.
 */
using core;

namespace crazyeights;

/// <summary>Plays a card. A computer that must draw for it may kick back.</summary>
public class CrazyEightsDropCardMoveProcessor(CardServerGame table) : CrazyEightsMoveProcessor<CrazyEightsDropCardMove>(table)
{
    private const int KICK_PERCENT = 25;
    private const int ANGRY_KICK_PERCENT = 70;
    private const int ANGRY_WITH_CARDS = 2;

    protected override void process(CrazyEightsDropCardMove move, int senderId)
    {
        if (!checkSenderOfTheMove(move, senderId))
        {
            return;
        }
        CrazyEightsResultMessage answer = game.dropCard(move, helpWithDraws);
        if (processDefaultMove(move, answer, senderId, isMoveCounted: true))
        {
            processMission(move);
            kickPlayers(answer, move.place);
        }
    }

    private void kickPlayers(CrazyEightsResultMessage answer, int dropper)
    {
        // One roll serves all draws of the move, so computers with the same chance kick together
        // or not at all.
        int drawn = Random.Shared.Next(100);
        foreach (CrazyEightsDraw draw in answer.draws)
        {
            // The hand already holds the drawn cards: 4 cards after drawing 2 give 2, so the
            // chance is 70 percent instead of 25.
            int before = model.playerCards(draw.drawer).size() - draw.cards.Count;
            if (model.player(draw.drawer).isComputer()
                && drawn < (before <= ANGRY_WITH_CARDS ? ANGRY_KICK_PERCENT : KICK_PERCENT))
            {
                gameSender.sendMessageToAllUsers(new PlayerToPlayerMove
                {
                    gameId = model.id, action = PlayerToPlayerMove.KICK_ACTION, player1 = draw.drawer, player2 = dropper,
                });
            }
        }
    }
}
