namespace engine;

/// <summary>Long text with headings and links, written by ourselves: "# heading", "[shown](link)".</summary>
public sealed class RichLabel : Component
{
    public readonly Signal<string> linkClicked = new();

    public string text { get; set; } = "";
}
