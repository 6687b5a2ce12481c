using engine;

namespace client;

/// <summary>One row of the settings: shows a value that somebody else keeps, and changes it.</summary>
/// <param name="name">Of its object.</param>
/// <param name="kind">The file among the scenes' settings that it is built from.</param>
public abstract class SettingsMenuItem(string name, string textKey, string kind)
{
    protected SceneObject root { get; private set; } = null!;

    /// <summary>Adds its row at the end of the list.</summary>
    public void initialize(SceneObject list)
    {
        root = add(kind, name, list);
        initializeOnce();
    }

    public virtual void localize() => setText("text", textKey);

    /// <summary>The settings were opened, or something has changed.</summary>
    public virtual void update()
    {
    }

    /// <summary>The player leaves the settings.</summary>
    public virtual void onCloseMenu()
    {
    }

    protected abstract void initializeOnce();

    protected static SceneObject add(string kind, string name, SceneObject parent)
    {
        SceneObject made = Resources.blueprint("menu/settings/" + kind);
        made.name = name;
        made.setParent(parent, keepWorldPose: false);
        return made;
    }

    protected SceneObject find(string child) => EngineUtil.findObject(root, child);
    protected void setText(string label, string key) => root.setText(label, Loc.t(key));
    protected void onClick(string button, Action action) => find(button).onClick(action);
}
