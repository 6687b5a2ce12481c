using core;
using crazy2vs2;
using crazyeights;

namespace client;

/// <summary>
/// Turns what the player does at a table of either game into moves. A dropped card is shown at once and then sent; one
/// that changes the colour is sent when the colour is chosen. Runs on the dispatcher.
/// </summary>
public class CrazyEightsMovesSubProcedure(ClientSender clientSender, InQueue inQueue, InGameMenu inGameMenu, ClientGames clientGames, ActiveGame activeGame)
    : GameMovesSubProcedure
{
    private const int DRAW_FIVE = 5;

    private string? droppedCard;
    private int lastSpeculation;
    private int onTurn = -1;

    private CrazyEightsInGameHandler? buttons => inGameMenu.activePart as CrazyEightsInGameHandler;

    private bool hasDrawn => activeGame.clientModel?.status is { gameStatus: CrazyEightsStatus.WAIT_FOR_MOVE_AFTER_DRAW };

    public void process(GameMovesProcedureMessage msg)
    {
        if (activeGame.gameType is not (CrazyEightsModelConfig.TYPE or Crazy2vs2ModelConfig.TYPE))
        {
            return;
        }
        switch (msg.action)
        {
            case GameMovesProcedureMessage.Action.PLAYER_ON_TURN:
                playerOnTurn(msg);
                break;
            case GameMovesProcedureMessage.Action.START_GAME:
                (onTurn, droppedCard) = (-1, null);
                break;
            case GameMovesProcedureMessage.Action.DROP_CARD:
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
                onTurn = -1;
                break;
            case GameMovesProcedureMessage.Action.CRAZY_EIGHTS_COLOR:
                chooseColor(msg.nextColor);
                break;
            case GameMovesProcedureMessage.Action.CRAZY_EIGHTS_CANCEL_COLOR:
                cancelColor();
                break;
            case GameMovesProcedureMessage.Action.CRAZY_EIGHTS_DRAW_5:
                send(new CrazyEightsDrawCardMove { numCards = DRAW_FIVE });
                buttons?.hideButtons();
                break;
        }
    }

    private void playerOnTurn(GameMovesProcedureMessage msg)
    {
        if (msg.gameId != activeGame.gameId || (msg.onTurn == onTurn && !msg.onTurnForceReset))
        {
            return;
        }
        onTurn = msg.onTurn;
        bool ownTurn = onTurn == activeGame.seatOnPlace && activeGame.clientModel?.status?.waitingForMove() == true;
        if (buttons?.isSelectColorDisplayed() == true && droppedCard != null)
        {
            // the own move is not finished: its colour is being chosen
            return;
        }
        droppedCard = null;
        showTurn(ownTurn);
    }

    private void dropCard(string card, string nextColor)
    {
        if (droppedCard != null || activeGame.seatOnPlace != onTurn || onTurn < 0
            || activeGame.clientModel is not { speculatedMoves: { isExpected: false } speculatedMoves })
        {
            return;
        }
        speculatedMoves.expect();
        droppedCard = card;
        var move = new CrazyEightsDropCardMove
        {
            gameId = activeGame.gameId, place = activeGame.seatOnPlace, card = card, nextColor = nextColor, speculated = true,
        };
        clientGames.process(move, activeGame.serverId);
        if (CrazyEightsCard.changesColor(card))
        {
            lastSpeculation = move.uuid;
            buttons?.showSelectColor();
            return;
        }
        clientSender.sendMessage(move, activeGame.serverId);
        buttons?.hideButtons();
    }

    private void chooseColor(string color)
    {
        if (droppedCard is { } dropped)
        {
            // the same id as the card that is shown: the table recognises the server's answer by it
            send(new CrazyEightsDropCardMove { card = dropped, nextColor = color, uuid = lastSpeculation });
            droppedCard = null;
            inGameMenu.changeOnTurn(false);
        }
    }

    /// <summary>As if the server had refused the card, but without a reason to tell: it goes back into the hand.</summary>
    private void cancelColor()
    {
        inQueue.processMessage(
            new CrazyEightsResultMessage { code = ResultCode.SUCCESS, forMessage = lastSpeculation, gameId = activeGame.gameId },
            activeGame.serverId);
        droppedCard = null;
        showTurn(true);
    }

    private void showTurn(bool ownTurn)
    {
        inGameMenu.changeOnTurn(ownTurn);
        if (ownTurn && hasDrawn)
        {
            buttons?.showPassAfterCardIsDrawn();
        }
    }

    private void send(CrazyEightsMove move)
    {
        (move.gameId, move.place) = (activeGame.gameId, activeGame.seatOnPlace);
        clientSender.sendMessage(move, activeGame.serverId);
    }
}
