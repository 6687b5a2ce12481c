using engine;

namespace client;

/// <summary>Shows what is chosen, as a text or a picture, and opens the menu where that changes.</summary>
public class ButtonItem(string name, string textKey, Action press) : SettingsMenuItem(name, textKey, "button")
{
    public Func<string>? value { get; init; }

    public string buttonKey { get; init; } = "common.change";

    /// <summary>The path of a picture.</summary>
    public Func<string>? picture { get; init; }

    public override void localize()
    {
        base.localize();
        setText("button", buttonKey);
        update();
    }

    public override void update()
    {
        root.setText("value", value?.Invoke() ?? "");
        find("picture").get<Image>()!.sprite = picture == null ? null : Resources.texture(picture());
    }

    protected override void initializeOnce()
    {
        find("value").setActive(value != null);
        find("picture").setActive(picture != null);
        onClick("button", press);
    }
}
