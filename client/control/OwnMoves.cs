using core;

namespace client;

/// <summary>
/// What the player does at the tables of one game. A card is shown at once and then sent; the table takes it back when it is
/// refused or when something else comes first, and then announces the turn again. A game adds its own buttons. Runs on the
/// dispatcher.
/// </summary>
public abstract class OwnMoves(
    ClientSender clientSender, ClientGames clientGames, InGameMenu inGameMenu, ActiveGame activeGame, params string[] gameTypes)
    : GameMovesSubProcedure
{
    private int onTurn = -1;

    protected ClientSender clientSender { get; } = clientSender;
    protected InGameMenu inGameMenu { get; } = inGameMenu;
    protected ActiveGame activeGame { get; } = activeGame;

    private int ownSeat => activeGame.seatOnPlace;
    protected bool isOnTurn => onTurn >= 0 && onTurn == ownSeat;

    private SpeculatedMoves? speculatedMoves => activeGame.clientModel?.speculatedMoves;

    public void process(GameMovesProcedureMessage msg)
    {
        if (msg.action == GameMovesProcedureMessage.Action.EXIT_GAME)
        {
            endTurn();
            inGameMenu.changeOnTurn(false);
        }
        if (!gameTypes.Contains(activeGame.gameType))
        {
            return;
        }
        switch (msg.action)
        {
            case GameMovesProcedureMessage.Action.PLAYER_ON_TURN:
                playerOnTurn(msg);
                break;
            case GameMovesProcedureMessage.Action.START_GAME:
                endTurn();
                break;
            default:
                pressed(msg);
                break;
        }
    }

    /// <summary>A button of the game, or a card that the player lets go of above the table.</summary>
    protected abstract void pressed(GameMovesProcedureMessage msg);

    /// <summary>The buttons are those of a new turn; nothing is pending.</summary>
    protected virtual void turnAnnounced(bool isOwn) { }

    /// <summary>Nothing can be played before the next turn is announced.</summary>
    protected void endTurn() => onTurn = -1;

    /// <summary>Shows a card at once and sends it, unless the player must still choose something: see <see cref="complete"/>.</summary>
    /// <returns>False when he may not play now.</returns>
    protected bool play(PlayerMove move, string card, bool isComplete = true)
    {
        var own = new SpeculatedMove(move.uuid, ownSeat, card) { isSent = isComplete };
        if (!isOnTurn || speculatedMoves?.add(own) != true)
        {
            return false;
        }
        (move.gameId, move.place, move.speculated) = (activeGame.gameId, own.place, true);
        clientGames.process(move, activeGame.serverId);
        if (isComplete)
        {
            clientSender.sendMessage(move, activeGame.serverId);
        }
        return true;
    }

    /// <summary>The card that waits for the player's choice.</summary>
    protected string? unfinishedCard => speculatedMoves?.get() is { isSent: false } own ? own.card : null;

    /// <summary>Sends the move of the <see cref="unfinishedCard"/>, which is shown already.</summary>
    protected void complete(PlayerMove move)
    {
        if (speculatedMoves?.get() is { isSent: false } own)
        {
            own.isSent = true;
            // the answer must name the card that is shown
            move.uuid = own.moveId;
            send(move);
        }
    }

    /// <summary>The player takes the <see cref="unfinishedCard"/> back: as if it had been refused, but without a reason to tell.</summary>
    protected void cancel()
    {
        if (speculatedMoves?.get() is { isSent: false } own)
        {
            clientGames.process(new ResultMessage(ResultCode.SUCCESS, own.moveId) { gameId = activeGame.gameId }, activeGame.serverId);
        }
    }

    /// <summary>Sends a move that is shown when the server answers.</summary>
    protected void send(PlayerMove move)
    {
        (move.gameId, move.place) = (activeGame.gameId, ownSeat);
        clientSender.sendMessage(move, activeGame.serverId);
    }

    private void playerOnTurn(GameMovesProcedureMessage msg)
    {
        if (msg.gameId != activeGame.gameId || (msg.onTurn == onTurn && !msg.onTurnForceReset))
        {
            return;
        }
        onTurn = msg.onTurn;
        // the turn is announced again when the own move is answered
        if (speculatedMoves?.hasMove() == false)
        {
            bool isOwn = isOnTurn && activeGame.clientModel?.status?.waitingForMove() == true;
            inGameMenu.changeOnTurn(isOwn);
            turnAnnounced(isOwn);
        }
    }
}
