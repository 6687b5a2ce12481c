using core;
using engine;

namespace client;

/// <summary>Short texts over everything else, the newest first, each for a few seconds.</summary>
public class UiMessages(Timer timer) : OrientationChangeListener
{
    private const int SLOTS = 5;
    private const int SHOWN_MS = 5000;
    private const float TOP_PORTRAIT = -270;
    private const float TOP_LANDSCAPE = -170;

    private readonly List<Slot> slots = [];
    private SceneObject container = null!;

    private class Slot(SceneObject root)
    {
        public SceneObject root { get; } = root;
        public Label text { get; } = EngineUtil.findObject(root, "text").get<Label>()!;
        public long until { get; set; }
    }

    public void initialize()
    {
        container = EngineUtil.findInMenu("ui_messages");
        for (int i = 0; i < SLOTS; i++)
        {
            SceneObject root = Resources.blueprint("menu/ui_message");
            root.setParent(container, keepWorldPose: false);
            root.setActive(false);
            slots.Add(new Slot(root));
        }
    }

    public void show(string message, int millis = SHOWN_MS)
    {
        if (message.Length == 0)
        {
            return;
        }
        // the same text again only stays longer
        Slot? slot = slots.Find(each => each.root.activeSelf && each.text.text == message) ?? slots.Find(each => !each.root.activeSelf);
        if (slot != null)
        {
            (slot.text.text, slot.until) = (message, timer.steadyMillis() + millis);
            slot.root.siblingIndex = 0;
            slot.root.setActive(true);
        }
    }

    public void hideAll() => slots.ForEach(slot => slot.root.setActive(false));

    public void fixedTick()
    {
        foreach (Slot slot in slots)
        {
            if (slot.root.activeSelf && slot.until < timer.steadyMillis())
            {
                slot.root.setActive(false);
            }
        }
    }

    public void orientationChange(Orientation orientation) =>
        container.area!.anchoredPosition = new(0, orientation.isPortrait ? TOP_PORTRAIT : TOP_LANDSCAPE);
}
