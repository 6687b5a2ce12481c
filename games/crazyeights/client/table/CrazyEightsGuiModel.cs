/*
 * Builds the scene of the table and keeps it in step with the Crazy Eights status. The constructor
 * creates boxes, hands, arrows and text before it calls statusChanged, which relies on them.
 * statusChanged sets colour, stack number and badges, while update moves the arrows and the number
 * frame by frame. CrazyEightsMoveGuiProcessor schedules statusChanged to fall in with its
 * animations. The status is cast at each access, so the client model must hold a Crazy Eights
 * status from the start.
 */
using System.Numerics;
using core;
using crazyeights;
using engine;

namespace client;

/// <summary>
/// The table of both games: the pile on a surface in the colour that holds, two arrows that circle it in the direction of
/// play, and what a stack of draw cards has grown to.
/// </summary>
public class CrazyEightsGuiModel : GuiModel
{
    private const string FOLDER = "game_specific/crazy_eights/";
    private const float PILE_HEIGHT = 1.2f;
    private const float PILE_LEAN = 10;
    private const float LEAN_SECONDS = 0.2f;
    private const float STOCK_DISTANCE = 18;
    private const float SURFACE_UNITS = 300;
    private const float ARROWS_HEIGHT = 1.5f;
    private const float STACKED_CARDS_HEIGHT = 6.5f;
    private const float STACKED_CARDS_SWING_SECONDS = 3;
    private const float STACKED_CARDS_SWING = 30;
    private const float STACKED_CARDS_SIZE = 1.7f;

    /// <summary>Degrees a second.</summary>
    private const float ARROWS_SPEED = 40;

    private readonly SceneObject surface = Resources.blueprint(FOLDER + "color_surface/crazyeights_surface");
    private readonly SceneObject[] arrows = new SceneObject[2];
    private readonly SceneObject stackedCards = Resources.blueprint("table/default_text");
    /// <summary>
    /// The colour whose textures are on the surface and the arrows, kept so that they aren't loaded
    /// again for the same colour.
    /// </summary>
    private string shownColor = "";
    private float arrowsAngle;

    public CrazyEightsGuiModel(ClientModel clientModel, GameGraphicsManager graphics, GuiProcessorHelper services)
        : base(clientModel, graphics, services)
    {
        addPile(CardBox.DEAL_CARDS, STOCK_ANGLE, STOCK_DISTANCE);
        addBox(new GuiCardBox(CardBox.BOTTOM_CARDS));
        for (int seat = 0; seat < SEATS; seat++)
        {
            addHand(seat, Resources.blueprint("cards/card_box_points"));
        }
        Pose.ORIGIN.move(0, PILE_HEIGHT, 0).applyTo(bottomCards().root);
        // As a child of the pile's root, the surface leans with the pile in reorganizeTable.
        surface.setParent(bottomCards().root, keepWorldPose: false);
        (surface.localPosition, surface.localScale) = (new Vector3(0, -0.5f - 3 * HandFan.CARD_THICKNESS, 0), new Vector3(20, 10, 20));
        for (int i = 0; i < arrows.Length; i++)
        {
            arrows[i] = Resources.blueprint(FOLDER + "direction_arrow/crazyeights_direction");
            arrows[i].setParent(table, keepWorldPose: false);
        }
        stackedCards.setParent(table, keepWorldPose: false);
        stackedCards.localPosition = new Vector3(0, STACKED_CARDS_HEIGHT, 0);
        stackedCards.localScale = new Vector3(STACKED_CARDS_SIZE);
        statusChanged();
    }

    public override float defaultCameraAngle => 32;

    private CrazyEightsStatus status => (CrazyEightsStatus)clientModel.status!;

    public override bool isExtraCard(string card) => CrazyEightsCard.isCardSuperWild(card);

    /// <summary>
    /// Four players sit 90 degrees apart, so place 3 is at 270. Without players it is 0 instead of
    /// a division by zero.
    /// </summary>
    public override float getPlayerAngle(int place) => status.numPlayers > 0 ? place * (360 / status.numPlayers) : 0;

    public override void reorganizeTable()
    {
        int own = clientModel.ownSeatOnPlace();
        // Tilts the pile by 10 degrees for the own seat: seat 1 of 4 gives a turn of 90 + 90 =
        // 180. Without a seat it lies flat.
        Vector3 lean = own < 0 ? Vector3.Zero : new Vector3(PILE_LEAN, getPlayerAngle(own) + 90, 0);
        Tweens.rotateLocal(bottomCards().root, Euler.toRotation(lean), LEAN_SECONDS);
    }

    public override void statusChanged()
    {
        // Without a colour in the status the table is green.
        changeCrazyEightsColorTexture(status.currentColor ?? "G");
        bool isStacked = status.stackedCards > 0;
        stackedCards.setActive(isStacked);
        stackedCards.getBelow<SceneText>()!.text = FormattableString.Invariant($"+{status.stackedCards}");
        showCardPoints();
    }

    public override void update()
    {
        base.update();
        bool playing = status.isGameActiveAndPlaying();
        // At direction 1 a frame of 0.02 seconds adds 0.8 degrees, and a round takes 9 seconds; a
        // negative direction turns them back. The remainder keeps the angle small.
        arrowsAngle = (arrowsAngle + status.direction * ARROWS_SPEED * Application.frameSeconds) % 360;
        for (int i = 0; i < arrows.Length; i++)
        {
            arrows[i].setActive(playing);
            // The second arrow stands opposite the first. The half turn about X turns them over
            // when the direction changes, so that they point the other way.
            Pose.ORIGIN.move(0, ARROWS_HEIGHT, 0).turn(Vector3.UnitY, arrowsAngle + 180 * i)
                .turn(Vector3.UnitX, status.direction < 0 ? 0 : 180).applyTo(arrows[i]);
        }
        // A swing lasts 3 seconds and goes 30 degrees to either side: at 0.75 seconds the sine is
        // 1. The remainder is taken in double before the cast, so a long running time costs no
        // precision.
        if (stackedCards.activeSelf)
        {
            // swings before the player's eyes instead of turning its back on him
            float swing = MathF.Sin((float)(Application.seconds * 2 * Math.PI / STACKED_CARDS_SWING_SECONDS % (2 * Math.PI)));
            // Without an own seat the text faces seat 0.
            stackedCards.localEuler = new Vector3(
                defaultCameraAngle, getPlayerAngle(Math.Max(0, clientModel.ownSeatOnPlace())) - 90 + swing * STACKED_CARDS_SWING, 0);
        }
    }

    /// <summary>Where points count, the player sees how many lie in each hand of the others.</summary>
    private void showCardPoints()
    {
        bool areWanted = clientModel.isMission && helper.missionPool.findLocalMissionById(clientModel.missionId) is { } mission
            && mission.objectives.Exists(objective => CrazyEightsObjective.kindOf(objective.objectiveType)
                is ObjectiveKind.CollectPoints or ObjectiveKind.CollectLessThanPoints);
        int own = clientModel.ownSeatOnPlace();
        for (int seat = 0; seat < status.numPlayers; seat++)
        {
            SceneObject badge = playerCards(seat).cardPoints!;
            // Comparing teams leaves out the player himself as well as his partners; without an
            // own seat no badge shows.
            badge.setActive(areWanted && own >= 0 && status.result.findTeam(seat) != status.result.findTeam(own));
            badge.getBelow<SceneText>()!.text = FormattableString.Invariant($"{status.cardsCount[seat]}");
        }
    }

    private void changeCrazyEightsColorTexture(string color)
    {
        if (shownColor == color)
        {
            return;
        }
        shownColor = color;
        EngineUtil.findObject(surface, "surface").get<MeshRenderer>()!.material.mainTexture =
            Resources.texture($"{FOLDER}color_surface/color_surface_{color}", SURFACE_UNITS);
        foreach (SceneObject arrow in arrows)
        {
            arrow.getBelow<MeshRenderer>()!.material.mainTexture = Resources.texture($"{FOLDER}direction_arrow/direction_arrow_{color}");
        }
    }
}
