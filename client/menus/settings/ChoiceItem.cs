using engine;

namespace client;

/// <summary>Some buttons in a row, one of them chosen. Each is named after its value.</summary>
public class ChoiceItem(string row, string textKey, string[] values, Func<string> read, Action<string> write)
    : SettingsItem(row, textKey)
{
    private const string CHOSEN = "tab_on";
    private const string OTHER = "tab";

    /// <summary>Buttons with pictures have no text.</summary>
    public string? textKeys { get; init; }

    public override void localize()
    {
        base.localize();
        foreach (string value in textKeys == null ? [] : values)
        {
            setText(value, textKeys + value);
        }
    }

    protected override void bind()
    {
        foreach (string value in values)
        {
            onClick(value, () =>
            {
                write(value);
                refresh();
            });
        }
    }

    public override void refresh()
    {
        foreach (string value in values)
        {
            find(value).get<Button>()!.style = value == read() ? CHOSEN : OTHER;
        }
    }
}
