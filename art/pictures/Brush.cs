/*
 * Makes bitmaps and adds short calls to SKCanvas for filled, outlined, glowing and shadowed
 * shapes. The drawing calls create their own paint and dispose it before they return; fade and pen
 * prepare the gradient and stroke paints. Overloads that take path data parse it, pass the path on
 * and dispose it. Moves, turns and clips go through at and inside, which restore the canvas once
 * the given action has run.
 */
using SkiaSharp;

namespace art;

/// <summary>Short ways to paint shapes on a canvas. Shapes are written as SVG path data.</summary>
internal static class Brush
{
    /// <summary>A picture whose canvas measures width x height units.</summary>
    /// <param name="pixels">Pixels for one unit.</param>
    public static SKBitmap paint(float width, float height, Action<SKCanvas> draw, float pixels = 1)
    {
        // Fractions of a pixel are cut off: a width of 10.5 at 1 pixel per unit gives 10. The
        // caller owns the bitmap.
        var bitmap = new SKBitmap(new SKImageInfo((int)(width * pixels), (int)(height * pixels), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(pixels);
        draw(canvas);
        return bitmap;
    }

    /// <summary>A square picture; its middle is the canvas's 0.</summary>
    public static SKBitmap centered(float size, Action<SKCanvas> draw, float pixels = 1) =>
        paint(size, size, canvas => canvas.at(size / 2, size / 2, 1, 0, () => draw(canvas)), pixels);

    public static SKPath shape(string data) => SKPath.ParseSvgPathData(data);

    /// <summary>
    /// x and y are the upper left corner; the caller disposes the path.
    /// </summary>
    public static SKPath box(float x, float y, float width, float height, float rounding)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRoundRect(SKRect.Create(x, y, width, height), rounding));
        return builder.Detach();
    }

    public static void fill(this SKCanvas canvas, SKPath shape, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(shape, paint);
    }

    public static void fill(this SKCanvas canvas, string data, SKColor color)
    {
        using SKPath path = shape(data);
        canvas.fill(path, color);
    }

    /// <summary>From one colour at the top to another at the bottom.</summary>
    public static void fill(this SKCanvas canvas, SKPath shape, SKColor top, SKColor bottom)
    {
        using SKPaint paint = fade(top, bottom, shape.Bounds.Top, shape.Bounds.Bottom);
        canvas.DrawPath(shape, paint);
    }

    public static void line(this SKCanvas canvas, SKPath shape, SKColor color, float width)
    {
        using SKPaint paint = pen(color, width);
        canvas.DrawPath(shape, paint);
    }

    public static void line(this SKCanvas canvas, string data, SKColor color, float width)
    {
        using SKPath path = shape(data);
        canvas.line(path, color, width);
    }

    public static void line(this SKCanvas canvas, float fromX, float fromY, float toX, float toY, SKColor color, float width)
    {
        using SKPaint paint = pen(color, width);
        canvas.DrawLine(fromX, fromY, toX, toY, paint);
    }

    public static void ball(this SKCanvas canvas, float x, float y, float radius, SKColor color) => canvas.oval(x, y, radius, radius, color);

    public static void oval(this SKCanvas canvas, float x, float y, float radiusX, float radiusY, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawOval(x, y, radiusX, radiusY, paint);
    }

    public static void ring(this SKCanvas canvas, float x, float y, float radius, SKColor color, float width)
    {
        using SKPaint paint = pen(color, width);
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>Light that fades out from its middle.</summary>
    public static void glow(this SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        using SKShader shader = SKShader.CreateRadialGradient(new(x, y), radius, [color, color.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawCircle(x, y, radius, paint);
    }

    public static void shadow(this SKCanvas canvas, SKPath shape, float blur, float down, byte opacity)
    {
        using SKMaskFilter filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0x2A, 0x14, 0x38, opacity), MaskFilter = filter };
        // Paints the shadow alone, so the shape itself has to be drawn afterwards, or the shadow
        // would lie on top of it.
        canvas.at(0, down, 1, 0, () => canvas.DrawPath(shape, paint));
    }

    /// <summary>A sign that must be read: an edge all round, reaching down as if the sign were thick.</summary>
    public static void sticker(this SKCanvas canvas, SKPath shape, SKColor color, SKColor edge, float edgeWidth, float drop)
    {
        // The edge comes first, since its copies also cover the inside of the shape, which the
        // fill then paints over.
        canvas.thick(shape, edge, edgeWidth, drop);
        canvas.fill(shape, color);
    }

    public static void thick(this SKCanvas canvas, SKPath shape, SKColor edge, float edgeWidth, float drop)
    {
        const float step = 1.5f;
        // Goes from the lowest copy upwards in small steps that merge into one solid side: a drop
        // of 4 gives copies at 4, 2.5 and 1, a drop of 0 just one.
        for (float down = drop; down >= 0; down -= step)
        {
            canvas.at(0, down, 1, 0, () =>
            {
                canvas.fill(shape, edge);
                // Half of a line's width falls inside the shape, so the doubled width leaves
                // edgeWidth outside it.
                canvas.line(shape, edge, edgeWidth * 2);
            });
        }
    }

    /// <summary>Paints something that is drawn around its own origin.</summary>
    public static void at(this SKCanvas canvas, float x, float y, float scale, float degrees, Action draw)
    {
        // draw has to match each Save of its own with a Restore, otherwise the Restore below ends
        // the wrong state.
        canvas.Save();
        // The drawing meets these steps in reverse: it is scaled about its origin, then turned,
        // then moved, so scale and degrees do not shift x and y.
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Scale(scale);
        draw();
        canvas.Restore();
    }

    public static void inside(this SKCanvas canvas, SKPath shape, Action draw)
    {
        canvas.Save();
        // The clip lasts until Restore and can only narrow a clip that is already set.
        canvas.ClipPath(shape, antialias: true);
        draw();
        canvas.Restore();
    }

    public static SKPath placed(this SKPath shape, float x, float y, float scale)
    {
        // Changes the given path itself and hands it back, so a second call adds to the first.
        // Scale comes before the move: with x 10 and scale 2, a point at 3 goes to 16.
        shape.Transform(SKMatrix.CreateScaleTranslation(scale, scale, x, y));
        return shape;
    }

    private static SKPaint fade(SKColor top, SKColor bottom, float from, float to)
    {
        using SKShader shader = SKShader.CreateLinearGradient(new(0, from), new(0, to), [top, bottom], SKShaderTileMode.Clamp);
        // The paint keeps its own reference to the shader, which may therefore be disposed here;
        // the caller disposes the paint.
        return new SKPaint { IsAntialias = true, Shader = shader };
    }

    /// <summary>
    /// The caller disposes the paint. Round caps lengthen an open line by half its width at each
    /// end.
    /// </summary>
    private static SKPaint pen(SKColor color, float width) => new()
    {
        IsAntialias = true, Color = color, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
    };
}
