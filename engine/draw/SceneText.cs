namespace engine;

/// <summary>A line of text standing in the scene.</summary>
public sealed class SceneText : Component
{
    public string text { get; set; } = "";
    public Color color { get; set; } = Color.WHITE;

    /// <summary>Height of a line in units of the object's space.</summary>
    public float size { get; set; } = 1;
}
