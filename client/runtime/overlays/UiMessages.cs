using System.Numerics;
using engine;

namespace client;

/// <summary>
/// Short texts over everything else, the newest first, each for a few seconds: below the upper edge, or where they hide nothing
/// that the player may want to press.
/// </summary>
public class UiMessages(Timer timer) : OrientationChangeListener
{
    private const int SLOTS = 5;
    private const int SHOWN_MS = 5000;
    private const int TICKS_BETWEEN_LOOKS = 10;

    // canvas units below the upper edge: there the buttons of a table end
    private const float BELOW_EDGE_UPRIGHT = 270;
    private const float BELOW_EDGE_LYING = 170;

    private const string USUAL = "message";

    /// <summary>For where they would hide what can be pressed.</summary>
    private const string NARROW = "narrow_message";

    private static readonly Vector2 NOWHERE = new(-1);

    private readonly List<UiMessageItem> slots = [];
    private SceneObject container = null!;
    private int ticks;

    private class UiMessageItem(SceneObject root)
    {
        public SceneObject root { get; } = root;
        public Area area { get; } = root.area!;
        public Label text { get; } = EngineUtil.findObject(root, "text").get<Label>()!;
        public long until { get; set; }
    }

    public bool areShown => slots.Exists(slot => slot.root.activeSelf);

    public void initialize()
    {
        container = EngineUtil.findInMenu("ui_messages");
        for (int i = 0; i < SLOTS; i++)
        {
            SceneObject root = Resources.blueprint("menu/ui_message");
            root.setParent(container, keepWorldPose: false);
            root.get<Image>()!.takesPresses = false;
            root.setActive(false);
            slots.Add(new UiMessageItem(root));
        }
    }

    public void show(string message, int millis = SHOWN_MS)
    {
        if (message.Length == 0)
        {
            return;
        }
        // the same text again only stays longer
        UiMessageItem? slot = slots.Find(each => each.root.activeSelf && each.text.text == message) ?? slots.Find(each => !each.root.activeSelf);
        if (slot != null)
        {
            (slot.text.text, slot.until) = (message, timer.steadyMillis() + millis);
            if (!slot.root.activeSelf)
            {
                slot.root.siblingIndex = 0;
                slot.root.setActive(true);
                slot.area.anchoredPosition = NOWHERE;
                arrange(anew: false);
            }
        }
    }

    public void hide(string message) =>
        slots.Find(slot => slot.root.activeSelf && slot.text.text == message)?.root.setActive(false);

    public void hideAll() => slots.ForEach(slot => slot.root.setActive(false));

    public void fixedTick()
    {
        foreach (UiMessageItem slot in slots)
        {
            if (slot.root.activeSelf && slot.until < timer.steadyMillis())
            {
                slot.root.setActive(false);
            }
        }
        // a card that is dragged over them doesn't drive them away
        if (++ticks % TICKS_BETWEEN_LOOKS == 0 && !Pointer.isDown)
        {
            arrange(anew: false);
        }
    }

    public void orientationChange(Orientation orientation) => arrange(anew: true);

    /// <summary>Finds places for the new ones, and for those that hide by now what can be pressed.</summary>
    /// <param name="anew">For all: something else lies below them.</param>
    public void arrange(bool anew)
    {
        if (areShown && !findPlaces(anew, USUAL))
        {
            findPlaces(anew: true, NARROW, USUAL);
        }
    }

    /// <summary>False when one of them hides what can be pressed.</summary>
    /// <param name="styles">What is tried for each, until one leaves it room.</param>
    private bool findPlaces(bool anew, params string[] styles)
    {
        var room = new FreeRoom(container);
        ILookup<bool, UiMessageItem> shown = slots.Where(slot => slot.root.activeSelf)
            .ToLookup(slot => anew || slot.area.anchoredPosition == NOWHERE || room.isPressable(slot.area.anchoredPosition, slot.area.size));
        foreach (UiMessageItem staying in shown[false])
        {
            room.take(staying.area.anchoredPosition, staying.area.size);
        }
        bool areFree = true;
        foreach (UiMessageItem moving in shown[true])
        {
            areFree &= Array.Exists(styles, style => place(moving, room, style));
            room.take(moving.area.anchoredPosition, moving.area.size);
        }
        return areFree;
    }

    private static bool place(UiMessageItem message, FreeRoom room, string style)
    {
        message.text.style = style;
        Vector2 size = message.area.size;
        float below = Canvas.isPortrait ? BELOW_EDGE_UPRIGHT : BELOW_EDGE_LYING;
        // a narrow one is high: below the upper edge it would hide a whole title
        float wanted = style == NARROW ? 0 : Canvas.size.Y - below - size.Y;
        message.area.anchoredPosition = room.find(size, new Vector2((Canvas.size.X - size.X) / 2, wanted));
        return !room.isPressable(message.area.anchoredPosition, size);
    }
}
