namespace engine;

/// <summary>The sun of a room; hidden with its object.</summary>
public sealed class Light : Component
{
    public float intensity { get; set; } = 1;
}
