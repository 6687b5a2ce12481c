using engine;

namespace client;

public class ToggleItem(string row, string textKey, Func<bool> read, Action<bool> write) : SettingsItem(row, textKey)
{
    private Toggle toggle = null!;

    /// <summary>A second line that says what it does.</summary>
    public string? noteKey { get; init; }

    public override void localize()
    {
        base.localize();
        if (noteKey != null)
        {
            setText("note", noteKey);
        }
    }

    protected override void bind()
    {
        toggle = find("switch_on").get<Toggle>()!;
        toggle.changed.add(isOn =>
        {
            write(isOn);
            EngineUtil.playClickSound();
        });
    }

    protected override void refresh() => toggle.isOn = read();
}
