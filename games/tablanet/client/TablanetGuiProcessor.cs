/*
 * Animates the three Tablanet moves at the table. The constructor binds a handler to each move
 * type; a handler starts the card animations, then calls showStatus with their total length, so
 * that status and menu change only when the cards have arrived. The model and the animations come
 * from the two create methods.
 */
using core;
using tablanet;

namespace client;

/// <summary>Shows the moves of the game.</summary>
public class TablanetGuiProcessor : GuiProcessor
{
    private const float DROP_SECONDS = 1;
    private const float FIRST_CARDS_SECONDS = 2;
    private const float HOLD_UP_SECONDS = 1.5f;
    private const float HELD_SECONDS = 1;
    private const float PILE_SECONDS = 2;

    public TablanetGuiProcessor(ClientModel clientModel, TableServices services, GuiController controller, AnimationScheduler scheduler)
        : base(clientModel, services, controller, scheduler)
    {
        controller.add<TablanetFirstFourCardsMove>(TablanetFirstFourCardsMove.TYPE, layFirstCards);
        controller.add<TablanetDropCardMove>(TablanetDropCardMove.TYPE, dropCard);
        controller.add<TablanetTakeCardsMove>(TablanetTakeCardsMove.TYPE, takeCards);
    }

    protected override GuiModel createGuiModel() =>
        new TablanetGuiModel(clientModel, new DeckGraphics(TablanetModelConfig.TYPE, TablanetModelUtil.loadCards), services);

    /// <summary>
    /// takeCards casts to this type, so another kind of animation here would make the cast throw.
    /// </summary>
    protected override CardAnimations createCardAnimations() => new TablanetCardAnimations(guiModel, scheduler);

    /// <summary>Every card can be laid on the table.</summary>
    protected override List<string> validMoves() => [.. clientModel.playerCards(status.playerOnTurn).cards];

    private void layFirstCards(TablanetFirstFourCardsMove move, float lag)
    {
        // A card turns for two steps and starts one step after the last, so n cards need n + 1
        // steps. Four cards give steps of 0.4 seconds: the last starts at 1.2 and ends at 2.
        float apart = FIRST_CARDS_SECONDS / (move.cards.Count + 1);
        for (int i = 0; i < move.cards.Count; i++)
        {
            cards.turnUpCard(move.cards[i], 2 * apart, apart * i);
        }
        showStatus(move, FIRST_CARDS_SECONDS);
    }

    private void dropCard(TablanetDropCardMove move, float lag)
    {
        GuiCard card = guiModel.playerCards(move.place).findOrFirstCard(move.card);
        // The card found may be a hidden one, so it gets the name of the card played before it is
        // shown.
        card.hash = move.card;
        cards.dropCard(card, move.place, DROP_SECONDS, 0, null);
        showStatus(move, DROP_SECONDS);
    }

    private void takeCards(TablanetTakeCardsMove move, float lag)
    {
        GuiCardBox hand = guiModel.playerCards(move.place);
        // Names with no card on the table are dropped here, so the animation gets no nulls.
        List<GuiCard[]> groups = [.. move.takenCards.Select(group => group.Select(guiModel.bottomCards().findCardByHash).OfType<GuiCard>().ToArray())];
        ((TablanetCardAnimations)cards).takeCards(hand.findOrFirstCard(move.takingCard), groups, hand,
            guiModel.cardBox(CardBox.TAKEN_CARDS + status.result.findTeam(move.place))!, HOLD_UP_SECONDS, HELD_SECONDS, PILE_SECONDS);
        cards.rescheduleHand(hand, move.place, DROP_SECONDS, CardAnimations.SECONDS_BETWEEN_CARDS);
        showStatus(move, HOLD_UP_SECONDS + HELD_SECONDS + PILE_SECONDS);
    }

    private void showStatus(Move move, float delay)
    {
        // A move without a status only animates its cards; neither status nor menu is touched.
        if (move.status != null)
        {
            processStatus(delay, 0);
            updatePlayerOnTurnMenu(move, delay);
        }
    }
}
