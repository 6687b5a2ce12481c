using SkiaSharp;

namespace engine;

/// <summary>A painted glyph and where its slot stands from the glyph's origin, in pixels.</summary>
internal readonly record struct GlyphPicture(Slot slot, int left, int top)
{
    public bool isEmpty => slot.width == 0;
}

/// <summary>Glyphs in white, once per face, size and edge; whoever shows them gives the colour.</summary>
internal static class GlyphSheet
{
    /// <summary>Sizes and edges are told apart by a quarter of a pixel.</summary>
    private const float PARTS_OF_PIXEL = 4;

    private readonly record struct Key(int face, ushort glyph, int size, int edge, int drop);

    private static readonly Dictionary<Key, GlyphPicture> PICTURES = [];
    private static int generation;

    /// <param name="edge">Pixels that the outline is wider on each side; 0 for the face itself.</param>
    /// <param name="drop">Pixels that the edge reaches down, as if the letter were thick.</param>
    public static GlyphPicture get(Face face, ushort glyph, float size, float edge = 0, float drop = 0)
    {
        if (generation != Sheet.generation)
        {
            PICTURES.Clear();
            generation = Sheet.generation;
        }
        var key = new Key(face.number, glyph, parts(size), parts(edge), parts(drop));
        if (!PICTURES.TryGetValue(key, out GlyphPicture picture))
        {
            picture = order(face, glyph, key.size / PARTS_OF_PIXEL, key.edge / PARTS_OF_PIXEL, key.drop / PARTS_OF_PIXEL);
            PICTURES[key] = picture;
        }
        return picture;
    }

    private static int parts(float pixels) => (int)MathF.Round(pixels * PARTS_OF_PIXEL);

    private static GlyphPicture order(Face face, ushort glyph, float size, float edge, float drop)
    {
        SKPath? outline = face.outline(glyph, size);
        if (outline == null || outline.IsEmpty)
        {
            return default;
        }
        float stroke = size * face.rounding + edge * 2;
        SKRect bounds = outline.Bounds;
        int left = (int)MathF.Floor(bounds.Left - stroke / 2 - 1);
        int top = (int)MathF.Floor(bounds.Top - stroke / 2 - 1);
        int width = (int)MathF.Ceiling(bounds.Right + stroke / 2 + 1) - left;
        int height = (int)MathF.Ceiling(bounds.Bottom + stroke / 2 + drop + 1) - top;
        Slot slot = Sheet.order(width, height, canvas => paint(canvas, outline, stroke, left, top, drop));
        return new GlyphPicture(slot, left, top);
    }

    private static void paint(SKCanvas canvas, SKPath outline, float stroke, int left, int top, float drop)
    {
        using SKPath shape = outline;
        using var face = new SKPaint { IsAntialias = true, Color = SKColors.White };
        using var pen = new SKPaint
        {
            IsAntialias = true, Color = SKColors.White, IsStroke = true, StrokeWidth = stroke, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Translate(-left, -top);
        canvas.DrawPath(shape, face);
        for (float down = drop; stroke > 0 && down >= 0; down--)
        {
            canvas.Save();
            canvas.Translate(0, down);
            canvas.DrawPath(shape, pen);
            canvas.Restore();
        }
    }
}
