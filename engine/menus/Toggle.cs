namespace engine;

/// <summary>A switch. Only the player's own change is announced, not one made by code.</summary>
public sealed class Toggle : Component
{
    private const float SLIDE_SECONDS = 0.12f;

    public readonly Signal<bool> changed = new();

    private float? knob;

    public bool isOn { get; set; }
    public bool interactable { get; set; } = true;

    /// <summary>Moves the knob on; 0 is off, 1 is on. It starts where it belongs.</summary>
    internal float slide(float seconds)
    {
        float end = isOn ? 1 : 0;
        float step = seconds / SLIDE_SECONDS;
        float now = knob is { } last ? last + Math.Clamp(end - last, -step, step) : end;
        knob = now;
        return now;
    }
}
