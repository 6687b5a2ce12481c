/*
 * Builds the paths in Skia, centred on the origin where the shape is a rectangle or star. soft
 * does the main work by letting Skia's paint effects bake rounding and border into real geometry,
 * and star feeds it corners placed by at.
 */
using SkiaSharp;

namespace art;

/// <summary>Flat outlines for <see cref="Extruded"/>.</summary>
internal static class Outline
{
    public static SKPath roundedRectangle(float halfWidth, float halfHeight, float rounding)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRect(-halfWidth, -halfHeight, halfWidth, halfHeight), rounding, rounding);
        return builder.Detach();
    }

    /// <summary>A polygon with rounded corners, made wider all round by the border.</summary>
    public static SKPath soft(SKPoint[] corners, float rounding, float border = 0)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        using SKPath sharp = builder.Detach();
        using SKPathEffect effect = SKPathEffect.CreateCorner(rounding);
        using var fill = new SKPaint { PathEffect = effect };
        // The high scale keeps curves fine on small outlines. The caller owns the path that is
        // returned, so it is disposed here only when a border replaces it.
        SKPath rounded = fill.GetFillPath(sharp, 50);
        if (border == 0)
        {
            return rounded;
        }
        // A stroke lies half on each side of the edge: border 0.1 needs width 0.2 to reach 0.1
        // outwards, and the union swallows the inner half.
        using var pen = new SKPaint { IsStroke = true, StrokeWidth = border * 2, StrokeJoin = SKStrokeJoin.Round };
        using SKPath inner = rounded;
        using SKPath edge = pen.GetFillPath(inner, 50);
        return inner.Op(edge, SKPathOp.Union);
    }

    public static SKPath star(int points, float radius, float innerRadius) => soft([.. Enumerable.Range(0, points * 2).Select(k =>
        at(k % 2 == 0 ? radius : innerRadius, k * 180f / points - 90))], radius * 0.12f);

    public static SKPoint at(float radius, float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new SKPoint(radius * cos, radius * sin);
    }
}
