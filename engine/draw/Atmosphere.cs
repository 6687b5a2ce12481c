namespace engine;

/// <summary>The colours of a room's light and air. The first one that is shown holds for the whole scene.</summary>
public sealed class Atmosphere : Component
{
    internal static readonly Atmosphere USUAL = new();

    public Color sun { get; set; } = Color.parse("#9E8761");

    /// <summary>What reaches surfaces that face the sky, and those that face the floor.</summary>
    public Color fromAbove { get; set; } = Color.parse("#99ADCC");
    public Color fromBelow { get; set; } = Color.parse("#997870");

    /// <summary>What far things fade into, and the sky; null for the camera's own colour.</summary>
    public Color? haze { get; set; }
}
