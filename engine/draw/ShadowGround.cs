namespace engine;

/// <summary>
/// A level, round surface at the height of its object, on which everything that moves above it casts a soft shadow: the
/// cloth of a table. One at a time is drawn.
/// </summary>
public sealed class ShadowGround(float radius) : Component
{
    public float radius { get; } = radius;
}
