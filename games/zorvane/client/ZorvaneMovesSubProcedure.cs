using core;
using zorvane;

namespace client;

/// <summary>Takes cards off the grid, gives them back and asks for hints.</summary>
public class ZorvaneMovesSubProcedure(
    ClientSender clientSender, ClientGames clientGames, InGameMenu inGameMenu, ActiveGame activeGame, GlobalMissionPool missionPool)
    : OwnMoves(clientSender, clientGames, inGameMenu, activeGame, ZorvaneModelConfig.TYPE)
{
    public const string UNDO = "undo";
    public const string MAGIC_MOVE = "magic_move";

    protected override void pressed(GameMovesProcedureMessage msg)
    {
        if (!isOnTurn || activeGame.clientModel is not ZorvaneClientModel table)
        {
            return;
        }
        switch (msg)
        {
            case { action: GameMovesProcedureMessage.Action.DROP_CARD } when table.findCardPlace(msg.card) is >= 0 and var place:
                take(table, new ZorvanePlayCardMove { cardPlace = place }, msg.card);
                break;
            case { action: GameMovesProcedureMessage.Action.GAME_BUTTON, item: UNDO }:
                send(new ZorvaneUndoMove());
                break;
            case { action: GameMovesProcedureMessage.Action.GAME_BUTTON, item: MAGIC_MOVE }:
                send(new ZorvaneMagicMove());
                break;
        }
    }

    /// <summary>Who is quicker than the table is shown his cards one after the other.</summary>
    private void take(ZorvaneClientModel table, ZorvanePlayCardMove move, string card)
    {
        if (isLastCard(table, move.cardPlace) && activeGame.guiModel is { } shown)
        {
            // the level is won with the card, and its stars depend on the time: nothing may come between
            clientSender.sendMessage(new TimeCompletedMissionMsg
            {
                missionId = table.missionId, secondTry = true, timeCompleted = shown.timer.elapsedSeconds,
            }, ClientSender.LOCAL_SERVER);
        }
        if (table.isBehind || !play(move, card))
        {
            table.takenAhead[move.uuid] = true;
            send(move);
        }
    }

    /// <summary>Of the last grid of a level.</summary>
    private bool isLastCard(ZorvaneClientModel table, int place) =>
        table is { isOffline: true, isMission: true, isBehind: false } && table.bottomCards().size() == 1 && table.canBeTaken(place)
        && missionPool.findLocalMissionById(table.missionId)?.objectives is [{ } grids] && grids.secondTryPoints + 1 == grids.targetPoints;
}
