using engine;

namespace client;

/// <summary>Shows what is chosen and opens the menu where that changes.</summary>
public class MenuItem(string row, string textKey, Action open, Action<SceneObject> show) : SettingsItem(row, textKey)
{
    public override void localize()
    {
        base.localize();
        setText("button_change", "common.change");
        show(root);
    }

    protected override void bind() => onClick("button_change", open);
    protected override void refresh() => show(root);
}
