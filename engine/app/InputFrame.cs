using System.Numerics;

namespace engine;

/// <summary>What the player's hands did since the last frame; the position in screen pixels, y up, from the bottom left.</summary>
public readonly record struct InputFrame(Vector2 position, bool isDown = false)
{
    public float wheel { get; init; }
    public Key keysDown { get; init; }
    public Key keysPressed { get; init; }
    public string typed { get; init; } = "";
}
