/*
 * Connects the moves of the puzzle with their processors and makes the moves that the table needs
 * by itself. Once a sequence is set and the game waits for its grid, the status check sends the
 * layout move after a pause. playComputerMove() asks a solver for the next step and sends it
 * through processMove().
 */
using core;

namespace zorvane;

/// <summary>The server of one table. It stands still until it is told which grids to play.</summary>
public class ZorvaneServerGame : CardServerGame
{
    private const int BEFORE_CARDS_MS = 1500;

    public ZorvaneServerGame(CardServerGameModel model, Config config, MessageSender sender, Timer timer) : base(model, config, sender, timer)
    {
        addProcessor(ZorvaneTableCardsMove.TYPE, new ZorvaneTableCardsMoveProcessor(this));
        addProcessor(ZorvanePlayCardMove.TYPE, new ZorvaneMoveProcessor<ZorvanePlayCardMove>(this, (game, move) => game.playCard(move)));
        addProcessor(ZorvaneUndoMove.TYPE, new ZorvaneMoveProcessor<ZorvaneUndoMove>(this, (game, move) => game.undo(move)));
        addProcessor(ZorvaneSetPlaySequenceMove.TYPE, new ZorvaneSetPlaySequenceMoveProcessor(this));
        addProcessor(ZorvaneMagicMove.TYPE, new ZorvaneMoveProcessor<ZorvaneMagicMove>(this, (game, move) => game.magicMove(move)));
    }

    public ZorvaneGame game => (ZorvaneGame)model.game;

    protected override bool checkForStatusGameSpecific()
    {
        if (game.zorvaneModel.playSequence == null)
        {
            // Without a sequence there is nothing to lay out, so the status isn't looked at.
            return true;
        }
        bool due = checkStatus(ZorvaneStatus.WAIT_TRANSFER_TABLE_CARDS) && checkLastTurnDiff(BEFORE_CARDS_MS);
        if (due)
        {
            processOwn(new ZorvaneTableCardsMove());
        }
        return due;
    }

    /// <summary>A grid that can't be solved is given up.</summary>
    public override void playComputerMove(int place, float skill, int senderId)
    {
        ZorvaneState state = game.zorvaneModel.zorvaneStatus().state!;
        // Needs a grid that is laid out, as the state is null before the first one. nextCard()
        // looks from the present position and not further back as hint() does, so a wrong way is
        // left by one undo a call.
        int next = new ZorvaneSolver(state.table).nextCard(state.taken, state.lastPlayedPlace());
        // When just the first card is taken and no winning line is found, nothing can be given
        // back and the game is finished.
        Move move = next != ZorvaneSolver.NO_PLACE ? new ZorvanePlayCardMove { place = place, cardPlace = next }
            : state.canUndo() ? new ZorvaneUndoMove { place = place }
            : new FinishGameMove();
        move.gameId = model.id;
        processMove(move, senderId);
    }
}
