using System.Numerics;
using engine;

namespace client;

/// <summary>
/// Where the cards of a hand lie: on an arc, in more rows the more they are, so that each can be read. Those that can't be
/// played lie lower and closer together. Lengths are those of a hand; a card is 5.5 wide.
/// </summary>
/// <param name="room">How far apart the outermost cards of a row may lie.</param>
/// <param name="inOneRow">More cards lie in at least two rows.</param>
/// <param name="rowHeight">How much of the cards behind a row is seen.</param>
/// <param name="mostBehind">So far the rows behind the first may rise; then the hand sinks below the window's edge.</param>
public record HandFan(float room, int inOneRow, float rowHeight, float mostBehind = HandFan.HIGHEST)
{
    /// <summary>Of the others.</summary>
    public static readonly HandFan USUAL = new(13, 15, 2);

    /// <summary>Where many sit, they must not cover each other.</summary>
    public static readonly HandFan SMALL = new(9, 15, 2);

    public const float CARD_THICKNESS = 0.04f;

    /// <summary>Shows a card's number and colour.</summary>
    public const float READABLE_STEP = 1.62f;

    private const float WIDEST_STEP = 1.95f;
    private const float MOST_APART = 0.45f;
    private const float RADIUS = 42;

    /// <summary>A wide row bends less, so that its ends stay on the screen.</summary>
    private const float WIDEST_ANGLE = 0.32f;

    private const float HALF_WIDTH = 2.75f;
    private const float HALF_LENGTH = 3.75f;
    private const float RAISED = 0.55f;

    /// <summary>All rows behind the first together.</summary>
    private const float HIGHEST = 6;

    /// <summary>The number and colour of the first row's cards are still seen.</summary>
    private const float MOST_SUNK = 4;

    /// <summary>How far the lowest corner of a hand lies from its middle.</summary>
    public const float LOWEST = 5.04f;

    /// <summary>Of a single row.</summary>
    public const float HEIGHT = LOWEST + HALF_LENGTH;

    public Pose poseOf(IReadOnlyList<bool> disabled, int card)
    {
        int count = disabled.Count;
        int readable = 1 + (int)(room / READABLE_STEP);
        int rows = count <= inOneRow ? 1 : Math.Max(2, (count + readable - 1) / readable);
        // the rows behind, which come first, are the shorter ones
        int row = Enumerable.Range(0, rows).First(each => card < count * (each + 1) / rows);
        int start = count * row / rows;
        int size = count * (row + 1) / rows - start;

        float step = Math.Min(WIDEST_STEP, room / Math.Max(1, size - 1));
        int off = disabled.Skip(start).Take(size).Count(each => each);
        int offBefore = disabled.Skip(start).Take(card - start).Count(each => each);
        int on = size - off;
        float together = on > 0 && off > 0 ? Math.Clamp(step - READABLE_STEP, 0, MOST_APART * on / off) : 0;
        float apart = on > 0 ? together * off / on : 0;
        int place = card - start;
        float along = (place - (size - 1) / 2f) * step + apart * (place - offBefore - (on - 1) / 2f) - together * (offBefore - (off - 1) / 2f);

        float radius = Math.Max(RADIUS, step * (size - 1) / WIDEST_ANGLE);
        float end = step * (size - 1) / 2 / radius;
        float lowered = radius * (1 - MathF.Cos(end)) + HALF_WIDTH * MathF.Sin(end);
        float height = Math.Min(rowHeight + RAISED, HIGHEST / Math.Max(1, rows - 1));
        float sunk = Math.Clamp((rows - 1) * height - mostBehind, 0, MOST_SUNK);
        float forward = LOWEST - HALF_LENGTH - lowered - (rows - 1 - row) * height + sunk - (disabled[card] ? 0 : RAISED);
        return Pose.ORIGIN.move(0, CARD_THICKNESS * card, radius + forward)
            .turn(Vector3.UnitY, along / radius * 180 / MathF.PI).move(0, 0, -radius);
    }
}
