/*
 * Turns the moves of both seats into timed animations on the table. The constructor registers a
 * handler for a played card and one for a pass; both end in processGeneral, which adds the taking
 * and drawing when the move closed a trick. No step waits for the one before it: a running sum of
 * delays strings them together, so a changed duration shifts what comes after it. The status and
 * the menu of the player on turn follow at the final delay.
 */
using core;
using septica;

namespace client;

/// <summary>Shows the moves of the game.</summary>
public class SepticaMoveGuiProcessor : GuiProcessor
{
    private const float DROP_SECONDS = 0.7f;
    private const float ROW_SECONDS = 0.2f;

    /// <summary>The full trick is seen before it is taken.</summary>
    private const float BEFORE_TAKE_SECONDS = 0.3f;
    private const float TAKE_SECONDS = 0.7f;
    private const float DRAW_SECONDS = 0.7f;
    private const float SHORTEST_DRAW_SECONDS = 0.2f;
    private const string SOUND = "deal_card";

    private const float SUCCESS_SECONDS = 2;
    private const float FAILURE_SECONDS = 1.8f;

    private readonly GameGraphicsManager graphics;

    public SepticaMoveGuiProcessor(
        ClientModel clientModel, GuiProcessorHelper services, GuiController controller, AnimationScheduler scheduler, GameGraphicsManager graphics)
        : base(clientModel, services, controller, scheduler)
    {
        this.graphics = graphics;
        controller.addProcessor<SepticaDropCardMove>(SepticaDropCardMove.TYPE, dropCard);
        // A pass puts no card on the table, so its delay starts at 0.
        controller.addProcessor<SepticaDoNotPlayMove>(SepticaDoNotPlayMove.TYPE, (move, lag) => processGeneral(move, lag, 0));
    }

    protected override GuiModel createGuiModel() => new SepticaGuiModel(clientModel, graphics, helper);
    protected override CardAnimations createCardAnimations() => new SepticaCardAnimations(guiModel, scheduler);

    protected override List<string> validMoves() =>
        [.. SepticaClientModelUtil.validMoves(clientModel, status.playerOnTurn).Select(card => card.hash)];

    private void dropCard(SepticaDropCardMove move, float lag)
    {
        float delay = 0;
        if (!move.isShown)
        {
            delay = speedUp(lag) * DROP_SECONDS;
            GuiCard card = guiModel.playerCards(move.place).findOrFirstCard(move.card);
            // The lookup can fall back to another card of that hand, so the card takes the hash of
            // the move before it is animated.
            card.hash = move.card;
            card.droppable = false;
            cardAnimations.dropCard(card, move.place, delay, 0, null);
            processCardsInHand(move.place, onTurn: false, 0, lag);
            cardAnimations.rescheduleBottomBox(guiModel.bottomCards(), ROW_SECONDS, delay, applyRotation: true);
        }
        processGeneral(move, lag, delay);
    }

    /// <summary>If the move has ended it: the cards go to the taker, and both draw.</summary>
    private void processGeneral(SepticaMove move, float lag, float delay)
    {
        float pace = speedUp(lag);
        if (move.moveCardsToTakenBox is >= 0 and var taker)
        {
            // A card whose drop was only just scheduled is added by hand: with one card lying
            // there and an answer not yet shown, the trick is 2.
            int trick = guiModel.bottomCards().cards.Count + (move is SepticaDropCardMove { isShown: false } ? 1 : 0);
            delay += pace + BEFORE_TAKE_SECONDS;
            cardAnimations.takeTrick(guiModel.cardBox(CardBox.TAKEN_CARDS + taker)!, TAKE_SECONDS * pace, delay, SOUND);
            delay += TAKE_SECONDS * pace + CardAnimations.ANIMATION_DELAY_BETWEEN_CARDS * trick;
            // At a pace of 0.1 the draw would last 0.07 seconds, so the floor of 0.2 applies.
            float duration = Math.Max(DRAW_SECONDS * pace, SHORTEST_DRAW_SECONDS);
            cardAnimations.dealCards([.. move.dealtCards0], 0, duration, delay, SOUND);
            cardAnimations.dealCards([.. move.dealtCards1], 1, duration, delay, SOUND);
            scheduler.scheduleAction(() =>
            {
                guiModel.playerInfos[taker].animal?.show("Success", SUCCESS_SECONDS);
                guiModel.playerInfos[1 - taker].animal?.show("Failure", FAILURE_SECONDS);
            }, delay);
            // Both seats start to draw at the same moment and get equally many cards, so the count
            // of seat 0 gives the time for both.
            delay += duration + CardAnimations.ANIMATION_DELAY_BETWEEN_CARDS * move.dealtCards0.Count;
        }
        if (move.status != null)
        {
            processStatus(delay, 0);
            updatePlayerOnTurnMenu(move, delay);
        }
    }
}
