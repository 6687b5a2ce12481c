/*
 * Turns each move into a timed chain of animations, sounds and button changes. The constructor
 * registers a handler for each move type, which plays what is particular to its move and passes
 * the time needed to processGeneral as delay. There delay grows with a refill of the stock and
 * with each draw, and the turn and the status follow at its end. The client model has taken in the
 * move before, so its hand sizes and player on turn are those after the move, while the cards in
 * guiModel still have to be moved here.
 */
using core;
using crazyeights;

namespace client;

/// <summary>Shows the moves of both games.</summary>
public class CrazyEightsMoveGuiProcessor : GuiProcessor
{
    private const float DROP_SECONDS = 0.8f;
    private const float DRAW_SECONDS = 0.7f;
    private const float SHORTEST_SECONDS = 0.2f;
    private const float REFILL_SECONDS = 0.3f;
    private const float AFTER_REFILL_SECONDS = 0.5f;
    private const float AFTER_MOVE_SECONDS = 0.1f;
    private const float ON_TURN_EARLIER = 0.3f;
    private const float LAST_CARD_SECONDS = 0.5f;
    private const float SUCCESS_SECONDS = 2;
    private const float FAILURE_SECONDS = 1.8f;
    private const int DRAW_FIVE = 5;

    /// <summary>
    /// Numbers without an entry have no sound; soundOf gives null for them.
    /// </summary>
    private static readonly Dictionary<int, string> sounds = new()
    {
        [CrazyEightsCard.DRAW_TWO_NUMBER] = "draw2", [CrazyEightsCard.REVERSE_NUMBER] = "reverse",
        [CrazyEightsCard.SKIP_NUMBER] = "skip", [CrazyEightsCard.WILD_FOUR_NUMBER] = "wild4",
        [CrazyEightsCard.WILD_COLOR_NUMBER] = "wild4", [CrazyEightsCard.SUPER_WILD_COLOR_NUMBER] = "wild4",
        [CrazyEightsCard.SUPER_WILD_DRAW_TWO_NUMBER] = "wild4",
    };

    /// <summary>
    /// Set after the base constructor has run; createGuiModel would pass on null if it were called
    /// before.
    /// </summary>
    private readonly GameGraphicsManager graphics;

    public CrazyEightsMoveGuiProcessor(
        ClientModel clientModel, GuiProcessorHelper services, GuiController controller, AnimationScheduler scheduler, GameGraphicsManager graphics)
        : base(clientModel, services, controller, scheduler)
    {
        this.graphics = graphics;
        controller.addProcessor<CrazyEightsDropCardMove>(CrazyEightsDropCardMove.TYPE, dropCard);
        controller.addProcessor<CrazyEightsDrawCardMove>(CrazyEightsDrawCardMove.TYPE, drawCard);
        controller.addProcessor<CrazyEightsPassMove>(CrazyEightsPassMove.TYPE, (move, _) => processGeneral(move, 0, 0));
        controller.addProcessor<CrazyEightsFirstCardMove>(CrazyEightsFirstCardMove.TYPE, firstCard);
    }

    private CrazyEightsStatus crazyEightsStatus => (CrazyEightsStatus)clientModel.status!;
    /// <summary>
    /// Null while the active part of the menu is of another kind, hence the conditional calls.
    /// </summary>
    private CrazyEightsInGameHandler? buttons => helper.inGameMenu.activePart as CrazyEightsInGameHandler;

    protected override GuiModel createGuiModel() => new CrazyEightsGuiModel(clientModel, graphics, helper);
    protected override CardAnimations createCardAnimations() => new CrazyEightsCardAnimations(guiModel, scheduler);

    protected override List<string> validMoves()
    {
        CrazyEightsStatus status = crazyEightsStatus;
        // OfType drops the cards for which parse gives null, so the rules see known cards alone.
        List<CrazyEightsCard> hand =
            [.. clientModel.playerCards(status.playerOnTurn).cards.Select(CrazyEightsCard.parse).OfType<CrazyEightsCard>()];
        return [.. CrazyEightsGameUtil.validDrops(hand, status.bottomCard, status.currentColor, status.stackedCards > 0,
            ((CrazyEightsSettings)clientModel.settings).boostersEnabled).Select(card => card.hash)];
    }

    public override IEnumerable<string> changedRules(ModifyGameMove move, CardSettings settings)
    {
        if (move.gameRulesChanged && settings is CrazyEightsSettings rules)
        {
            yield return rules.stackCards ? "message.stacking_enabled" : "message.stacking_disabled";
        }
    }

    private void dropCard(CrazyEightsDropCardMove move, float lag)
    {
        float delay = move.isShown ? 0 : throwCard(move, lag);
        // A speculated move isn't confirmed yet: the own hand is greyed, while payment and cheers
        // wait for the move that reaches finishMove.
        if (move.speculated)
        {
            processCardsInHand(move.place, onTurn: false, 0, 0);
        }
        else
        {
            finishMove(move, move.place == ownSeat);
        }
        processGeneral(move, delay + AFTER_MOVE_SECONDS, lag);
    }

    private float throwCard(CrazyEightsDropCardMove move, float lag)
    {
        float duration = speedUp(lag) * DROP_SECONDS;
        GuiCardBox hand = guiModel.playerCards(move.place);
        bool isBooster = CrazyEightsCard.isCardSuperWild(move.card);
        // The thrown card still counts here: 2 means that one will be left, 1 that this is the
        // last. A booster doesn't come from the hand, so it keeps its own sound.
        string? sound = isBooster ? soundOf(move.card) : hand.cards.Count switch { 2 => "horn", 1 => "last_drop", _ => soundOf(move.card) };
        GuiCard card = isBooster ? cardAnimations.extraCard(move.card) : hand.findOrFirstCard(move.card);
        // The card found may be another than the one played, such as a hidden one, so it takes on
        // the hash that must show on the pile.
        card.hash = move.card;
        card.droppable = false;
        cardAnimations.dropCard(card, move.place, duration, 0, sound);
        return duration;
    }

    private static string? soundOf(string card) => sounds.GetValueOrDefault(CrazyEightsCard.numberOf(card));

    /// <summary>Boosters are paid only now that the server has agreed.</summary>
    private void finishMove(CrazyEightsDropCardMove move, bool own)
    {
        if (own && CrazyEightsCard.isCardSuperWild(move.card))
        {
            helper.boosterPayment.useTimedItem(CrazyEightsCard.isSuperWildDrawTwo(move.card)
                ? helper.timedItems.crazyEightsSuperWildTwo()
                : helper.timedItems.crazyEightsSuperWildColor());
        }
        // The model's hand is already without the card: a size of 1 here is the case that
        // throwCard meets with a count of 2.
        if (CrazyEightsCard.isStackingCard(move.card) || CrazyEightsCard.isSuperWildDrawTwo(move.card)
            || clientModel.playerCards(move.place).size() == 1)
        {
            guiModel.playerInfos[move.place].animal?.show("Success", SUCCESS_SECONDS);
        }
        if (!own && clientModel.playerCards(move.place).size() == 1)
        {
            scheduler.scheduleAction(() => seats.pulseHand(move.place), LAST_CARD_SECONDS);
        }
        // The turn has already passed over the skipped player, so he is the one before: if seat 0
        // of 4 skips in rising order, seat 2 is on turn and seat 1 shows the failure. A negative
        // playerOnTurn has no one before it.
        if (CrazyEightsCard.isSkip(move.card) && status.playerOnTurn >= 0)
        {
            guiModel.playerInfos[CrazyEightsGameUtil.getPrevPlayerOnTurn(status)].animal?.show("Failure", FAILURE_SECONDS);
        }
    }

    private void drawCard(CrazyEightsDrawCardMove move, float lag)
    {
        if (move.place == ownSeat)
        {
            // Hand and buttons are shut before the animation, so that nothing more is pressed
            // meanwhile; processGeneral settles what comes next.
            processCardsInHand(move.place, onTurn: false, 0, 0);
            buttons?.hideButtons();
            if (move.numCards == DRAW_FIVE)
            {
                helper.boosterPayment.useTimedItem(helper.timedItems.crazyEightsDraw5());
            }
        }
        processGeneral(move, 0, lag);
    }

    private void firstCard(CrazyEightsFirstCardMove move, float lag)
    {
        float duration = speedUp(lag);
        cardAnimations.turnUpCard(move.card, duration, 0);
        // The lag is spent on turning up the card; with 0 the draws run at the pace for no lag.
        processGeneral(move, duration, 0);
    }

    /// <summary>What follows the move's own animation: a new stock, what was drawn, and whose turn it is.</summary>
    private void processGeneral(CrazyEightsMove move, float delay, float lag)
    {
        // The refill takes 0.3 seconds and what follows waits 0.5, which leaves a gap of 0.2.
        if (move.addToDealBox.Count > 0)
        {
            cardAnimations.refillStock(move.addToDealBox.Count, REFILL_SECONDS, delay);
            delay += AFTER_REFILL_SECONDS;
        }
        if (move.draws.Count > 0)
        {
            // the colour comes with the card, not after all have drawn for it
            scheduler.scheduleAction(guiModel.statusChanged, delay);
        }
        float duration = Math.Max(speedUp(lag) * DRAW_SECONDS, SHORTEST_SECONDS);
        // Draws overlap: the next sets off after half a duration, but at least 0.2 seconds, and
        // the last is waited for in full. Two draws of one card at 0.7 seconds start at 0 and 0.35
        // and end at 1.05; further cards add their gaps.
        for (int i = 0; i < move.draws.Count; i++)
        {
            showDraw(move.draws[i], duration, delay);
            delay += i == move.draws.Count - 1 ? duration : Math.Max(duration / 2, SHORTEST_SECONDS);
            // a card that sets off after the turn has begun couldn't be played
            delay += CardAnimations.ANIMATION_DELAY_BETWEEN_CARDS * Math.Max(0, move.draws[i].cards.Count - 1);
        }
        if (move.status != null)
        {
            // The menu comes 0.3 seconds before the chain ends, or at once if less is left.
            updatePlayerOnTurnMenu(move, Math.Max(0, delay - ON_TURN_EARLIER));
            processStatus(delay, lag);
        }
        else if (move.place == ownSeat && ownSeat >= 0)
        {
            // greyed as long as a colour must be chosen; other cards are confirmed at once
            bool waits = move is CrazyEightsDropCardMove drop && CrazyEightsCard.changesColor(drop.card);
            processCardsInHand(ownSeat, waits, delay, lag);
        }
        helper.shieldService.check();
        helper.inGameMenu.update();
    }

    private void showDraw(CrazyEightsDraw draw, float duration, float delay)
    {
        if (draw.cards.Count > 0)
        {
            cardAnimations.dealCards([.. draw.cards], draw.drawer, duration, delay, "draw_card");
            scheduler.scheduleAction(() => guiModel.playerInfos[draw.drawer].animal?.show("Failure", FAILURE_SECONDS), delay);
        }
        // Checked apart from the cards, since one draw can have both. The shield service is told
        // at once, while the picture waits for its delay.
        if (draw.shield > 0)
        {
            if (draw.drawer == ownSeat)
            {
                helper.shieldService.use(draw.shield);
                scheduler.scheduleAction(() => seats.shieldOwnCards(draw.shield, draw.drawer, duration), delay);
            }
            else
            {
                scheduler.scheduleAction(() => seats.shieldFromCards(draw.shield, draw.drawer, duration), delay);
            }
        }
    }
}
