/*
 * Plays the Spades moves on the table. The constructor registers a handler for each move type; a
 * handler starts its animations, works out when the table is free again and passes that delay to
 * processGeneral, which brings in the new status and the menu. A speculated card is only thrown,
 * while payment, pet reactions and the taking of the trick wait for a move that is not speculated.
 * Durations of flights are scaled by speedUp(lag).
 */
using core;
using spades;

namespace client;

/// <summary>Shows the moves of the game.</summary>
public class SpadesMoveGuiProcessor : GuiProcessor
{
    private const float BID_SECONDS = 0.5f;
    private const float DROP_SECONDS = 0.6f;
    private const float TAKE_SECONDS = 0.5f;
    private const float BREAK_SECONDS = 0.5f;

    /// <summary>The full trick is seen before it is taken.</summary>
    private const float BEFORE_TAKE_SECONDS = 0.8f;
    private const float AFTER_TAKE_SECONDS = 0.5f;
    private const float SPREAD_SECONDS = 0.3f;

    private const string SUCCESS = "Success";
    private const float SUCCESS_SECONDS = 2;
    private const float FAILURE_SECONDS = 1.8f;

    private readonly GameGraphicsManager graphics;
    private readonly SeenHands seenHands;

    public SpadesMoveGuiProcessor(
        ClientModel clientModel, GuiProcessorHelper services, GuiController controller, AnimationScheduler scheduler, GameGraphicsManager graphics,
        SeenHands seenHands)
        : base(clientModel, services, controller, scheduler)
    {
        (this.graphics, this.seenHands) = (graphics, seenHands);
        controller.addProcessor<SpadesBidMove>(SpadesBidMove.TYPE, bid);
        controller.addProcessor<SpadesDropCardMove>(SpadesDropCardMove.TYPE, dropCard);
        controller.addProcessor<SpadesBreakTheSpadesMove>(SpadesBreakTheSpadesMove.TYPE, breakTheSpades);
        controller.addProcessor<SpadesRoundsMove>(SpadesRoundsMove.TYPE, (_, _) => processPoints());
        // The hands are shown only while the Spades menu is the active part; otherwise the answer
        // is dropped.
        controller.addProcessor<SpadesHandsMove>(SpadesHandsMove.TYPE, (move, _) => (services.inGameMenu.activePart as SpadesInGameMenu)?.displayHands(move));
    }

    private SpadesStatus spadesStatus => (SpadesStatus)status;
    private SpadesGuiModel table => (SpadesGuiModel)guiModel;
    /// <summary>
    /// Set by createCardAnimations, so no handler may use it before that has run.
    /// </summary>
    private SpadesCardAnimations trick => table.cardAnimations!;

    protected override GuiModel createGuiModel() => new SpadesGuiModel(clientModel, graphics, helper, seenHands);
    /// <summary>
    /// Also kept on the table, whose statusChanged outlines the winning card through it.
    /// </summary>
    protected override CardAnimations createCardAnimations() => table.cardAnimations = new SpadesCardAnimations(table, scheduler);

    /// <summary>
    /// The rules work on Card objects, so hands and trick are parsed first, which drops hidden
    /// cards, and the result goes back to hashes.
    /// </summary>
    protected override List<string> validMoves() => [.. SpadesGameUtil.validMoves(
        SpadesClientModelUtil.parse(clientModel.playerCards(status.playerOnTurn).cards),
        SpadesClientModelUtil.parse(clientModel.bottomCards().cards), spadesStatus).Select(card => card.hash)];

    /// <summary>Nothing can be played before all have bid, and nothing is greyed for it.</summary>
    public override void processCardsInHand(int seat, bool onTurn, float delay, float lag) =>
        base.processCardsInHand(seat, onTurn && status.gameStatus == CardStatus.WAIT_FOR_MOVE, delay, lag);

    /// <summary>The tricks taken, and the bid.</summary>
    protected override string? pointsOf(int seat) =>
        ((SpadesSettings)clientModel.settings).bidEnabled && spadesStatus.spadesResult().currentRound.takesAndBid(seat) is { Length: > 0 } text ? text : null;

    /// <summary>From no seat at all the server tells that the bidding is open.</summary>
    private void bid(SpadesBidMove move, float lag)
    {
        // The test for a seat comes first: a move from place -1 could otherwise match a viewer
        // without a seat and reveal cards.
        if (move.place >= 0 && move.place == ownSeat)
        {
            table.showOwnCards();
        }
        else if (move.place >= 0)
        {
            helper.audioManager.playSound(table.playerCards(move.place), "gui_click");
        }
        processGeneral(move, speedUp(lag) * BID_SECONDS);
    }

    private void dropCard(SpadesDropCardMove move, float lag)
    {
        // A card that is already shown lies in the trick, so nothing is thrown and the rest starts
        // at once.
        float delay = move.isShown ? 0 : throwCard(move, lag);
        if (!move.speculated)
        {
            payBooster(move);
            // Waits for the card to land, so that the pets don't react to a card still in the air.
            scheduler.scheduleAction(() => react(move.animalReactions), delay);
            delay = takeCardsIfNeeded(move.cardsTaker, lag, delay);
        }
        processGeneral(move, delay);
    }

    private float throwCard(SpadesDropCardMove move, float lag)
    {
        float duration = speedUp(lag) * DROP_SECONDS;
        GuiCard card = table.playerCards(move.place).findOrFirstCard(move.card);
        // For another player's hidden hand this may be just the first card. It gets the played
        // card's hash here, before the outline below looks for the winner by hash.
        card.hash = move.card;
        if (move.superCard.Length > 0)
        {
            card.disguise(move.superCard);
        }
        card.droppable = false;
        cardAnimations.dropCard(card, move.place, duration, 0, move.spadeBroken ? "glass_break" : move.superCard.Length > 0 ? "wild4" : null);
        // The winner is marked only when the card has landed.
        trick.outlineStrongestCard(duration);
        if (move.spadeBroken)
        {
            trick.displayBrokenGlass(duration);
        }
        // Takes the hand off turn at once, without waiting for the new status.
        processCardsInHand(move.place, onTurn: false, 0, 0);
        return duration;
    }

    /// <summary>Gives the time at which the table is free again.</summary>
    private float takeCardsIfNeeded(int taker, float lag, float delay)
    {
        if (taker < 0)
        {
            return delay;
        }
        float duration = speedUp(lag) * TAKE_SECONDS;
        // Where speedUp gives 1 and delay is 0.6, this is 0.6 + 0.8 + 0.5 = 1.9 seconds plus one
        // gap for each of the four cards. Spreading earlier would move cards that are still flying
        // to the pile.
        float landed = delay + BEFORE_TAKE_SECONDS + duration + CardAnimations.ANIMATION_DELAY_BETWEEN_CARDS * SpadesModelConfig.SEATS;
        cardAnimations.takeTrick(table.cardBox(CardBox.TAKEN_CARDS + taker)!, duration, delay + BEFORE_TAKE_SECONDS, "deal_card");
        scheduler.scheduleAction(() => table.spreadTricks(taker, SPREAD_SECONDS), landed);
        // Does not wait for the gaps between cards or for the spreading, and its pauses are not
        // scaled by lag.
        return delay + BEFORE_TAKE_SECONDS + AFTER_TAKE_SECONDS;
    }

    /// <summary>Only now that the server has agreed.</summary>
    private void payBooster(SpadesDropCardMove move)
    {
        // Other players' super cards pass through here too, but only the own one uses up an item.
        if (move.place == ownSeat && move.superCard.Length > 0)
        {
            helper.boosterPayment.useTimedItem(move.superCard == SpadesDropCardMove.SUPER_ACE
                ? helper.timedItems.spadesSuperAce()
                : helper.timedItems.spadesSuperTwo());
        }
    }

    private void react(Dictionary<int, string> reactions)
    {
        foreach ((int seat, string reaction) in reactions)
        {
            // A seat without an animal is skipped.
            table.playerInfos[seat].animal?.show(reaction, reaction == SUCCESS ? SUCCESS_SECONDS : FAILURE_SECONDS);
        }
    }

    private void breakTheSpades(SpadesBreakTheSpadesMove move, float lag)
    {
        float duration = speedUp(lag) * BREAK_SECONDS;
        trick.dropBreakTheSpades(move.place, duration, 0);
        // The glass breaks at the moment the sign reaches the middle.
        trick.displayBrokenGlass(duration);
        processGeneral(move, duration);
    }

    private void processGeneral(SpadesMove move, float delay)
    {
        // A move without a status leaves turn and table state alone, but the menu is still
        // refreshed.
        if (move.status != null)
        {
            processStatus(delay, 0);
            // a card that can be picked up must be taken from the player too
            updatePlayerOnTurnMenu(move, delay);
        }
        helper.inGameMenu.update();
    }
}
