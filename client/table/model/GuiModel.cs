using System.Numerics;
using core;
using engine;

namespace client;

/// <summary>
/// What is drawn of one table: its cards, boxes, plates and all that happens on it. Each game lays its seats out itself.
/// Main thread only.
/// </summary>
public abstract class GuiModel
{
    public const int SEATS = 8;
    private const float SNAPSHOT_SECONDS = 2.3f;
    private const int MANY_SEATS = 4;
    private const float CARD_WIDTH = 5.5f;

    /// <summary>Of the own hand from the camera.</summary>
    private const float HAND_DISTANCE = 20;
    private const float HAND_DISTANCE_PORTRAIT = 25;
    private const float FROM_EDGE = 0.2f;

    private readonly Dictionary<string, GuiCardBox> cardBoxes = [];

    protected GuiModel(ClientModel clientModel, GameGraphics graphics, TableServices services)
    {
        (this.clientModel, this.graphics, this.services) = (clientModel, graphics, services);
        // boosters on the pile are no part of the deck
        int deck = clientModel.allBoxes().Sum(box => box.cards.Count(card => !isExtraCard(card)));
        for (int i = 0; i < deck; i++)
        {
            cards.Add(new GuiCard(Resources.blueprint("cards/card"), graphics));
        }
        for (int seat = 0; seat < SEATS; seat++)
        {
            var plate = new GuiPlayerInfo(seat, services.userInfoService, services.animalsRepo);
            plate.root.setParent(table, keepWorldPose: false);
            playerInfos.Add(plate);
        }
        gifts = new GiftsRepo(this);
        background.setParent(table, keepWorldPose: false);
        onTurnIndicator.setParent(table, keepWorldPose: false);
        podium = new GuiPodium(services.userInfoService);
        podium.root.setParent(table, keepWorldPose: false);
        startGameTimer = new GuiStartGameTimer(services.audioManager);
        startGameTimer.root.setParent(table, keepWorldPose: false);
    }

    public ClientModel clientModel { get; }
    public GameGraphics graphics { get; }
    public TableServices services { get; }
    public SceneObject table { get; } = new("table");

    /// <summary>The room around the table hangs here.</summary>
    public SceneObject background { get; } = new("background");

    public List<GuiCard> cards { get; } = [];
    public List<GuiPlayerInfo> playerInfos { get; } = [];
    public SceneObject onTurnIndicator { get; } = Resources.blueprint("player/on_turn_indicator");

    /// <summary>The seat at which the marker stands.</summary>
    public int shownOnTurn { get; set; } = -1;

    public GuiPodium podium { get; }
    public GuiStartGameTimer startGameTimer { get; }
    public GiftsRepo gifts { get; }
    public bool isPortrait { get; set; }
    public float orientationRatio { get; set; } = 16f / 9;

    /// <summary>Degrees that the camera looks down on the table.</summary>
    public abstract float defaultCameraAngle { get; }

    public IEnumerable<GuiCardBox> allBoxes => cardBoxes.Values;
    public GuiCardBox playerCards(int seat) => cardBoxes[CardBox.PLAYER_CARDS + seat];
    public GuiCardBox dealCards() => cardBoxes[CardBox.DEAL_CARDS];
    public GuiCardBox bottomCards() => cardBoxes[CardBox.BOTTOM_CARDS];

    /// <summary>Places the seats in play and hides the others.</summary>
    public abstract void transformCardBoxesAndPlayers();

    /// <summary>Turns what lies in the middle towards the player.</summary>
    public abstract void reorganizeTable();

    /// <summary>The angle of a seat around the table.</summary>
    public abstract float getPlayerAngle(int place);

    public abstract bool isExtraCard(string card);

    /// <summary>Shows what the game's own status says.</summary>
    public virtual void statusChanged() { }

    /// <summary>Called every frame.</summary>
    public virtual void update() => playerInfos.ForEach(plate => plate.animal?.update());

    public virtual void destroy()
    {
        Tweens.cancelTree(table);
        gifts.destroyAll();
        playerInfos.ForEach(plate => plate.destroy());
        table.destroy();
    }

    protected void addBox(GuiCardBox box)
    {
        cardBoxes[box.name] = box;
        box.root.setParent(table, keepWorldPose: false);
    }

    public void mute(bool muted)
    {
        foreach (GuiCardBox box in cardBoxes.Values)
        {
            box.muted = muted;
        }
        startGameTimer.muted = muted;
    }

    public bool isOwnSeat(int place) => clientModel.active && place >= 0 && place == clientModel.ownSeatOnPlace();

    /// <summary>The own hand takes the room between the buttons; the others' shrink when many sit at the table.</summary>
    public HandFan fanOf(int place) => !isOwnSeat(place) ? new HandFan(clientModel.status!.numPlayers > MANY_SEATS ? 9 : 13, 15, 2)
        : isPortrait ? new HandFan(viewWidth(HAND_DISTANCE_PORTRAIT) * 0.68f / ownHandScale - CARD_WIDTH, 7, 3)
        : new HandFan(viewWidth(HAND_DISTANCE) * 0.66f / ownHandScale - CARD_WIDTH, 13, 2);

    /// <summary>Lets a hand lie before the camera, so that it stays on the screen.</summary>
    public void transformCardsInHand(int place)
    {
        SceneObject hand = playerCards(place).root;
        Tweens.cancel(hand);
        hand.setParent(Camera.main!.owner, keepWorldPose: false);
        hand.localPosition = isPortrait
            ? new Vector3(0, -8.2f, HAND_DISTANCE_PORTRAIT)
            : new Vector3(0, HandFan.LOWEST * ownHandScale - viewHeight(HAND_DISTANCE) / 2 + FROM_EDGE, HAND_DISTANCE);
        hand.localRotation = Quaternion.Identity;
        hand.turn(Vector3.UnitY, 180);
        hand.turn(-Vector3.UnitX, -90);
        hand.localScale = new Vector3(ownHandScale);
    }

    private float ownHandScale => isPortrait ? 0.5f : orientationRatio / ((2.5f - orientationRatio) / -3 + 2.3f);

    private float viewWidth(float distance) => viewHeight(distance) * orientationRatio;
    private static float viewHeight(float distance) => 2 * distance * MathF.Tan(Camera.main!.fieldOfView / 2 * MathF.PI / 180);

    /// <summary>The language has changed.</summary>
    public void localize()
    {
        if (podium.root.activeSelf)
        {
            podium.display(clientModel);
        }
    }

    public void displayPodium(bool display)
    {
        if (display)
        {
            podium.display(clientModel);
            Tweens.delayedCall(SNAPSHOT_SECONDS, () => services.snapshotTaker.activate(podium.snapshotCamera), podium.root);
        }
        else
        {
            podium.hide();
        }
        foreach (GuiCardBox box in cardBoxes.Values)
        {
            box.root.setActive(!display);
        }
        foreach (GuiPlayerInfo plate in playerInfos)
        {
            plate.root.setActive(!display && plate.place < clientModel.status!.numPlayers);
        }
        int seat = clientModel.ownSeatOnPlace();
        if (seat >= 0)
        {
            podium.root.localEuler = new Vector3(0, getPlayerAngle(seat) + 90, 0);
        }
    }

    public void reskinCards() => cards.ForEach(card => card.reskin());
}
