namespace engine;

/// <summary>A switch. Only the player's own change is announced, not one made by code.</summary>
public sealed class Toggle : Component
{
    public readonly Signal<bool> changed = new();

    public bool isOn { get; set; }
    public bool interactable { get; set; } = true;
}
