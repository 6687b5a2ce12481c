namespace engine;

/// <summary>A painted frame; all in pixels.</summary>
/// <param name="margin">What shadows take around the frame.</param>
/// <param name="cap">Width of each end that keeps its shape while the column between them is stretched; 0: nothing is.</param>
/// <param name="scale">How many times as large it is shown as it was painted.</param>
internal readonly record struct FramePicture(Slot slot, int margin, int cap, float scale = 1);

/// <summary>Frames of the theme, painted once per height and state, narrow, and stretched sideways when shown.</summary>
internal static class FrameSheet
{
    private readonly record struct Key(Frame frame, int width, int height, FrameState state, int unit);

    private const float PARTS_OF_UNIT = 64;

    /// <summary>Of a painted frame with its margins; a page has no room for more.</summary>
    private const int TALLEST = Sheet.SIDE - 8;

    private static readonly Dictionary<Key, FramePicture> PICTURES = [];
    private static int generation;

    /// <param name="unit">Pixels of one unit of the theme.</param>
    public static FramePicture get(Frame frame, int width, int height, FrameState state, float unit)
    {
        if (generation != Sheet.generation)
        {
            PICTURES.Clear();
            generation = Sheet.generation;
        }
        int margin = (int)MathF.Ceiling(frame.margin * unit);
        if (height + margin * 2 > TALLEST)
        {
            float scale = (height + margin * 2) / (float)TALLEST;
            FramePicture smaller = get(frame, (int)(width / scale), (int)(height / scale), state, unit / scale);
            return smaller with { scale = smaller.scale * scale };
        }
        int cap = margin + (int)MathF.Ceiling(frame.cap(height / unit) * unit);
        bool stretches = width + margin * 2 > cap * 2 + 1;
        var key = new Key(frame, stretches ? 0 : width, height, state, (int)(unit * PARTS_OF_UNIT));
        if (!PICTURES.TryGetValue(key, out FramePicture picture))
        {
            int painted = stretches ? cap * 2 + 1 - margin * 2 : width;
            Slot slot = order(frame, painted, height, margin, state, unit);
            PICTURES[key] = picture = new FramePicture(slot, margin, stretches ? cap : 0);
        }
        return picture;
    }

    // apart from get, which would otherwise allocate the painter's values every time
    private static Slot order(Frame frame, int width, int height, int margin, FrameState state, float unit) =>
        Sheet.order(width + margin * 2, height + margin * 2, canvas =>
        {
            canvas.Translate(margin, margin);
            canvas.Scale(unit);
            frame.paint(canvas, width / unit, height / unit, state);
        });
}
