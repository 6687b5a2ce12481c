using SkiaSharp;

namespace engine;

/// <summary>A simple sign such as an arrow, in a box of 100 units.</summary>
internal sealed record Shape(string name, string path, float stroke, bool isFilled)
{
    private const float BOX = 100;

    /// <summary>White, filling a square of this size; an edge makes it wider on each side and reaches down.</summary>
    public void paint(SKCanvas canvas, float size, float edge, float drop)
    {
        using SKPath lines = SKPath.ParseSvgPathData(path);
        using var pen = new SKPaint
        {
            IsAntialias = true, Color = SKColors.White, IsStroke = true, StrokeWidth = stroke + edge * 2 * BOX / size,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        using var inside = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.Scale(size / BOX);
        canvas.Translate(BOX / 2, BOX / 2);
        for (float down = drop; down >= 0; down--)
        {
            canvas.Save();
            canvas.Translate(0, down * BOX / size);
            canvas.DrawPath(lines, pen);
            if (isFilled)
            {
                canvas.DrawPath(lines, inside);
            }
            canvas.Restore();
        }
    }
}
