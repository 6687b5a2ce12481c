using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>The puzzle's table: the grid on a tilted board, the pile with the card to match, and the mascot that watches.</summary>
public class ZorvaneGuiModel : GuiModel
{
    public const float CARD_SCALE = 1.4f;

    /// <summary>Of a card that can be taken.</summary>
    public const float LIFT = 0.8f;

    private const float BOX_SCALE = 0.8f;

    /// <summary>The card to match is larger than those of the grid.</summary>
    private const float PILE_SCALE = 1.6f * CARD_SCALE * BOX_SCALE;
    private const float PILE_BED = -0.5f;

    // the player's plate is a little smaller than at tables with hands, and the mascot stands on its mat
    private const float PLATE_SCALE = 0.8f;
    private const float PLATE_HEIGHT = 1.5f * PLATE_SCALE;
    private const float PLATE_MIDDLE = 7 * PLATE_SCALE;
    private const float MASCOT_SCALE = 0.85f;
    private static readonly Vector3 MASCOT = new(0, 0, 13);
    private static readonly Pose PORTRAIT = new(new Vector3(-5.2f, 4.2f, 2.5f), Euler.toRotation(new Vector3(48, 180, 0)));
    private static readonly Pose PET = new(new Vector3(4.6f, 0, 4), Euler.toRotation(new Vector3(0, 190, 0)));

    // seen from afar, the faint shade of a hand can't be told, and what lies closer together than this flickers
    private const float SHADE = 2.4f;
    private const float SHADE_HEIGHT = 0.05f;
    private static readonly Vector3 GLOW = new(1.13f, 1, 1.09f);

    private readonly SceneObject mascot = Resources.blueprint("game_specific/zorvane/zero");
    private ZorvaneBoard? board;
    private SceneObject? room;
    private int hiddenCards;
    private bool wasBehind;

    public ZorvaneGuiModel(ZorvaneClientModel clientModel, GameGraphicsManager graphics, GuiProcessorHelper services)
        : base(clientModel, graphics, services)
    {
        model = clientModel;
        addBox(new GuiCardBox(CardBox.DEAL_CARDS));
        addBox(new GuiCardBox(CardBox.BOTTOM_CARDS));
        addBox(new GuiCardBox(CardBox.PLAYER_CARDS + 0));
        Pose.ORIGIN.move(10, 10, 0).turn(Vector3.UnitZ, -30).applyTo(bottomCards().root);
        bottomCards().root.localScale = new Vector3(BOX_SCALE);
        Pose.ORIGIN.turn(Vector3.UnitY, -45).move(28, -0.01f, 0).turn(Vector3.UnitX, 180).applyTo(dealCards().root);
        mascot.setParent(table, keepWorldPose: false);
        mascot.setActive(false);
        foreach (GuiCard card in cards)
        {
            card.isTapped = true;
            SceneObject shade = EngineUtil.findObject(card.root, "selected");
            shade.localPosition = new Vector3(0, SHADE_HEIGHT, 0);
            MeshRenderer renderer = shade.get<MeshRenderer>()!;
            renderer.material = renderer.material.copy();
            renderer.material.color = Color.WHITE.withOpacity(SHADE);
            EngineUtil.findObject(card.root, "outline").localScale = GLOW;
        }
    }

    /// <summary>What a hint still asks for: so many cards back, then this one. It holds until it is followed or given up.</summary>
    public (int undos, string card)? hint { get; set; }

    public override float defaultCameraAngle => ZorvaneCamera.ANGLE;
    public override bool showTimerOnStartGame => false;

    private readonly ZorvaneClientModel model;

    /// <summary>Null until a grid lies there.</summary>
    public Vector3[]? corners => board?.corners();

    public override float getPlayerAngle(int place) => 0;

    public Vector3 positionOf(string card) => board?.positionOf(model.findCardPlace(card)) ?? Vector3.Zero;

    /// <summary>Builds the board of the grid as it fits the screen, unless it is there.</summary>
    public void createBottomBoxSurface()
    {
        if (model.table is not { } grid || board?.isFor(grid, isPortrait) == true)
        {
            return;
        }
        board?.destroy();
        board = new ZorvaneBoard(bottomCards().root, grid, isPortrait);
        room = null;
        placePile();
        statusChanged();
    }

    /// <summary>What is left of the stock lies below the pile's tray.</summary>
    public void hideStock()
    {
        dealCards().cards.ForEach(card => card.root.setActive(false));
        hiddenCards = dealCards().cards.Count;
        placePile();
    }

    public void showStock()
    {
        hiddenCards = 0;
        placePile();
    }

    public override void reorganizeTable()
    {
        createBottomBoxSurface();
        placeFigures();
    }

    public override void statusChanged()
    {
        if (!model.status!.waitingForMove())
        {
            timer.stop();
        }
        board?.colorizeCells(model);
    }

    public override void update()
    {
        base.update();
        // nobody else can be on turn
        playerOnTurnIndicator.setActive(false);
        if (wasBehind != model.isBehind)
        {
            allowTaps();
        }
        // the player may have chosen another room
        if (board != null && background.children.FirstOrDefault() is { } now && now != room)
        {
            room = now;
            placeFigures();
        }
    }

    /// <summary>On the cards that fit; while the table still shows his last one, the player may already think of those that follow.</summary>
    public void allowTaps()
    {
        wasBehind = model.isBehind;
        bottomCards().cards.ForEach(card => card.droppable = card.outlined || wasBehind);
    }

    private void placePile()
    {
        if (board is { pile: var tray })
        {
            SceneObject stock = dealCards().root;
            stock.position = tray.toWorld(new Vector3(0, PILE_BED, 0)) - tray.up * (hiddenCards * HandFan.CARD_THICKNESS * PILE_SCALE);
            stock.rotation = tray.rotation * Euler.about(Vector3.UnitY, -90) * Euler.about(Vector3.UnitX, 180);
            stock.localScale = new Vector3(PILE_SCALE);
        }
    }

    private void placeFigures()
    {
        if (board == null)
        {
            return;
        }
        float felt = board.standInRoom(background);
        GuiPlayerInfo own = playerInfos[0];
        own.arrange(PORTRAIT, PET);
        Tweens.cancel(own.root);
        own.root.localScale = new Vector3(PLATE_SCALE);
        own.root.localRotation = Euler.about(Vector3.UnitY, -90);
        own.root.position = board.plateMiddle with { Y = felt + PLATE_HEIGHT } - own.root.forward * PLATE_MIDDLE;
        mascot.setActive(true);
        mascot.position = own.root.toWorld(MASCOT);
        mascot.localScale = new Vector3(MASCOT_SCALE);
        mascot.localEuler = new Vector3(0, isPortrait ? 84 : 100, 0);
    }
}
