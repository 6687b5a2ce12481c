using engine;

namespace client;

/// <summary>Does something, or shows what is chosen and opens the menu where that changes.</summary>
public class ButtonItem(string row, string textKey, string buttonTextKey, Action press) : SettingsItem(row, textKey)
{
    public Action<SceneObject>? show { get; init; }

    public override void localize()
    {
        base.localize();
        setText("button", buttonTextKey);
        refresh();
    }

    public override void refresh() => show?.Invoke(root);

    protected override void bind() => onClick("button", press);
}
