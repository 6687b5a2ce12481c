using engine;

namespace client;

/// <summary>
/// Things to choose from, by their pictures. What is locked shows its price; a press leads to the ways to unlock it.
/// </summary>
/// <param name="isOfProfile">A choice is told to all tables, and both ways lead back to the player's profile.</param>
public abstract class PickerMenu(string name, string titleKey, InQueue inQueue, bool isOfProfile = false) : Menu(name, name + "_menu")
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

    protected abstract void select(string item);

    /// <summary>For lists whose pictures depend on the player.</summary>
    protected virtual void refresh(SceneObject button)
    {
    }

    public override void initialize()
    {
        base.initialize();
        onClick("button_back", back);
    }

    protected override void opened(GameMovesProcedureMessage request)
    {
        if (items.Count == 0)
        {
            buildLists();
        }
        root.getBelow<ScrollView>()?.verticalPosition = 1;
        update();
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
                button.setText("coins", itsLock.coinsRequired.ToString());
            }
        }
    }

    /// <summary>Not before somebody wants to see them: at the start they would cost more than the whole menu.</summary>
    private void buildLists()
    {
        foreach ((string list, string[] names) in lists)
        {
            SceneObject holder = find(list);
            foreach (string item in names)
            {
                items[item] = build(item, holder);
            }
        }
    }

    private SceneObject build(string item, SceneObject list)
    {
        SceneObject button = Resources.blueprint(blueprint);
        button.setParent(list, keepWorldPose: false);
        EngineUtil.findObject(button, "image").get<Image>()!.sprite = Resources.texture(picture(item));
        button.onClick(() => choose(item));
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
        if (isOfProfile)
        {
            inQueue.post(GameMovesProcedureMessage.updateUserInfo());
        }
        back();
    }

    private void back() => inQueue.post(
        isOfProfile ? GameMovesProcedureMessage.openMenu("profile") : GameMovesProcedureMessage.backToPrimaryMenu());
}
