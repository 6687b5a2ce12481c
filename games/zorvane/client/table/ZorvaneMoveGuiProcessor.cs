/*
 * Animates the puzzle's moves, which the constructor registers with the controller by type. Laying
 * out, playing and undoing first start the cards' flight and then end in processGeneral, which
 * handles the status of the move or, without one, only refreshes the table. processCardsOnTable
 * derives outlines, taps and lift from the valid cards of the model, so it has to run after the
 * model has changed. The hint on the table and the flag of the stopped clock outlast a single move
 * and are reset when a new grid is laid out.
 */
using System.Numerics;
using core;
using engine;
using zorvane;

namespace client;

/// <summary>Shows how a grid is laid out, taken card by card, and given back.</summary>
public class ZorvaneMoveGuiProcessor : GuiProcessor
{
    private const float CARD_SECONDS = 0.2f;
    private const float TO_PILE_SECONDS = 0.25f;
    private const float FIRST_CARD_SECONDS = 0.5f;
    private const float UNDO_SECONDS = 0.5f;
    private const float AFTER_MOVE_SECONDS = 0.2f;
    private const float BEFORE_CLOCK_SECONDS = 1;
    private const float LIFT_SECONDS = 0.1f;
    private const float PULSE_SECONDS = 0.15f;
    private const float PULSE_SCALE = 1.3f;
    private const int PULSES = 6;

    /// <summary>Of the card that a hint means; the others that fit glow golden.</summary>
    private static readonly Color ADVISED = Color.parse("#4FFF8C");

    private readonly ZorvaneClientModel zorvaneModel;
    private readonly GameGraphicsManager graphics;
    private readonly ClientSender clientSender;

    /// <summary>The last card has stopped the clock. It may still be refused.</summary>
    private bool isClockStopped;

    public ZorvaneMoveGuiProcessor(
        ZorvaneClientModel clientModel, GuiProcessorHelper services, GuiController controller, AnimationScheduler scheduler, GameGraphicsManager graphics,
        ClientSender clientSender) : base(clientModel, services, controller, scheduler)
    {
        (zorvaneModel, this.graphics, this.clientSender) = (clientModel, graphics, clientSender);
        controller.addProcessor<ZorvaneTableCardsMove>(ZorvaneTableCardsMove.TYPE, layOut);
        controller.addProcessor<ZorvanePlayCardMove>(ZorvanePlayCardMove.TYPE, play);
        controller.addProcessor<ZorvaneUndoMove>(ZorvaneUndoMove.TYPE, undo);
        controller.addProcessor<ZorvaneMagicMove>(ZorvaneMagicMove.TYPE, magicMove);
    }

    /// <summary>
    /// The cast holds because createGuiModel makes a ZorvaneGuiModel.
    /// </summary>
    private ZorvaneGuiModel table => (ZorvaneGuiModel)guiModel;

    /// <summary>Null while another table is in focus.</summary>
    private ZorvaneInGameMenu? menu => clientModel.active ? helper.inGameMenu.activePart as ZorvaneInGameMenu : null;

    protected override GuiModel createGuiModel() => new ZorvaneGuiModel(zorvaneModel, graphics, helper);
    protected override CardAnimations createCardAnimations() => new ZorvaneCardAnimations(table, scheduler);
    protected override List<string> validMoves() => zorvaneModel.validCards();

    /// <summary>There is nothing to count.</summary>
    protected override string? pointsOf(int seat) => null;

    /// <summary>The table waits for the grids of its level.</summary>
    public override void seated()
    {
        guiModel.timer.stop();
        guiModel.timer.reset();
        menu?.hideMessages();
        // An offline mission finds its grids in the local pool and sends them to the table itself.
        // Nothing is sent if the mission isn't found or its first objective is of another kind.
        if (clientModel is { isOffline: true, isMission: true }
            && helper.missionPool.findLocalMissionById(clientModel.missionId)?.objectives[0] is MissionZorvaneObjective objective)
        {
            clientSender.sendMessage(
                new ZorvaneSetPlaySequenceMove { gameId = clientModel.gameId, place = ownSeat, playSequence = objective.playSequence }, clientModel.serverId);
        }
    }

    public override void lookAtTable()
    {
        table.createBottomBoxSurface();
        // There are corners only once a board has been built; until then the general view of the
        // base class has to do.
        if (table.corners is { } corners)
        {
            ZorvaneCamera.lookAt(helper, corners, table.isPortrait);
            // Puts the cards on their places at once, with a duration of 0. Their rotation is left
            // alone, since ZorvaneCardAnimations would draw a new random one.
            cardAnimations.rescheduleBottomBox(table.bottomCards(), 0, 0, applyRotation: false);
        }
        else
        {
            base.lookAtTable();
        }
    }

    /// <summary>The own cards are those of the grid.</summary>
    public override void processCardsInHand(int seat, bool onTurn, float delay, float lag) => scheduler.scheduleAction(processCardsOnTable, delay);

    private void processCardsOnTable()
    {
        // Cards on the grid again after the last one had stopped the clock mean that the grid
        // isn't finished, so the clock goes on. The flag is cleared first, so that later refreshes
        // don't start it again.
        if (isClockStopped && zorvaneModel.bottomCards().size() > 0)
        {
            isClockStopped = false;
            guiModel.timer.start();
        }
        List<string> valid = validMoves();
        foreach (GuiCard card in table.bottomCards().cards)
        {
            // Outlines come before the two calls below the loop: allowTaps reads them to decide
            // which cards can be dropped, and the bottom box lifts the outlined ones.
            card.outlined = valid.Contains(card.hash);
            card.disabled = !card.outlined;
            // A hint marks its card only when nothing has to be given back any more. With undos at
            // 2 the card stays unmarked until two undos have brought the count to 0.
            card.isAdvised = table.hint is { undos: 0 } hint && hint.card == card.hash;
            if (card.isAdvised)
            {
                card.outlineIn(ADVISED);
            }
        }
        table.allowTaps();
        cardAnimations.rescheduleBottomBox(table.bottomCards(), LIFT_SECONDS, 0, applyRotation: false);
    }

    private void layOut(ZorvaneTableCardsMove move, float lag)
    {
        // The board must exist before the cards fly, because positionOf answers zero without one.
        table.createBottomBoxSurface();
        table.showStock();
        table.reorganizeTable();
        if (clientModel.active)
        {
            lookAtTable();
        }
        table.hint = null;
        isClockStopped = false;
        menu?.hideMessages();
        float duration = speedUp(lag);
        // Empty places get no card and no pause: the index that delays each card counts only the
        // real ones.
        string[] texts = [.. move.table.cards.Where(card => card != ZorvaneCard.EMPTY)];
        for (int i = 0; i < texts.Length; i++)
        {
            cardAnimations.turnUpCard(texts[i], duration, CARD_SECONDS * i);
        }
        // The last card starts at CARD_SECONDS * (n - 1), so one more step and a short rest
        // follow. Nine cards are laid after duration + 0.2 * 9 + 0.2, that is duration + 2
        // seconds.
        float laid = duration + CARD_SECONDS * texts.Length + AFTER_MOVE_SECONDS;
        scheduler.scheduleAction(() =>
        {
            // The stock is hidden before the first card goes to the pile. The other way round,
            // that card would be among those of the deal box and vanish with them.
            table.hideStock();
            toPile(move.table.cards[move.table.firstCardPlace], FIRST_CARD_SECONDS, null);
        }, laid);
        float ready = laid + FIRST_CARD_SECONDS;
        scheduler.scheduleAction(() =>
        {
            // Asked only when the time has come, as the status may have changed while the cards
            // were being laid out.
            if (status.waitingForMove())
            {
                guiModel.timer.start();
            }
        }, ready + BEFORE_CLOCK_SECONDS);
        processGeneral(move, ready, lag);
    }

    private void play(ZorvanePlayCardMove move, float lag)
    {
        float delay = 0;
        // A move that is already shown has had its flight, so it skips the animation and its delay
        // and only brings the status and the hint up to date.
        if (!move.isShown)
        {
            toPile(zorvaneModel.cardOnPlace(move.cardPlace), TO_PILE_SECONDS * speedUp(lag), "deal_card");
            delay = AFTER_MOVE_SECONDS;
            // whoever was quicker than the table goes on without a pause
            zorvaneModel.takenAhead.TryRemove(move.uuid, out _);
            processCardsOnTable();
        }
        if (zorvaneModel.bottomCards().size() == 0)
        {
            // it must not run out while the server hears of the last card
            guiModel.timer.stop();
            isClockStopped = true;
        }
        // A speculated move leaves the hint as it is. Only the move that isn't speculated counts,
        // so one card isn't counted twice.
        if (!move.speculated)
        {
            // whoever plays on first has one more to take back
            followHint(1);
        }
        processGeneral(move, delay, lag);
    }

    private void undo(ZorvaneUndoMove move, float lag)
    {
        cardAnimations.turnUpCard(zorvaneModel.cardOnPlace(move.undoCardPlace), UNDO_SECONDS, 0);
        // Only the player's own undo uses up the item and brings the hint one step nearer.
        if (ownSeat == move.place)
        {
            helper.boosterPayment.useTimedItem(helper.timedItems.zorvaneUndo());
            followHint(-1);
            helper.inGameMenu.update();
        }
        processGeneral(move, UNDO_SECONDS, lag);
    }

    /// <param name="more">Cards that must be taken back before the hint helps.</param>
    private void followHint(int more)
    {
        // A hint of (2, card) becomes 3 after a card is played and 1 after an undo. One that
        // stands at 0 has served its turn, so the next card or undo clears it.
        table.hint = table.hint is { undos: > 0 } hint ? (hint.undos + more, hint.card) : null;
        menu?.showMessages();
    }

    private void magicMove(ZorvaneMagicMove move, float lag)
    {
        string text = zorvaneModel.cardOnPlace(move.cardPlace);
        table.hint = (move.undos, text);
        menu?.showMessages();
        // The card is pointed out at once only if it can be taken now and still lies on the grid.
        // Otherwise the message of the menu has to say how many to give back, and
        // processCardsOnTable marks the card later.
        if (move.undos == 0 && table.bottomCards().findCardByHash(text) is { } card)
        {
            card.isAdvised = true;
            card.outlineIn(ADVISED);
            Tweens.scale(card.root, card.root.localScale * PULSE_SCALE, PULSE_SECONDS).pingPong(PULSES);
            Tweens.moveLocal(card.root, card.root.localPosition + Vector3.UnitY, PULSE_SECONDS).pingPong(PULSES);
        }
        helper.boosterPayment.useTimedItem(helper.timedItems.zorvaneMagicMove());
        helper.inGameMenu.update();
    }

    private void toPile(string text, float duration, string? sound)
    {
        // Does nothing if the card has left the grid already. Taps are switched off before the
        // flight, so that it can't be taken again on its way.
        if (table.bottomCards().findCardByHash(text) is { } card)
        {
            card.droppable = false;
            cardAnimations.putCardToPileBox(card, table.bottomCards(), table.dealCards(), duration, 0, sound);
        }
    }

    private void processGeneral(Move move, float delay, float lag)
    {
        if (move.status != null)
        {
            // before the cards can be taken: one that comes earlier than his turn would be ignored
            updatePlayerOnTurnMenu(move, delay);
            processStatus(delay, lag);
        }
        else
        {
            // Without a status there is nothing to wait for: the board is recolored now, and the
            // cards are refreshed through the scheduler without delay.
            guiModel.statusChanged();
            scheduler.scheduleAction(processCardsOnTable, 0);
        }
    }
}
