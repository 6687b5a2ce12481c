using engine;

namespace client;

/// <summary>Some buttons in a row, one of them chosen. Each is named after its value.</summary>
public class ChoiceItem(string name, string textKey, string[] values, Func<string> read, Action<string> write, string kind = "choice")
    : SettingsMenuItem(name, textKey, kind)
{
    private const string CHOSEN = "tab_on";
    private const string OTHER = "tab";

    private readonly string kind = kind;

    /// <summary>What the keys of the buttons' texts begin with.</summary>
    public string? textKeys { get; init; }

    public override void localize()
    {
        base.localize();
        foreach (string value in textKeys == null ? [] : values)
        {
            setText(value, textKeys + value);
        }
    }

    protected override void initializeOnce()
    {
        foreach (string value in values)
        {
            adjust(add(kind + "_button", value, find("choices")), value);
            onClick(value, () =>
            {
                write(value);
                update();
            });
        }
    }

    /// <summary>A new button gets what its text doesn't say.</summary>
    protected virtual void adjust(SceneObject button, string value)
    {
    }

    public override void update()
    {
        foreach (string value in values)
        {
            find(value).get<Button>()!.style = value == read() ? CHOSEN : OTHER;
        }
    }
}
