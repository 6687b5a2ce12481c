namespace engine;

/// <summary>A value between two ends. Only the player's own change is announced.</summary>
public sealed class Slider : Component
{
    public readonly Signal<float> changed = new();

    public float minimum { get; set; }
    public float maximum { get; set; } = 1;
    public float value { get; set; }
}
