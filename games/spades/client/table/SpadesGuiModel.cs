using System.Numerics;
using core;
using engine;
using spades;

namespace client;

/// <summary>The table: a trick in the middle, the taken ones beside the plates, and what is shown when spades are broken.</summary>
public class SpadesGuiModel : GuiModel
{
    public const float TRICK_SCALE = 1.25f;

    /// <summary>The card that takes the trick.</summary>
    public static readonly Color WINNING = Color.parse("#8CFF9A");

    private const string FOLDER = "game_specific/spades/";
    private const float STOCK_DISTANCE = 28;
    private const float GLASS_HEIGHT = 0.08f;
    private const float GLASS_SCALE = 3;
    private const float MARK_SCALE = 1.5f;
    private const float TAKEN_ASIDE = -12;
    private const float TAKEN_AHEAD = 2;
    private const float TAKEN_SCALE = 1.2f;
    private const float TAG_SCALE = 1.5f;

    /// <summary>Upright, the marks of the cards behind the first row must be seen.</summary>
    private const float ROW_HEIGHT = 3.8f;
    private const float BETWEEN_TRICKS = 1.1f;

    private static readonly float[] PLAYER_ANGLES = [0, 90, 180, -90];
    private static readonly Vector3 TAG_POSITION = new(0, 1.1f, 5.2f);

    private readonly SeenHands seenHands;

    public SpadesGuiModel(ClientModel clientModel, GameGraphicsManager graphics, GuiProcessorHelper services, SeenHands seenHands)
        : base(clientModel, graphics, services)
    {
        this.seenHands = seenHands;
        addPile(CardBox.DEAL_CARDS, STOCK_ANGLE, STOCK_DISTANCE);
        addBox(new GuiCardBox(CardBox.BOTTOM_CARDS));
        for (int seat = 0; seat < SpadesModelConfig.SEATS; seat++)
        {
            addHand(seat);
            addTakenCards(seat, TAKEN_ASIDE, TAKEN_AHEAD, TAKEN_SCALE);
            SceneObject tag = EngineUtil.findObject(playerInfos[seat].root, "points");
            (tag.localScale, tag.localPosition) = (new Vector3(TAG_SCALE), TAG_POSITION);
        }
        bottomCards().root.localPosition = new Vector3(0, HandFan.CARD_THICKNESS, 0);
        bottomCards().root.localScale = new Vector3(TRICK_SCALE);
        brokenGlass = hidden("broken_glass", GLASS_HEIGHT, GLASS_SCALE);
        brokenSpades = hidden("broken_spades", 0, MARK_SCALE);
    }

    public SceneObject brokenGlass { get; }

    /// <summary>Flies to the middle when a booster breaks the spades.</summary>
    public SceneObject brokenSpades { get; }

    /// <summary>Null until the table is laid.</summary>
    public SpadesCardAnimations? cardAnimations { get; set; }

    /// <summary>The own cards of this deal; until then the player may bid blind.</summary>
    public bool userHasSeenOwnCards { get; private set; }

    public override float defaultCameraAngle => 43;
    public override string surfaceMaterial => "table/surface/surfaceMaterialSpades";
    public override bool showTimerOnStartGame => false;
    public override bool speedDeal => true;
    public override bool arePartnersOpen => false;

    private SpadesStatus status => (SpadesStatus)clientModel.status!;

    public override float getPlayerAngle(int place) => place < 0 ? -1 : PLAYER_ANGLES[place];

    /// <summary>Only from the player who may bid blind with them.</summary>
    public override bool hideCardsOnDeal =>
        !clientModel.isIntro && clientModel.ownSeatOnPlace() >= 0 && clientModel.settings is SpadesSettings { blindNilEnabled: true, bidEnabled: true };

    public override bool isFaceDown(int seat) => seat >= 0 && seat == clientModel.ownSeatOnPlace() && hideCardsOnDeal && !userHasSeenOwnCards
        && status.gameStatus is SpadesStatus.WAIT_AFTER_DEAL or SpadesStatus.WAIT_FOR_BID
        && status.spadesResult().getCurrentBid(seat) == SpadesModel.NOT_BIDDED && !seenHands.contains(clientModel.playerCards(seat).cards);

    public override HandFan fanOf(int place) =>
        isPortrait && isOwnSeat(place) ? base.fanOf(place) with { rowHeight = ROW_HEIGHT } : base.fanOf(place);

    /// <summary>The player can't bid blind any more.</summary>
    public void showOwnCards()
    {
        // first: the check of the hands may run in between
        int seat = clientModel.ownSeatOnPlace();
        unveilCardsInHand(seat);
        userHasSeenOwnCards = true;
        seenHands.add(clientModel.playerCards(seat).cards);
    }

    public override void statusChanged()
    {
        if (status.gameStatus == CardStatus.WAIT_DEALING)
        {
            userHasSeenOwnCards = false;
        }
        else if (status.gameStatus == SpadesStatus.WAIT_FOR_BID && !hideCardsOnDeal && !userHasSeenOwnCards && clientModel.ownSeatOnPlace() >= 0)
        {
            // the rule may have changed after the deal; whoever sees his cards can't bid blind, even when it changes back
            showOwnCards();
        }
        cardAnimations?.outlineStrongestCard(0);
    }

    public override void reorganizeTable()
    {
        for (int seat = 0; seat < SpadesModelConfig.SEATS; seat++)
        {
            spreadTricks(seat, 0);
        }
    }

    /// <summary>Lays the tricks that a seat has taken apart, so that they can be counted.</summary>
    public void spreadTricks(int seat, float duration)
    {
        List<GuiCard> taken = cardBox(CardBox.TAKEN_CARDS + seat)!.cards;
        for (int i = 0; i < taken.Count; i++)
        {
            int place = taken.Count - 1 - i;
            int trick = place / SpadesModelConfig.SEATS;
            Tweens.moveLocal(taken[i].root, new Vector3(trick * BETWEEN_TRICKS, -HandFan.CARD_THICKNESS * (place + 1), 0), duration);
            Tweens.rotateLocal(taken[i].root, Euler.about(Vector3.UnitY, trick * 37 % 9 - 4), duration);
        }
    }

    private SceneObject hidden(string name, float height, float scale)
    {
        SceneObject effect = Resources.blueprint(FOLDER + name);
        effect.name = name;
        effect.setParent(table, keepWorldPose: false);
        effect.move(new Vector3(0, height, 0));
        effect.localScale = new Vector3(scale);
        effect.setActive(false);
        return effect;
    }
}
