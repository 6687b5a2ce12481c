using engine;

namespace client;

/// <summary>A screen of the two-dimensional layer. Only the <see cref="MenuManager"/> shows and hides menus. Main thread only.</summary>
public abstract class Menu(string name, string objectName) : OrientationChangeListener
{
    /// <summary>What a dialog's frame is higher than its content, in canvas units.</summary>
    private const float UPRIGHT_FRAME = 192;
    private const float LYING_FRAME = 154;

    /// <summary>The name by which messages ask for it.</summary>
    public string name { get; } = name;

    /// <summary>Its object in the scene, and the file that it is built from.</summary>
    public string objectName { get; } = objectName;

    /// <summary>"Back" in a menu above returns to the last primary one.</summary>
    public virtual bool isPrimary => false;

    /// <summary>True for the menus' music, false for the table's, null for whatever is playing.</summary>
    public virtual bool? menuMusic => null;

    /// <summary>Pictures that take long to paint; they are painted before somebody opens it.</summary>
    public virtual IEnumerable<string> slowPictures => [];

    /// <summary>The menu that comes before it right now: nobody sees this one flash up.</summary>
    public virtual string? cover => null;

    /// <summary>Where it lets the table be seen; null for one that covers it.</summary>
    public virtual SceneObject? view => null;

    protected SceneObject root { get; private set; } = null!;
    protected bool isPortrait { get; private set; }

    /// <summary>Once, before anything else: finds the objects, binds the buttons.</summary>
    public virtual void initialize() => root = EngineUtil.findInMenu(objectName);

    public bool isOpen => root.activeSelf;

    /// <summary>Has it painted as it will stand when it opens.</summary>
    public void prepare()
    {
        update();
        MenuView.prepare(root);
    }

    /// <summary>Shows or hides it.</summary>
    /// <param name="request">Names what it is opened for.</param>
    public void setActive(bool active, GameMovesProcedureMessage? request = null)
    {
        bool wasOpen = isOpen;
        root.setActive(active);
        if (active)
        {
            opened(request ?? GameMovesProcedureMessage.openMenu(name));
        }
        else if (wasOpen)
        {
            closed();
        }
    }

    protected virtual void opened(GameMovesProcedureMessage request) => update();

    /// <summary>Another menu takes its place.</summary>
    protected virtual void closed()
    {
    }

    public abstract void localize();

    /// <summary>Player, table or stock have changed. Only while it is open; whoever opens it sees what is new anyway.</summary>
    public virtual void update()
    {
    }

    public virtual void orientationChange(Orientation orientation)
    {
        isPortrait = orientation.isPortrait;
        if (isOpen)
        {
            update();
        }
    }

    /// <summary>Little content has a low frame. The heights are canvas units.</summary>
    /// <param name="below">What always stands under the content.</param>
    protected void fitDialog(string content, float mostUpright, float mostLying, string? below = null)
    {
        float needed = find(content).area!.height + (isPortrait ? UPRIGHT_FRAME : LYING_FRAME) + (below == null ? 0 : find(below).area!.height);
        find("menu_content").area!.height = Math.Min(needed, isPortrait ? mostUpright : mostLying);
    }

    protected int inUnits((int upright, int lying) size) => isPortrait ? size.upright : size.lying;

    protected SceneObject find(string child) => EngineUtil.findObject(root, child);

    protected void onClick(string button, Action action) => find(button).onClick(action);
    protected void setText(string label, string text) => root.setText(label, text);
}
