/*
 * Turns what the player does at the table into Septica moves for the server: a card to drop, or
 * the decision to stay.
 */
using septica;

namespace client;

/// <summary>The player's cards, and his word that he gives a trick away.</summary>
public class SepticaMovesSubProcedure(ClientSender clientSender, ClientGames clientGames, InGameMenu inGameMenu, ActiveGame activeGame)
    : OwnMoves(clientSender, clientGames, inGameMenu, activeGame, SepticaModelConfig.TYPE)
{
    /// <summary>
    /// SepticaInGameMenu posts this same name when its button is pressed.
    /// </summary>
    public const string STAY = "stay";

    protected override void pressed(GameMovesProcedureMessage msg)
    {
        switch (msg.action)
        {
            case GameMovesProcedureMessage.Action.DROP_CARD:
                // The menu leaves the turn only if the card was accepted; after a refused one the
                // player can still choose.
                if (play(new SepticaDropCardMove { card = msg.card }, msg.card))
                {
                    inGameMenu.changeOnTurn(false);
                }
                break;
            // A press that arrives when the turn is already over is ignored.
            case GameMovesProcedureMessage.Action.GAME_BUTTON when isOnTurn && msg.item == STAY:
                send(new SepticaDoNotPlayMove());
                endTurn();
                break;
        }
    }
}
