using engine;

namespace client;

/// <summary>One row of the settings: shows a value that somebody else keeps, and changes it.</summary>
public abstract class SettingsItem(string row, string textKey)
{
    protected SceneObject root { get; private set; } = null!;

    /// <summary>Some rows are of use only at times.</summary>
    public Func<bool> isShown { get; init; } = () => true;

    public void initialize(SceneObject settings)
    {
        root = EngineUtil.findObject(settings, row);
        bind();
    }

    public virtual void localize() => setText("text", textKey);

    /// <summary>The settings were opened, or something has changed.</summary>
    public void update()
    {
        root.setActive(isShown());
        refresh();
    }

    /// <summary>The player leaves the settings.</summary>
    public virtual void close()
    {
    }

    protected abstract void bind();
    protected abstract void refresh();

    protected SceneObject find(string child) => EngineUtil.findObject(root, child);
    protected void setText(string label, string key) => find(label).getBelow<Label>()!.text = Loc.t(key);

    protected void onClick(string button, Action action)
    {
        EngineUtil.playSoundOnButtonClick(find(button));
        find(button).get<Button>()!.clicked.add(action);
    }
}
