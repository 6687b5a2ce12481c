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

    /// <summary>Where the stock lies: beside the first seat, in degrees.</summary>
    protected const float STOCK_ANGLE = -45;

    private const float SNAPSHOT_SECONDS = 2.3f;
    private const int MANY_SEATS = 4;
    private const int VIEW_BESIDE_SEAT = 90;

    /// <summary>A wider window shows more beside the table; nearer, the own hand would cover the pile.</summary>
    private const float WIDEST_RATIO = 16f / 9;

    private readonly Dictionary<string, GuiCardBox> cardBoxes = [];
    private string[] faces = [];

    protected GuiModel(ClientModel clientModel, GameGraphicsManager graphics, GuiProcessorHelper services)
    {
        (this.clientModel, this.graphics, this.helper) = (clientModel, graphics, services);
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
        playerOnTurnIndicator.setParent(table, keepWorldPose: false);
        podium = new GuiPodium(services.userInfoService);
        podium.root.setParent(table, keepWorldPose: false);
        startGameTimer = new GuiStartGameTimer(services.audioManager);
        startGameTimer.root.setParent(table, keepWorldPose: false);
    }

    public ClientModel clientModel { get; }
    public GameGraphicsManager graphics { get; }
    public GuiProcessorHelper helper { get; }
    public SceneObject table { get; } = new("table");

    /// <summary>The room around the table hangs here.</summary>
    public SceneObject background { get; } = new("background");

    /// <summary>Degrees at which nothing tall stands between the camera and the table.</summary>
    public float freeSide { get; private set; } = VIEW_BESIDE_SEAT;

    public List<GuiCard> cards { get; } = [];
    public List<GuiPlayerInfo> playerInfos { get; } = [];
    public SceneObject playerOnTurnIndicator { get; } = Resources.blueprint("player/on_turn_indicator");

    /// <summary>The seat at which the marker stands.</summary>
    public int currentPlayerOnTurn { get; set; } = -1;

    public GuiPodium podium { get; }
    public GuiStartGameTimer startGameTimer { get; }

    /// <summary>Runs while a mission with a time limit is played.</summary>
    public MissionGuiTimer timer { get; } = new();
    public GiftsRepo gifts { get; }
    public bool isPortrait { get; set; }

    /// <summary>The window's width by its height.</summary>
    public float orientationRatio { get; set => field = Math.Min(value, WIDEST_RATIO); } = WIDEST_RATIO;

    private OwnHand ownHand => new(isPortrait, orientationRatio);

    /// <summary>Degrees that the camera looks down on the table.</summary>
    public abstract float defaultCameraAngle { get; }

    public IEnumerable<GuiCardBox> allBoxes => cardBoxes.Values;
    public IEnumerable<GuiCardBox> hands => allBoxes.Where(box => box.name.StartsWith(CardBox.PLAYER_CARDS));

    /// <summary>Null when the game has no such box.</summary>
    public GuiCardBox? cardBox(string boxName) => cardBoxes.GetValueOrDefault(boxName);
    public GuiCardBox playerCards(int seat) => cardBoxes[CardBox.PLAYER_CARDS + seat];
    public GuiCardBox dealCards() => cardBoxes[CardBox.DEAL_CARDS];
    public GuiCardBox bottomCards() => cardBoxes[CardBox.BOTTOM_CARDS];

    /// <summary>Places the seats in play and hides the others.</summary>
    public void transformCardBoxesAndPlayers()
    {
        for (int seat = 0; seat < SEATS; seat++)
        {
            bool inPlay = seat < clientModel.status!.numPlayers;
            playerInfos[seat].root.setActive(inPlay);
            cardBox(CardBox.PLAYER_CARDS + seat)?.root.setActive(inPlay);
            if (inPlay && isOwnSeat(seat))
            {
                transformCardsInHand(seat);
            }
            else
            {
                putHandOnTable(seat);
            }
        }
    }

    /// <summary>The player holds it no longer.</summary>
    public void putHandOnTable(int seat)
    {
        // a seat may be gone that was still there when he sat on it
        if (cardBox(CardBox.PLAYER_CARDS + seat)?.root is { } hand)
        {
            Tweens.cancel(hand);
            hand.setParent(table, keepWorldPose: false);
        }
    }

    /// <summary>The player turns away from the table.</summary>
    public void hide()
    {
        putHandOnTable(clientModel.ownSeatOnPlace());
        table.setActive(false);
        clientModel.active = false;
    }

    /// <summary>What stands around the table leaves one side free: for whoever sits here.</summary>
    public void turnRoom(int seat)
    {
        float angle = getPlayerAngle(seat);
        background.localEuler = new Vector3(0, angle, 0);
        freeSide = angle + VIEW_BESIDE_SEAT;
    }

    /// <summary>Turns what lies in the middle towards the player.</summary>
    public virtual void reorganizeTable() { }

    /// <summary>The angle of a seat around the table.</summary>
    public abstract float getPlayerAngle(int place);

    /// <summary>What the plain tables are made of in this game; null for what they always are.</summary>
    public virtual string? surfaceMaterial => null;

    public virtual bool isExtraCard(string card) => false;

    /// <summary>The own cards are dealt face down, until <see cref="unveilCardsInHand"/>.</summary>
    public virtual bool hideCardsOnDeal => false;

    /// <summary>Partners see each other's cards: theirs are turned to the player.</summary>
    public virtual bool arePartnersOpen => true;

    /// <summary>The player has not looked at this hand yet, though he may.</summary>
    public virtual bool isFaceDown(int seat) => false;

    /// <summary>Each hand is dealt as a whole instead of card by card.</summary>
    public virtual bool speedDeal => false;

    /// <summary>Somebody counts down before the cards are dealt.</summary>
    public virtual bool showTimerOnStartGame => true;

    /// <summary>Turns up what the player may know of a hand.</summary>
    public void unveilCardsInHand(int seat)
    {
        foreach ((GuiCard card, string text) in playerCards(seat).cards.Zip(clientModel.playerCards(seat).cards))
        {
            card.hash = text;
        }
    }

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

    /// <param name="points">Shows what its cards count.</param>
    protected void addHand(int seat, SceneObject? points = null) => addBox(new GuiCardBox(
        CardBox.PLAYER_CARDS + seat, Resources.blueprint("cards/shield"), points, Resources.blueprint("cards/card_box_colider")));

    /// <summary>Cards that lie on the table upside down.</summary>
    /// <param name="angle">Degrees from the first seat.</param>
    /// <param name="distance">From the middle.</param>
    protected void addPile(string name, float angle, float distance)
    {
        var pile = new GuiCardBox(name);
        addBox(pile);
        Pose.ORIGIN.turn(Vector3.UnitY, angle).move(distance, HandFan.CARD_THICKNESS, 0).turn(Vector3.UnitX, 180).applyTo(pile.root);
    }

    /// <summary>The same beside the plate of the seat that has taken them.</summary>
    protected void addTakenCards(int seat, float aside, float ahead, float scale)
    {
        var taken = new GuiCardBox(CardBox.TAKEN_CARDS + seat);
        addBox(taken);
        taken.root.setParent(playerInfos[seat].root, keepWorldPose: false);
        Pose.ORIGIN.move(aside, HandFan.CARD_THICKNESS, ahead).turn(Vector3.UnitX, 180).turn(Vector3.UnitY, 180).applyTo(taken.root);
        taken.root.localScale = new Vector3(scale);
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

    /// <summary>The others' hands must be smaller, or they cover the pictures beside them.</summary>
    public bool isCrowded => clientModel.status!.numPlayers > MANY_SEATS;

    public virtual HandFan fanOf(int place) =>
        isOwnSeat(place) ? ownHand.fan : isCrowded ? HandFan.SMALL : HandFan.USUAL;

    /// <summary>Lets a hand lie before the camera, so that it stays on the screen.</summary>
    public void transformCardsInHand(int place)
    {
        SceneObject hand = playerCards(place).root;
        Tweens.cancel(hand);
        hand.setParent(Camera.main!.owner, keepWorldPose: false);
        hand.localPosition = ownHand.position;
        hand.localRotation = Quaternion.Identity;
        hand.turn(Vector3.UnitY, 180);
        hand.turn(-Vector3.UnitX, -90);
        hand.localScale = new Vector3(ownHand.scale);
    }

    /// <summary>The language has changed.</summary>
    public void localize()
    {
        if (podium.root.activeSelf)
        {
            podium.display(clientModel);
            helper.snapshotTaker.forget();
        }
    }

    public void displayPodium(bool display)
    {
        if (display)
        {
            podium.display(clientModel);
            Tweens.delayedCall(SNAPSHOT_SECONDS, () => helper.snapshotTaker.activate(podium.snapshotCamera), podium.root);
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
            // the hand too: whoever sat there could still be touched
            bool isShown = !display && plate.place < clientModel.status!.numPlayers;
            plate.root.setActive(isShown);
            cardBox(CardBox.PLAYER_CARDS + plate.place)?.root.setActive(isShown);
        }
        int seat = clientModel.ownSeatOnPlace();
        if (seat >= 0)
        {
            podium.root.localEuler = new Vector3(0, getPlayerAngle(seat) + 90, 0);
        }
    }

    /// <summary>Boosters too, whether they lie on the table or wait to be played again.</summary>
    public void reskinCards()
    {
        foreach (GuiCard card in cards.Union(allBoxes.SelectMany(box => box.cards)))
        {
            card.reskin();
        }
        helper.extraCards.reskinCards();
        prepareFaces();
    }

    /// <summary>Has all cards painted, so that each is there when it is turned over. Another set's are given back.</summary>
    public void prepareFaces()
    {
        string[] wanted = [.. graphics.faceTextures()];
        foreach (string old in faces.Except(wanted))
        {
            Resources.texture(old).giveBack();
        }
        faces = wanted;
        foreach (string face in faces)
        {
            GuiCard.picture(face).prepare();
        }
    }

    /// <summary>Compares every hand with what the client knows of it, and tells the first difference. Any thread, while nothing moves.</summary>
    public bool checkIntegrity()
    {
        for (int seat = 0; seat < (clientModel.status?.numPlayers ?? 0); seat++)
        {
            (GuiCardBox shown, ClientCardBox known) = (playerCards(seat), clientModel.playerCards(seat));
            (string fault, string card) = shown.cards.Count != known.size() ? ("wrong size of cards", "")
                : isFaceDown(seat) ? ("", "")
                : known.cards.FirstOrDefault(text => shown.findCardByHash(text) == null) is { } missing ? ("card not in guiBox", " " + missing)
                : shown.cards.Find(card => !known.cards.Contains(card.hash)) is { } other ? ("card not in clientBox", " " + other)
                : ("", "");
            if (fault.Length > 0)
            {
                Log.error($"Integrity failed {fault} {clientModel.serverId}:{clientModel.gameId} {known.name}{card}");
                return false;
            }
        }
        return true;
    }
}
