namespace engine;

/// <summary>Shows a part of its first child, which may be higher than the view. Wheel, drag and bar move it.</summary>
public sealed class ScrollView : Component
{
    /// <summary>1 is the top, 0 the bottom.</summary>
    public float verticalPosition { get; set; } = 1;
}
