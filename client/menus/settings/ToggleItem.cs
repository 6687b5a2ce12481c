using engine;

namespace client;

/// <param name="kind">"toggle", "rule" with a note below its text, or "part" of a group.</param>
public class ToggleItem(string name, string textKey, Func<bool> read, Action<bool> write, string kind = "toggle")
    : SettingsMenuItem(name, textKey, kind)
{
    private Toggle toggle = null!;

    /// <summary>A second line that says what the rule does while it is on or off.</summary>
    public Func<bool, string>? noteKey { get; init; }

    public override void localize()
    {
        base.localize();
        showNote();
    }

    public override void update()
    {
        toggle.isOn = read();
        showNote();
    }

    protected override void initializeOnce()
    {
        toggle = find("switch_on").get<Toggle>()!;
        toggle.changed.add(isOn =>
        {
            EngineUtil.playClickSound();
            write(isOn);
            showNote();
        });
    }

    private void showNote()
    {
        if (noteKey != null)
        {
            setText("note", noteKey(read()));
        }
    }
}
