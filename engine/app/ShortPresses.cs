using System.Numerics;

namespace engine;

/// <summary>
/// Puts back the presses that began and ended between two frames: each gets a frame of its own. Others come at once and as
/// they are.
/// </summary>
internal sealed class ShortPresses
{
    private readonly Queue<(Vector2 position, bool isDown)> changes = [];
    private bool wasDown;

    /// <summary>The last press was seen before it was counted.</summary>
    private bool isAhead;

    /// <param name="position">Of the pointer now.</param>
    /// <param name="isDown">Now, as the window library saw it.</param>
    /// <param name="counted">Presses since the last frame. One that the window library has seen is counted now or in the next frame.</param>
    public (Vector2 position, bool isDown) next(Vector2 position, bool isDown, int counted)
    {
        int fresh = Math.Max(0, counted - (isAhead ? 1 : 0));
        int seen = isDown && !wasDown ? 1 : 0;
        isAhead = seen > fresh;
        int presses = Math.Max(seen, fresh);
        for (bool state = wasDown; presses > 0 || state != isDown;)
        {
            state = !state;
            presses -= state ? 1 : 0;
            changes.Enqueue((position, state));
        }
        wasDown = isDown;
        return changes.TryDequeue(out (Vector2, bool) change) ? change : (position, isDown);
    }
}
