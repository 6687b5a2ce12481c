using System.Numerics;
using engine;

namespace client;

/// <summary>
/// Short texts over everything else, the newest first, each for a few seconds. At a table they stand below the buttons of its
/// upper edge, on the start screen below the game's name, in lobbies above their table; in menus, where titles are, at the lower edge.
/// </summary>
public class UiMessages(Timer timer) : OrientationChangeListener
{
    private const int SLOTS = 5;
    private const int SHOWN_MS = 5000;

    // canvas units
    private const float BOTTOM = 10;

    /// <summary>How far below the upper edge, in upright and in lying windows.</summary>
    private static readonly Dictionary<string, (float upright, float lying)> BELOW_EDGE = new()
    {
        ["in_game"] = (270, 170), ["intro"] = (390, 205), ["multiplayer"] = (16, 10), ["with_friends_menu"] = (16, 10),
    };

    /// <summary>Lying, the table of a lobby is seen beside its dialog: so far from the start of the lines.</summary>
    private const float LOBBY_TABLE = 0.28f;
    private static readonly string[] LOBBIES = ["multiplayer", "with_friends_menu"];

    private readonly List<UiMessageItem> slots = [];
    private SceneObject container = null!;
    private string menu = "";
    private bool isPortrait;

    private class UiMessageItem(SceneObject root)
    {
        public SceneObject root { get; } = root;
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
        place();
    }

    /// <summary>The menu below them changes.</summary>
    public void standOver(string menu)
    {
        this.menu = menu;
        place();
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
            slot.root.siblingIndex = 0;
            slot.root.setActive(true);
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
    }

    public void orientationChange(Orientation orientation)
    {
        isPortrait = orientation.isPortrait;
        place();
    }

    private void place()
    {
        bool isAbove = BELOW_EDGE.TryGetValue(menu, out (float upright, float lying) below);
        var edge = new Vector2(0.5f, isAbove ? 1 : 0);
        float across = isPortrait || !LOBBIES.Contains(menu) ? edge.X : TextDirection.isRightToLeft ? 1 - LOBBY_TABLE : LOBBY_TABLE;
        Vector2 hook = edge with { X = across };
        container.area!.anchor(hook, hook, edge);
        container.area.anchoredPosition = new Vector2(0, !isAbove ? BOTTOM : isPortrait ? -below.upright : -below.lying);
        container.get<Layout>()!.alignment = edge with { Y = 1 - edge.Y };
    }
}
