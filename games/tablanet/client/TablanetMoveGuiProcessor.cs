/*
 * Plays the three Tablanet moves as animations and delays the new status until they are over.
 * Handlers bound in the constructor look up the cards in the GUI model, hand them to the
 * animations and end in processGeneral, which gets the same seconds that the animation was given.
 */
using core;
using tablanet;

namespace client;

/// <summary>Shows the moves of the game.</summary>
public class TablanetMoveGuiProcessor : GuiProcessor
{
    private const float DROP_SECONDS = 1;
    private const float FIRST_CARDS_SECONDS = 2;
    private const float HOLD_UP_SECONDS = 1.5f;
    private const float HELD_SECONDS = 1;
    private const float PILE_SECONDS = 2;

    public TablanetMoveGuiProcessor(ClientModel clientModel, GuiProcessorHelper services, GuiController controller, AnimationScheduler scheduler)
        : base(clientModel, services, controller, scheduler)
    {
        controller.addProcessor<TablanetFirstFourCardsMove>(TablanetFirstFourCardsMove.TYPE, layFirstCards);
        controller.addProcessor<TablanetDropCardMove>(TablanetDropCardMove.TYPE, dropCard);
        controller.addProcessor<TablanetTakeCardsMove>(TablanetTakeCardsMove.TYPE, takeCards);
    }

    protected override GuiModel createGuiModel() =>
        new TablanetGuiModel(clientModel, new DeckGraphics(TablanetModelConfig.TYPE, TablanetModelUtil.loadCards), helper);

    /// <summary>
    /// The cast in takeCards relies on this type.
    /// </summary>
    protected override CardAnimations createCardAnimations() => new TablanetCardAnimations(guiModel, scheduler);

    /// <summary>Every card can be laid on the table.</summary>
    protected override List<string> validMoves() => [.. clientModel.playerCards(status.playerOnTurn).cards];

    private void layFirstCards(TablanetFirstFourCardsMove move, float lag)
    {
        // Turns overlap by half: each lasts two steps and the next begins after one. With four
        // cards a step is 2 / 5 = 0.4 seconds, so the last turn runs from 1.2 to 2, just when the
        // status follows.
        float apart = FIRST_CARDS_SECONDS / (move.cards.Count + 1);
        for (int i = 0; i < move.cards.Count; i++)
        {
            cardAnimations.turnUpCard(move.cards[i], 2 * apart, apart * i);
        }
        processGeneral(move, FIRST_CARDS_SECONDS);
    }

    private void dropCard(TablanetDropCardMove move, float lag)
    {
        GuiCard card = guiModel.playerCards(move.place).findOrFirstCard(move.card);
        // In a hidden hand the card found may not bear the played name yet; without this line it
        // would be dropped under its old one.
        card.hash = move.card;
        cardAnimations.dropCard(card, move.place, DROP_SECONDS, 0, null);
        processGeneral(move, DROP_SECONDS);
    }

    private void takeCards(TablanetTakeCardsMove move, float lag)
    {
        GuiCardBox hand = guiModel.playerCards(move.place);
        // Keeps the grouping of the move, because the groups are held up with gaps between them;
        // names not found on the table fall out.
        List<GuiCard[]> groups = [.. move.takenCards.Select(group => group.Select(guiModel.bottomCards().findCardByHash).OfType<GuiCard>().ToArray())];
        ((TablanetCardAnimations)cardAnimations).takeCards(hand.findOrFirstCard(move.takingCard), groups, hand,
            guiModel.cardBox(CardBox.TAKEN_CARDS + status.result.findTeam(move.place))!, HOLD_UP_SECONDS, HELD_SECONDS, PILE_SECONDS);
        cardAnimations.rescheduleHand(hand, move.place, DROP_SECONDS, CardAnimations.ANIMATION_DELAY_BETWEEN_CARDS);
        // Held up, shown and sent to the pile: 1.5 + 1 + 2 = 4.5 seconds before the status
        // changes.
        processGeneral(move, HOLD_UP_SECONDS + HELD_SECONDS + PILE_SECONDS);
    }

    private void processGeneral(Move move, float delay)
    {
        // Without a status there is nothing to show after the animation.
        if (move.status != null)
        {
            processStatus(delay, 0);
            updatePlayerOnTurnMenu(move, delay);
        }
    }
}
