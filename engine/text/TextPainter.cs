using System.Numerics;
using SkiaSharp;

namespace engine;

/// <summary>Paints texts into pictures, looking like those of the menus. Any thread may call it.</summary>
public static class TextPainter
{
    /// <summary>Height of a capital letter or figure as a share of the text's size.</summary>
    public const float CAPITAL = NumeralFace.HEIGHT;

    /// <summary>A text with little room shrinks to this share of its size before it wraps.</summary>
    private const float SMALLEST = 0.6f;
    private const float SHRINK_STEP = 2;

    /// <param name="numerals">Figures are the round ones of cards, coins and scores.</param>
    public static float width(string text, float size, bool numerals = false) => lay(text, size, numerals, null).width;

    /// <summary>One line, unless it has too little room; x is its middle, y the middle of its capitals.</summary>
    /// <param name="edgeWidth">How much the edge is wider than the letters, on each side.</param>
    /// <param name="drop">How far the edge reaches down, as if the letters were thick.</param>
    public static void draw(
        SKCanvas canvas, string text, float x, float y, float size, SKColor color, bool numerals = false,
        SKColor edge = default, float edgeWidth = 0, float drop = 0, Vector2? room = null)
    {
        TextBlock block = lay(text, size, numerals, room);
        Vector2 taken = room ?? new Vector2(block.width, block.height);
        canvas.Save();
        canvas.Translate(x - taken.X / 2, y - taken.Y / 2);
        if (edge.Alpha > 0)
        {
            for (float down = drop; down >= 0; down--)
            {
                draw(canvas, block, down, edge, edgeWidth);
            }
        }
        draw(canvas, block, 0, color, 0);
        canvas.Restore();
    }

    private static TextBlock lay(string text, float size, bool numerals, Vector2? room) => room is { } box
        ? TextBlock.fit(new ShapedText(text, numerals), box, size, size * SMALLEST, SHRINK_STEP, 1, TextAlign.CENTER, false)
        : TextBlock.fit(new ShapedText(text, numerals), new Vector2(float.PositiveInfinity), size, size, 1, 1, TextAlign.LEFT, false);

    internal static void draw(SKCanvas canvas, TextBlock block, float down, SKColor color, float wider)
    {
        using var face = new SKPaint { IsAntialias = true, Color = color };
        using var pen = new SKPaint { IsAntialias = true, Color = color, IsStroke = true, StrokeJoin = SKStrokeJoin.Round };
        foreach (PlacedGlyph glyph in block.glyphs)
        {
            using SKPath? outline = glyph.face.outline(glyph.id, block.size);
            if (outline == null)
            {
                continue;
            }
            canvas.Save();
            canvas.Translate(glyph.x, glyph.y + down);
            canvas.DrawPath(outline, face);
            pen.StrokeWidth = block.size * glyph.face.rounding + wider * 2;
            if (pen.StrokeWidth > 0)
            {
                canvas.DrawPath(outline, pen);
            }
            canvas.Restore();
        }
    }
}
