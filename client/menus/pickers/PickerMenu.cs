using engine;

namespace client;

/// <summary>
/// Things to choose from, by their pictures. What is locked shows its price; a press leads to the ways to unlock it.
/// </summary>
public abstract class PickerMenu(string name, string objectName, string titleKey, InQueue inQueue) : Menu(name, objectName)
{
    private const string CHOSEN = "slot_green";
    private const string OTHER = "slot";

    private readonly Dictionary<string, SceneObject> items = [];

    /// <summary>The names of the lists in the scene, with what is in them.</summary>
    protected abstract IEnumerable<(string list, string[] items)> lists { get; }

    /// <summary>What one thing looks like in the list.</summary>
    protected virtual string blueprint => "menu/items/picker_item";

    protected abstract string picture(string item);
    protected abstract string current();

    /// <summary>Null when everybody may have it, or when it is unlocked now.</summary>
    protected abstract LockedItemsService? lockOf(string item);

    /// <summary>Stores the choice and tells who must know of it.</summary>
    protected abstract void select(string item);

    /// <summary>For lists whose pictures depend on the player.</summary>
    protected virtual void refresh(SceneObject button)
    {
    }

    protected virtual GameMovesProcedureMessage back() => GameMovesProcedureMessage.backToPrimaryMenu();

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", () => inQueue.post(back()));
        foreach ((string list, string[] names) in lists)
        {
            SceneObject holder = find(list);
            foreach (string item in names)
            {
                items[item] = build(item, holder);
            }
        }
    }

    public override void setActive(bool active, int place = 0)
    {
        base.setActive(active, place);
        if (active)
        {
            root.getBelow<ScrollView>()?.verticalPosition = 1;
            update();
        }
    }

    public override void localize() => setText("title", Loc.t(titleKey));

    public override void update()
    {
        string chosen = current();
        foreach ((string item, SceneObject button) in items)
        {
            button.get<Button>()!.style = item == chosen ? CHOSEN : OTHER;
            EngineUtil.findObject(button, "chosen").setActive(item == chosen);
            refresh(button);
            LockedItemsService? itsLock = lockOf(item);
            EngineUtil.findObject(button, "price").setActive(itsLock != null);
            if (itsLock != null)
            {
                setText(button, "coins", itsLock.coinsRequired.ToString());
            }
        }
    }

    private SceneObject build(string item, SceneObject list)
    {
        SceneObject button = Resources.blueprint(blueprint);
        button.setParent(list, keepWorldPose: false);
        EngineUtil.findObject(button, "image").get<Image>()!.sprite = Resources.texture(picture(item));
        EngineUtil.onClick(button, () => choose(item));
        return button;
    }

    private void choose(string item)
    {
        if (lockOf(item) != null)
        {
            // "change_frame" offers a "frame"
            inQueue.post(GameMovesProcedureMessage.watchRewardAd(name["change_".Length..], item, picture(item)));
            return;
        }
        select(item);
        inQueue.post(back());
    }
}
