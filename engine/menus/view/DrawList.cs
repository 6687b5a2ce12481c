using System.Numerics;

namespace engine;

/// <summary>Four corners on the screen (pixels, y down), clockwise from the top left, with their points in the picture.</summary>
internal record struct Quad(
    Vector2 topLeft, Vector2 topRight, Vector2 bottomRight, Vector2 bottomLeft, Vector2 from, Vector2 to, Color color)
{
    /// <summary>Set for a triangle: its corners are the first three, with the points from, to and this one.</summary>
    public Vector2? third { get; init; }
}

/// <summary>A rectangle of screen pixels, y down.</summary>
internal readonly record struct PixelBox(int left, int top, int right, int bottom)
{
    private const float FARTHEST = 100_000;

    public static readonly PixelBox EVERYTHING = new(0, 0, int.MaxValue, int.MaxValue);

    public static readonly PixelBox NOTHING = default;

    public bool isEmpty => right <= left || bottom <= top;

    public PixelBox and(PixelBox other) => new(
        Math.Max(left, other.left), Math.Max(top, other.top), Math.Min(right, other.right), Math.Min(bottom, other.bottom));

    /// <summary>The smallest box around both.</summary>
    public PixelBox around(PixelBox other) => isEmpty ? other : other.isEmpty ? this : new(
        Math.Min(left, other.left), Math.Min(top, other.top), Math.Max(right, other.right), Math.Max(bottom, other.bottom));

    /// <summary>Around these points, with the pixels that smooth edges take.</summary>
    public static PixelBox around(Vector2 least, Vector2 most) => new(
        (int)Math.Clamp(least.X - 2, -FARTHEST, FARTHEST), (int)Math.Clamp(least.Y - 2, -FARTHEST, FARTHEST),
        (int)Math.Clamp(most.X + 3, -FARTHEST, FARTHEST), (int)Math.Clamp(most.Y + 3, -FARTHEST, FARTHEST));
}

/// <summary>Quads that share a clip and a page of the sheet, or a picture that the graphics card knows by this number.</summary>
internal readonly record struct DrawCall(int page, uint picture, PixelBox clip, int first, int count);

/// <summary>All that a frame of menus shows, from back to front. It keeps its memory from frame to frame.</summary>
internal sealed class DrawList
{
    private Quad[] quads = new Quad[1024];
    private readonly List<DrawCall> calls = [];
    private int used;

    public IReadOnlyList<DrawCall> drawCalls => calls;
    public ReadOnlySpan<Quad> quadsOf(DrawCall call) => quads.AsSpan(call.first, call.count);
    public int count => used;

    /// <summary>Tells of all that is shown.</summary>
    public void report(ChangedArea area)
    {
        foreach (DrawCall call in calls)
        {
            int look = HashCode.Combine(call.page, call.picture, call.clip);
            foreach (ref readonly Quad quad in quadsOf(call))
            {
                (Vector2 least, Vector2 most) = reachOf(quad);
                area.add(HashCode.Combine(look, quad), PixelBox.around(least, most).and(call.clip));
            }
        }
    }

    /// <summary>What is outside this box is not drawn.</summary>
    public PixelBox clip { get; set; } = PixelBox.EVERYTHING;

    public void clear()
    {
        calls.Clear();
        used = 0;
        clip = PixelBox.EVERYTHING;
    }

    public void add(int page, in Quad quad) => add(page, 0, quad);
    public void addPicture(uint picture, in Quad quad) => add(0, picture, quad);

    private void add(int page, uint picture, in Quad quad)
    {
        if (isOutside(quad))
        {
            return;
        }
        if (used == quads.Length)
        {
            Array.Resize(ref quads, used * 2);
        }
        quads[used] = quad;
        if (calls.Count > 0 && calls[^1] is var last && last.page == page && last.picture == picture && last.clip == clip)
        {
            calls[^1] = last with { count = last.count + 1 };
        }
        else
        {
            calls.Add(new DrawCall(page, picture, clip, used, 1));
        }
        used++;
    }

    private bool isOutside(in Quad quad)
    {
        (Vector2 least, Vector2 most) = reachOf(quad);
        return most.X <= clip.left || most.Y <= clip.top || least.X >= clip.right || least.Y >= clip.bottom;
    }

    private static (Vector2 least, Vector2 most) reachOf(in Quad quad) => (
        Vector2.Min(Vector2.Min(quad.topLeft, quad.topRight), Vector2.Min(quad.bottomLeft, quad.bottomRight)),
        Vector2.Max(Vector2.Max(quad.topLeft, quad.topRight), Vector2.Max(quad.bottomLeft, quad.bottomRight)));
}
