/*
 * Finds what in the running scene would answer a touch, and touches it with made-up input. A walk
 * down from the scene's roots skips inactive branches and keeps each thing for which a pixel can
 * be found where a touch would land on it. Pixel and names are fixed when the list is made, while
 * the gesture is chosen from the thing's components when it is played, so a list fits only the
 * scene in which it was taken.
 */
using System.Numerics;
using client;
using engine;

namespace app;

/// <summary>Something that a player could touch right now.</summary>
public sealed class Playable
{
    public const string CARD = "own_card";

    /// <summary>The same, when a hint points at it.</summary>
    public const string ADVISED_CARD = "advised_card";

    /// <summary>Opens the field for the points that win a match: players who hardly think might never come to many.</summary>
    public const string SHORTER_MATCH = "button_change";

    private const string FEW_POINTS = "25";

    private const float THROW_UNITS = 300;
    private const int WHEEL_STEPS = 4;

    /// <summary>Where a card of a fan may show, in its own square.</summary>
    private static readonly float[] ACROSS = [0, 3, -3, 4.5f, -4.5f];

    private readonly SceneObject thing;
    private readonly Vector2 place;
    private readonly CardDragScript? card;

    private Playable(SceneObject thing, Vector2 place)
    {
        (this.thing, this.place) = (thing, place);
        card = thing.get<CardDragScript>();
        // Cards give up their own names for one of two shared ones, and path and kind follow, so
        // these can't tell two cards apart.
        name = card == null ? thing.name : card.isAdvised ? ADVISED_CARD : CARD;
        path = card == null ? pathOf(thing) : name;
        // Buttons row_1 and row_12 both give row_ here.
        kind = string.Concat(path.Where(letter => !char.IsAsciiDigit(letter)));
    }

    public string name { get; }
    public string path { get; }

    /// <summary>The same for all of a numbered row.</summary>
    public string kind { get; }

    /// <summary>
    /// The closing slash leaves out the menu object itself: only what lies below it counts.
    /// </summary>
    public bool isAtTable => card != null || path.Contains("/in_game_menu/");

    public static Playable[] all() => [.. Scene.roots.SelectMany(below)];

    public void play(Random chance)
    {
        // A card that is already tapped is not thrown; without a scroll view or slider it gets the
        // plain tap at the end.
        if (card is { isTapped: false })
        {
            Input.drag(place, place + Canvas.toScreen(new Vector2(0, THROW_UNITS)));
        }
        else if (thing.get<ScrollView>() != null)
        {
            // Next leaves out its upper bound, hence the + 1: the wheel turns by -4 to 4 steps,
            // and 0 may come.
            Input.plan(new InputFrame(place), new InputFrame(place) { wheel = chance.Next(-WHEEL_STEPS, WHEEL_STEPS + 1) });
        }
        else if (thing.get<Slider>() != null)
        {
            // The drag starts in the middle, so half the width reaches either end: a slider 200
            // wide is dragged by -100 to just under 100 units.
            float half = thing.area!.size.X / 2;
            Input.drag(place, place + Canvas.toScreen(new Vector2((chance.NextSingle() * 2 - 1) * half, 0)));
        }
        else
        {
            Input.tap(place);
            if (thing.get<TextInput>() != null)
            {
                Input.type("Anna");
            }
            else if (name == SHORTER_MATCH)
            {
                Input.type(FEW_POINTS);
                Input.press(Key.ENTER);
            }
        }
    }

    private static IEnumerable<Playable> below(SceneObject top)
    {
        if (!top.activeSelf)
        {
            return [];
        }
        IEnumerable<Playable> found = top.children.SelectMany(below);
        return placeOf(top) is { } place ? found.Append(new Playable(top, place)) : found;
    }

    private static Vector2? placeOf(SceneObject thing)
    {
        if (thing.area is { } area)
        {
            bool isWidget = thing.get<Button>() is { enabled: true, interactable: true } || thing.get<Toggle>() is { enabled: true, interactable: true }
                || thing.get<Slider>() is { enabled: true } || thing.get<TextInput>() is { enabled: true }
                || thing.get<ScrollView>() is { enabled: true } || thing.get<RichLabel>() is { enabled: true };
            return isWidget && Input.reaches(thing) ? area.toScreen(area.size / 2) : null;
        }
        if (Camera.main is not { } camera)
        {
            return null;
        }
        if (thing.get<CardDragScript>() is { droppable: true })
        {
            // with the chat open, cards lie there but stay where they are
            bool canMove = Scene.findRoot("menu")?.find("in_game_menu")?.activeSelf == true;
            // The points are tried in the order of ACROSS, the middle first. A pick must hit a
            // child of this card, so a card covered at all five points gives null and is left out.
            return Array.ConvertAll(ACROSS, x => seen(thing, new Vector3(x, 0, 0))).FirstOrDefault(place => canMove && place is { } at
                && !Input.meetsMenu(at) && Picking.pick(camera, at)?.parent == thing);
        }
        // A collider right below a card is passed over, because the card itself is listed for it.
        return thing.get<Collider>() is { enabled: true } && thing.parent?.get<CardDragScript>() == null
            && seen(thing, Vector3.Zero) is { } touched && !Input.meetsMenu(touched) && Picking.pick(camera, touched) == thing ? touched : null;
    }

    /// <summary>The pixel at which a point of the thing is seen, if it is in the window.</summary>
    private static Vector2? seen(SceneObject thing, Vector3 point) =>
        Camera.main!.worldToScreen(thing.toWorld(point)) is { Z: > 0 } at && at.X > 0 && at.Y > 0 && at.X < Screen.width && at.Y < Screen.height
            ? new Vector2(at.X, at.Y)
            : null;

    private static string pathOf(SceneObject thing) =>
        thing.parent is { } above ? $"{pathOf(above)}/{thing.name}" : thing.name;
}
