/*
 * Provides a small card game for tests: its moves, a processor that applies them to the client
 * model, and a GUI processor that animates them. Playing moves a card from a hand to the bottom
 * box, and taking moves the whole bottom box to the taken pile of a seat. Both sides name that
 * pile alike, as CardBox.TAKEN_CARDS plus the seat.
 */
using System.Numerics;
using client;
using core;

namespace tests;

/// <summary>The table of a game that lays its cards beside each other and has piles of taken cards; nobody plays it.</summary>
public class TrickTable : GuiProcessor
{
    public const string TYPE = "trick";
    public const int PLAY = 9001;
    public const int TAKE = 9002;
    public const float APART = 3;

    private readonly GameGraphicsManager graphics;

    public TrickTable(
        ClientModel clientModel, GuiProcessorHelper services, GuiController controller, AnimationScheduler scheduler, GameGraphicsManager graphics)
        : base(clientModel, services, controller, scheduler)
    {
        this.graphics = graphics;
        controller.addProcessor<PlayMove>(PLAY, (move, _) =>
        {
            // A move marked as shown gets no second animation.
            if (!move.isShown)
            {
                cardAnimations.dropCard(guiModel.playerCards(move.place).findOrFirstCard(move.card), move.place, 0.1f, 0, null);
            }
        });
        controller.addProcessor<TakeMove>(TAKE, (move, _) => cardAnimations.takeTrick(guiModel.cardBox(CardBox.TAKEN_CARDS + move.place)!, 0.1f, 0, null));
    }

    protected override GuiModel createGuiModel() => new Model(clientModel, graphics, helper);
    protected override CardAnimations createCardAnimations() => new Row(guiModel, scheduler);
    /// <summary>
    /// Each card in the player's own hand counts as a valid move; no rule of play is applied.
    /// </summary>
    protected override List<string> validMoves() => [.. clientModel.playerCards(ownSeat).cards];

    public class PlayMove : PlayerMove
    {
        public PlayMove() => type = PLAY;

        public string card { get; init; } = "";
    }

    public class TakeMove : PlayerMove
    {
        public TakeMove() => type = TAKE;
    }

    public class Moves : ClientGameMoveProcessor
    {
        public Moves(ClientModel model, ClientModelUtil modelUtil, InQueue inQueue, GlobalMissionPool missionPool)
            : base(model, modelUtil, inQueue, missionPool)
        {
            addMove<PlayMove>(PLAY, move =>
            {
                model.playerCards(move.place).remove(move.card);
                model.bottomCards().addFirst(move.card);
            });
            addMove<TakeMove>(TAKE, move =>
            {
                // The cards are added before the box is cleared; the other way round the pile
                // would get nothing.
                model.cardBox(CardBox.TAKEN_CARDS + move.place)!.addAll(model.bottomCards().cards);
                model.bottomCards().clear();
            });
        }
    }

    private class Model : GuiModel
    {
        /// <summary>
        /// Copies the client model's boxes by name, so a pile found in one model has its
        /// counterpart in the other.
        /// </summary>
        public Model(ClientModel clientModel, GameGraphicsManager graphics, GuiProcessorHelper services) : base(clientModel, graphics, services) =>
            clientModel.allBoxes().ForEach(box => addBox(new GuiCardBox(box.name)));

        public override float defaultCameraAngle => 40;
        /// <summary>
        /// Seats are 90 apart, so seat 3 gets 270.
        /// </summary>
        public override float getPlayerAngle(int place) => place * 90;
    }

    private class Row(GuiModel guiModel, AnimationScheduler scheduler) : CardAnimations(guiModel, scheduler)
    {
        /// <summary>
        /// The offset comes from the number of cards in the box at the time of the call: with two
        /// there, the position is x = 6.
        /// </summary>
        protected override Vector3 cardInBottomBoxPosition(GuiCard card, GuiCardBox bottomBox, float angle) =>
            new(bottomBox.cards.Count * APART, 0, 0);
    }
}
