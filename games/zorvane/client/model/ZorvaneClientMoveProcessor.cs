/*
 * Applies the moves that arrive to ZorvaneClientModel. The constructor registers a handler for
 * each type, and each handler changes the grid before it passes the move to processDefault(). A
 * card the player is shown ahead of the answer is checked by isPlayable() and put back by
 * rollbackSpeculatedMove().
 */
using core;
using zorvane;

namespace client;

/// <summary>Keeps the client's grid in step with the server's.</summary>
public class ZorvaneClientMoveProcessor : ClientGameMoveProcessor
{
    private readonly ZorvaneClientModel zorvaneModel;

    public ZorvaneClientMoveProcessor(ZorvaneClientModel model, ClientModelUtil modelUtil, InQueue inQueue, GlobalMissionPool missionPool)
        : base(model, modelUtil, inQueue, missionPool)
    {
        zorvaneModel = model;
        addMove<ZorvaneTableCardsMove>(ZorvaneTableCardsMove.TYPE, tableCards);
        addMove<ZorvanePlayCardMove>(ZorvanePlayCardMove.TYPE, play);
        addMove<ZorvaneUndoMove>(ZorvaneUndoMove.TYPE, undo);
        // The answer names the move by its id; once no such entry and no speculated move is left,
        // the grid is no longer behind.
        addProcessor<ZorvaneResultMessage>(ZorvaneResultMessage.TYPE, result => zorvaneModel.takenAhead.TryRemove(result.forMessage, out _));
    }

    protected override bool isPlayable(SpeculatedMove own) => zorvaneModel.canBeTaken(zorvaneModel.findCardPlace(own.card));

    protected override void rollbackSpeculatedMove(SpeculatedMove own) => zorvaneModel.addCardOnPlace(zorvaneModel.findCardPlace(own.card));

    protected override void prepare(LocalMission mission)
    {
        if (mission.objectives[0] is MissionZorvaneObjective { playSequence.tables: [var first, ..] })
        {
            zorvaneModel.announce(first);
        }
    }

    private void tableCards(ZorvaneTableCardsMove move)
    {
        zorvaneModel.setUpTable(move.table);
        // Must follow setUpTable(), which clears the taken places and lays out all cards.
        zorvaneModel.removeCardOnPlace(move.table.firstCardPlace);
        processDefault(move);
    }

    private void play(ZorvanePlayCardMove move)
    {
        // A card already shown has left the grid, and removing it twice would throw.
        if (!move.isShown)
        {
            zorvaneModel.removeCardOnPlace(move.cardPlace);
        }
        processDefault(move);
    }

    private void undo(ZorvaneUndoMove move)
    {
        zorvaneModel.addCardOnPlace(move.undoCardPlace);
        processDefault(move);
    }
}
