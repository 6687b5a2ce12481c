/*
 * Builds a fixed card table out of blueprints and pictures, with no client or rules behind it. The
 * constructor does all the building, and everything that lies on the table goes through deal,
 * whose counter `dealt` is shared by the hands, the pile and the stock. The stock therefore has to
 * come last: it takes whatever the others left. Afterwards advance has to be called once a frame;
 * it turns the arrows and, whenever the shape of the window changes, lets fitWindow place the
 * camera and the own hand anew.
 */
using System.Numerics;
using client;
using engine;

namespace app;

/// <summary>The fullest table there can be, eight seats and a whole deck, for people who draw tables and measure them.</summary>
public sealed class FullTable
{
    public const string NAME = "test_table";

    private const string GAME = "game_specific/crazy_eights/";
    private const string CARDS = GAME + "cards/set0/";
    private const string COLORS = "yrgb";
    private const int NUMBERS = 14;
    /// <summary>
    /// Four colors with 14 numbers each, twice, makes 112 cards. Eight hands of 7 and the pile of
    /// 16 take 72 of them, so 40 remain for the stock.
    /// </summary>
    private const int DECK = 2 * 4 * NUMBERS;
    private const int HAND = 7;
    private const int PILE = 16;
    private const int TIME_TO_MOVE = 20;
    private const int TIME_LEFT = 13;
    private const float ARROWS_DEGREES_PER_SECOND = 40;

    private static readonly Vector3 CARD_SIZE = new(0.55f, 1, 0.75f);
    /// <summary>
    /// 1.8 times CARD_SIZE in each direction.
    /// </summary>
    private static readonly Vector3 PILE_CARD_SIZE = new(0.99f, 1.8f, 1.35f);

    /// <summary>The own seat first, then the others as it sees them.</summary>
    private static readonly (float x, float z, float turn, string pet)[] SEATS =
    [
        (38, 0, 270, "Lion"), (17.91f, -33.51f, 39.4f, "Tiger"), (-7.41f, -37.27f, 56.25f, "Giraffe"), (-29.37f, -24.11f, 73.1f, "Elephant"),
        (-38, 0, 90, "Crocodile"), (-29.37f, 24.11f, 106.9f, "Hippo"), (-7.41f, 37.27f, 123.75f, "Lion"), (17.91f, 33.51f, 140.6f, "Tiger"),
    ];

    private readonly SceneObject table = new("table");
    private readonly SceneObject arrows;
    /// <summary>
    /// Hangs on the camera's object and not on the table, so it keeps its place in the picture
    /// wherever the camera goes. Camera.main has to exist before this object is made.
    /// </summary>
    private readonly SceneObject ownHand = new("hand", Camera.main!.owner);
    private readonly SceneObject ownPortrait;
    private readonly MainCamera camera = new();
    /// <summary>
    /// Width by height of the window that was last fitted. It starts at 0, so the first advance
    /// fits the window.
    /// </summary>
    private float ratio;
    /// <summary>
    /// Cards given out so far. It chooses the picture of the next card and tells stock when to end.
    /// </summary>
    private int dealt;

    /// <summary>Stands around the origin; the main camera looks at it from the own seat.</summary>
    public FullTable()
    {
        add("environments/default/tropical", table);
        fan(ownHand, isOpen: true);
        for (int seat = 0; seat < SEATS.Length; seat++)
        {
            takeSeat(seat);
        }
        // Needs the seats to be taken already, and the plate found has to be that of the own seat,
        // because faceOutwards looks for the pet of SEATS[0] on it.
        ownPortrait = faceOutwards(table.find("player")!);
        add("player/on_turn_indicator", table).localPosition = new Vector3(SEATS[0].x - 4, 0.1f, 0);
        pile();
        arrows = new SceneObject("arrows", table) { localPosition = new Vector3(0, 1.5f, 0) };
        // Two equal arrows half a turn apart; they hang on one object, so advance has to turn only
        // that.
        foreach (int turn in new[] { 0, 180 })
        {
            SceneObject arrow = add(GAME + "direction_arrow/crazyeights_direction", arrows);
            Pose.ORIGIN.turn(Vector3.UnitY, turn).turn(Vector3.UnitX, 180).applyTo(arrow);
            show(arrow, GAME + "direction_arrow/direction_arrow_R");
        }
        stock();
        camera.setLimits(0, 90, 0, float.PositiveInfinity);
    }

    /// <summary>Once a frame.</summary>
    public void advance()
    {
        arrows.turn(Vector3.UnitY, ARROWS_DEGREES_PER_SECOND * Application.frameSeconds);
        if (ratio != (float)Screen.width / Screen.height)
        {
            ratio = (float)Screen.width / Screen.height;
            fitWindow();
        }
        camera.lateFrame();
    }

    private void fitWindow()
    {
        // A square window counts as upright.
        bool isUpright = ratio <= 1;
        // The third value grows as the window gets narrower: 150 / 2 + 20 = 95 at a ratio of 2,
        // but 95 / 0.5 + 20 = 210 at a ratio of 0.5.
        camera.set(32, 90, (isUpright ? 95 : 150) / ratio + 20, Vector3.Zero);
        (isUpright ? Pose.ORIGIN.move(0, -8.5f, 25) : Pose.ORIGIN.move(0, -7, 20))
            .turn(Vector3.UnitY, 180).turn(Vector3.UnitX, 90).applyTo(ownHand);
        // A wide window scales the hand with its ratio: at 2 the divisor is 0.5 / -3 + 2.3 = 2.13,
        // which gives about 0.94.
        ownHand.localScale = new Vector3(isUpright ? 0.5f : ratio / ((2.5f - ratio) / -3 + 2.3f));
        // the hand would cover it
        ownPortrait.setActive(isUpright);
        // The fan depends on the ratio too, so the cards are laid again. This counts on the hand's
        // children being just its cards, in the order in which they were dealt.
        for (int card = 0; card < HAND; card++)
        {
            HandFan.poseOf(new bool[HAND], card, ratio).applyTo(ownHand.children[card]);
        }
    }

    private void takeSeat(int seat)
    {
        (float x, float z, float turn, string kind) = SEATS[seat];
        SceneObject plate = add("player/player", table);
        (plate.localPosition, plate.localEuler) = (new Vector3(x, 0.1f, z), new Vector3(0, turn, 0));
        show(plate.find("player_image")!, $"avatars/character_{seat + 1}");
        show(plate.find("frame")!, $"frames/{seat + 1}");
        // Made-up points that differ from seat to seat: 0, 13, 26, 39, then 52 % 50 = 2, and so
        // on.
        plate.find("points")!.getBelow<SceneText>()!.text = $"{seat * 13 % 50}";
        SceneObject pet = add($"animals/{kind}/Blueprints/{kind}", plate);
        (pet.localPosition, pet.localScale) = (new Vector3(7, 0, 6), new Vector3(6));
        pet.getBelow<Animator>()?.play(kind + " Idle");
        // The own seat gets the timer but no hand here, since the constructor has already fanned
        // that one in front of the camera.
        if (seat == 0)
        {
            timer(plate);
            return;
        }
        var hand = new SceneObject("hand", table);
        new Pose(new Vector3(x, 11, z), Euler.about(Vector3.UnitY, turn + 180)).turn(Vector3.UnitX, 80).applyTo(hand);
        fan(hand, isOpen: false);
    }

    /// <summary>Portrait and pet of the own seat look at the player instead of across the table.</summary>
    private static SceneObject faceOutwards(SceneObject plate)
    {
        plate.find(SEATS[0].pet)!.turn(Vector3.UnitY, 180);
        SceneObject portrait = plate.find("portrait")!;
        (portrait.localPosition, portrait.localEuler) = (new Vector3(-8, 4.9f, 5), new Vector3(54, 180, 0));
        return portrait;
    }

    private static void timer(SceneObject plate)
    {
        // 20 segments, 9 degrees apart, form an arc from -90 to 81 degrees. The first 20 - 13 = 7
        // are grey for the time that is gone, the other 13 green.
        for (int item = 0; item < TIME_TO_MOVE; item++)
        {
            SceneObject segment = add("player/timer_item", plate);
            Pose.ORIGIN.move(0, 0, 7).turn(Vector3.UnitY, (item - TIME_TO_MOVE / 2) * 9).move(0, 0.2f, 9).applyTo(segment);
            segment.localScale = new Vector3(0.45f);
            segment.getBelow<MeshRenderer>()!.material.color = item < TIME_TO_MOVE - TIME_LEFT ? new Color(0.5f, 0.5f, 0.5f) : new Color(0, 1, 0);
        }
    }

    private void fan(SceneObject hand, bool isOpen)
    {
        for (int card = 0; card < HAND; card++)
        {
            // The ratio of 2 is final for the other seats; fitWindow replaces it for the own hand.
            HandFan.poseOf(new bool[HAND], card, 2).applyTo(deal(hand, isOpen, CARD_SIZE));
        }
    }

    private void pile()
    {
        var pile = new SceneObject("pile", table);
        Pose.ORIGIN.move(0, 1.2f, 0).turn(Vector3.UnitY, 90).turn(Vector3.UnitX, 10).applyTo(pile);
        SceneObject surface = add(GAME + "color_surface/crazyeights_surface", pile);
        (surface.localPosition, surface.localScale) = (new Vector3(0, -0.62f, 0), new Vector3(20, 10, 20));
        show(surface.find("surface")!, GAME + "color_surface/color_surface_R");
        for (int card = 0; card < PILE; card++)
        {
            // Each card lies one thickness above the last and is turned 67 degrees further, so
            // that the edges of the lower ones stay visible.
            Pose.ORIGIN.move(0, HandFan.CARD_THICKNESS * card, 0).turn(Vector3.UnitY, card * 67).applyTo(deal(pile, true, PILE_CARD_SIZE));
        }
    }

    /// <summary>What is left of the deck, upside down.</summary>
    private void stock()
    {
        var stock = new SceneObject("stock", table);
        Pose.ORIGIN.turn(Vector3.UnitY, -45).move(18, HandFan.CARD_THICKNESS, 0).turn(Vector3.UnitX, 180).applyTo(stock);
        for (int card = 0; dealt < DECK; card++)
        {
            // The stock is turned upside down, so a step down in its own space is a step up on the
            // table.
            Pose.ORIGIN.move(0, -HandFan.CARD_THICKNESS * card, 0).applyTo(deal(stock, false, CARD_SIZE));
        }
    }

    private SceneObject deal(SceneObject to, bool isOpen, Vector3 size)
    {
        SceneObject card = add("cards/card", to);
        card.localScale = size;
        // Color and number follow from the count alone, so the table looks the same every time:
        // card 0 is y1, card 1 is b6 (3 % 4 = 3, 5 % 14 + 1 = 6), card 2 is g11. Closed cards
        // count as well, though both their sides show the back.
        int color = dealt * 3 % COLORS.Length;
        show(card.find("front")!, isOpen ? $"{CARDS}{COLORS[color]}{dealt * 5 % NUMBERS + 1}" : CARDS + "back");
        show(card.find("back")!, CARDS + "back");
        dealt++;
        return card;
    }

    private static SceneObject add(string path, SceneObject to)
    {
        SceneObject made = Resources.blueprint(path);
        // The pose counts from the new parent, which is why callers can set local positions right
        // after this.
        made.setParent(to, keepWorldPose: false);
        return made;
    }

    private static void show(SceneObject on, string picture) => on.getBelow<MeshRenderer>()!.material.mainTexture = Resources.texture(picture);
}
