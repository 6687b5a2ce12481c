using engine;

namespace client;

/// <summary>One row of the settings: shows a value that somebody else keeps, and changes it. By itself it is a heading.</summary>
public class SettingsItem(string row, string textKey)
{
    protected SceneObject root { get; private set; } = null!;

    public void initialize(SceneObject settings)
    {
        root = EngineUtil.findObject(settings, row);
        bind();
    }

    public virtual void localize() => setText("text", textKey);

    /// <summary>The settings were opened, or something has changed.</summary>
    public virtual void refresh()
    {
    }

    /// <summary>The player leaves the settings.</summary>
    public virtual void close()
    {
    }

    protected virtual void bind()
    {
    }

    protected SceneObject find(string child) => EngineUtil.findObject(root, child);
    protected void setText(string label, string key) => find(label).getBelow<Label>()!.text = Loc.t(key);

    protected void onClick(string button, Action action) => EngineUtil.onClick(find(button), action);
}
