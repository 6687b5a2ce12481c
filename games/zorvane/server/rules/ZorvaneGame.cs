/*
 * Plays one grid from its check to its last card. begin() moves the sequence on and tests the next
 * grid, transferTableCards() lays it out and creates the state, and from then on playCard() and
 * undo() change that state while magicMove() just reads it. The status keeps this order: the
 * layout needs WAIT_TRANSFER_TABLE_CARDS, the others WAIT_FOR_MOVE. A successful layout, card or
 * undo ends in played(), which chooses the next status.
 */
using core;

namespace zorvane;

/// <summary>The rules at one table: one player takes the cards of a grid, one after the other.</summary>
public class ZorvaneGame(ZorvaneModel tableModel) : CardGame(tableModel)
{
    private static readonly Logger logger = new("ZorvaneGame");

    /// <summary>The grid of this game; the table may already have been told of others.</summary>
    private ZorvaneTableModel grid = new();
    private ZorvaneTable? table;

    public ZorvaneModel zorvaneModel { get; } = tableModel;
    private ZorvaneStatus status => zorvaneModel.zorvaneStatus();

    /// <summary>A sequence whose next grid can't be played counts as none.</summary>
    protected override bool begin()
    {
        try
        {
            if (zorvaneModel.playSequence is not { tables.Count: > 0 } sequence)
            {
                throw new FormatException("there is no grid to play");
            }
            // The sequence moves on before the grid is tested; of three grids, 2 is followed by 0.
            // If the test throws, grid and table keep their former values, as both are assigned
            // after it.
            sequence.activateNextTable();
            (grid, table) = (sequence.currentTable(), new ZorvaneTable(sequence.currentTable(), model.cardSet()));
        }
        catch (FormatException reason)
        {
            logger.e(reason.Message);
            zorvaneModel.playSequence = null;
            return false;
        }
        model.clearAllBoxes();
        model.cardSet().putCardsToCardBox(model.dealCards());
        (status.playerOnTurn, status.gameStatus) = (0, ZorvaneStatus.WAIT_TRANSFER_TABLE_CARDS);
        return true;
    }

    /// <summary>Lays the grid out and takes its first card.</summary>
    public ZorvaneResultMessage transferTableCards(ZorvaneTableCardsMove move)
    {
        if (!checkStatus(ZorvaneStatus.WAIT_TRANSFER_TABLE_CARDS) || table == null)
        {
            return new ZorvaneResultMessage(ResultCode.ERROR, move.uuid);
        }
        model.dealCards().clear();
        model.bottomCards().clear();
        // Empty places go in as cards too, so the cards keep the order of their places.
        model.bottomCards().addAll([.. table.cards]);
        // Must come before played(), which reads the state. The constructor already takes the
        // first card.
        status.state = new ZorvaneState(table);
        move.table = grid;
        return played(move);
    }

    public ZorvaneResultMessage playCard(ZorvanePlayCardMove move)
    {
        int code = move.cardPlace < 0 ? ResultCode.ERROR : checkInitialValidMove(move, CardStatus.WAIT_FOR_MOVE);
        if (code == ResultCode.SUCCESS)
        {
            // In a grid of 9 places, place 9 is an ERROR; place 8 without a taken neighbour is an
            // ILLEGAL_MOVE and leaves the state as it was.
            code = move.cardPlace >= status.state!.table.cards.Length ? ResultCode.ERROR
                : status.state.play(move.cardPlace) ? ResultCode.SUCCESS : ResultCode.ILLEGAL_MOVE;
        }
        return code == ResultCode.SUCCESS ? played(move) : new ZorvaneResultMessage(code, move.uuid);
    }

    public ZorvaneResultMessage undo(ZorvaneUndoMove move)
    {
        int code = checkInitialValidMove(move, CardStatus.WAIT_FOR_MOVE);
        if (code == ResultCode.SUCCESS && !status.state!.canUndo())
        {
            code = ResultCode.ILLEGAL_MOVE;
        }
        if (code != ResultCode.SUCCESS)
        {
            return new ZorvaneResultMessage(code, move.uuid);
        }
        // Read before undo() removes it: after the places 4, 5, 8 the move reports 8 as given back
        // and 5 as the last.
        move.undoCardPlace = status.state!.lastPlayedPlace();
        move.prevCardPlace = status.state.undo();
        return played(move);
    }

    /// <summary>Finds the next card of a winning line, after as many steps back as it needs.</summary>
    public ZorvaneResultMessage magicMove(ZorvaneMagicMove move)
    {
        if (!checkStatus(CardStatus.WAIT_FOR_MOVE))
        {
            return new ZorvaneResultMessage(ResultCode.ERROR, move.uuid);
        }
        (move.cardPlace, move.undos) = new ZorvaneSolver(status.state!.table).hint(status.state);
        return new ZorvaneResultMessage(move.cardPlace != ZorvaneSolver.NO_PLACE ? ResultCode.SUCCESS : ResultCode.ERROR, move.uuid);
    }

    private ZorvaneResultMessage played(ZorvaneMove move)
    {
        // A grid of a single card is solved as soon as it is laid out.
        status.gameStatus = status.state!.isSolved() ? CardStatus.WAIT_FOR_FINISH : CardStatus.WAIT_FOR_MOVE;
        status.updateStatus();
        return new ZorvaneResultMessage(ResultCode.SUCCESS, move.uuid);
    }
}
