using System.Numerics;

namespace engine;

/// <summary>A text that shrinks, then wraps, to fit its area. Markup characters in it mean nothing.</summary>
public sealed class Label : Component, Fitting
{
    private readonly FittedText fitted = new();
    private string ownText = "";
    private string ownStyle = "text";
    private bool isAttached;

    public string text
    {
        get => ownText;
        set
        {
            if (ownText != value)
            {
                ownText = value;
                textChanged();
            }
        }
    }

    /// <summary>A text style of the theme, such as "title", "button" or "note".</summary>
    public string style
    {
        get => ownStyle;
        set
        {
            ownStyle = value;
            textChanged();
        }
    }

    /// <summary>Overrides the colour that the frame below gives its texts.</summary>
    public Color? color { get; set; }

    /// <summary>Overrides the style's alignment.</summary>
    public TextAlign? align { get; set; }

    Vector2 Fitting.neededSize(float width) => FittedText.neededSize(text, Theme.current.text(style), width, align);

    internal TextBlock layOut(Vector2 box) => fitted.get(text, Theme.current.text(style), box, align);

    protected override void attached() => isAttached = true;

    private void textChanged()
    {
        if (isAttached && owner.area is { fitsWidth: true } or { fitsHeight: true })
        {
            Canvas.layoutIsCurrent = false;
        }
    }
}
