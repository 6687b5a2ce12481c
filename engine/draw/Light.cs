using System.Numerics;

namespace engine;

/// <summary>The sun of a room; it shines along its object's forward axis and is hidden with its object.</summary>
public sealed class Light : Component
{
    /// <summary>Where it comes from while a scene has no light of its own: from the player's upper left, slightly from the front.</summary>
    public static readonly Vector3 USUAL_DIRECTION = Vector3.Normalize(new Vector3(-0.42f, -0.82f, 0.5f));

    public float intensity { get; set; } = 1;
}
