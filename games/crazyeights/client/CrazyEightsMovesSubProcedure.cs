/*
 * Turns button and card messages into moves for the server and keeps the in-game buttons in step.
 * A card that changes no colour goes out at once. One that does is first played as incomplete and
 * the colour buttons appear; a later colour message completes it, or a cancel message takes it
 * back.
 */
using crazy2vs2;
using crazyeights;

namespace client;

/// <summary>The buttons of both games. A card that changes the colour is sent when the colour is chosen.</summary>
public class CrazyEightsMovesSubProcedure(ClientSender clientSender, ClientGames clientGames, InGameMenu inGameMenu, ActiveGame activeGame)
    : OwnMoves(clientSender, clientGames, inGameMenu, activeGame, CrazyEightsModelConfig.TYPE, Crazy2vs2ModelConfig.TYPE)
{
    private const int DRAW_FIVE = 5;

    /// <summary>
    /// Null while another menu part is active, so the calls on it are skipped then.
    /// </summary>
    private CrazyEightsInGameHandler? buttons => inGameMenu.activePart as CrazyEightsInGameHandler;

    protected override void pressed(GameMovesProcedureMessage msg)
    {
        switch (msg.action)
        {
            case GameMovesProcedureMessage.Action.DROP_CARD:
                // The second character of the card's text serves as the next colour: a card that
                // starts with "1S" gives "S". The text must have at least two characters.
                dropCard(msg.card, msg.card[1..2]);
                break;
            case GameMovesProcedureMessage.Action.CRAZY_EIGHTS_DROP_CARD:
                dropCard(msg.card, msg.nextColor);
                break;
            case GameMovesProcedureMessage.Action.CRAZY_EIGHTS_DRAW_CARD:
                send(new CrazyEightsDrawCardMove());
                break;
            case GameMovesProcedureMessage.Action.CRAZY_EIGHTS_PASS:
                send(new CrazyEightsPassMove());
                endTurn();
                break;
            // Matches only while a card waits for its colour; without one the message falls
            // through the switch and nothing is sent.
            case GameMovesProcedureMessage.Action.CRAZY_EIGHTS_COLOR when unfinishedCard is { } card:
                complete(new CrazyEightsDropCardMove { card = card, nextColor = msg.nextColor });
                inGameMenu.changeOnTurn(false);
                break;
            case GameMovesProcedureMessage.Action.CRAZY_EIGHTS_CANCEL_COLOR:
                cancel();
                break;
            case GameMovesProcedureMessage.Action.CRAZY_EIGHTS_DRAW_5:
                send(new CrazyEightsDrawCardMove { numCards = DRAW_FIVE });
                buttons?.hideButtons();
                break;
        }
    }

    protected override void turnAnnounced(bool isOwn)
    {
        // If the turn is announced when a card has already been drawn, the pass button must be
        // shown again here.
        if (isOwn && activeGame.clientModel?.status is { gameStatus: CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW })
        {
            buttons?.showPassAfterCardIsDrawn();
        }
    }

    private void dropCard(string card, string nextColor)
    {
        bool asksForColor = CrazyEightsCard.changesColor(card);
        // A refused play leaves the buttons as they are. For a colour changer the nextColor given
        // here is provisional, since the completing move is built anew with the chosen one.
        if (!play(new CrazyEightsDropCardMove { card = card, nextColor = nextColor }, card, isComplete: !asksForColor))
        {
            return;
        }
        if (asksForColor)
        {
            buttons?.showSelectColor();
        }
        else
        {
            buttons?.hideButtons();
        }
    }
}
