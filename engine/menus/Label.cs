namespace engine;

/// <summary>A text that shrinks, then wraps, to fit its area. Markup characters in it mean nothing.</summary>
public sealed class Label : Component
{
    public string text { get; set; } = "";

    /// <summary>A text style of the theme, such as "title", "button" or "note".</summary>
    public string style { get; set; } = "text";

    /// <summary>Overrides the style's colour.</summary>
    public Color? color { get; set; }
}
