using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>What is seen when spades are broken: cracks in the table, and a spade in two halves that a booster throws there.</summary>
internal static class BrokenSpades
{
    private const float GLASS = 5;
    private const float SPADE = 4;
    private const float APART = 0.55f;
    private const float LEAN = 9;

    private const string CRACK = "L.3 -.9L-.55 -.3L.45 .25L-.2 1.3L0 9";

    private static readonly Mesh GLASS_MESH = new("spades/broken_glass", () => Flat.rectangle(GLASS, GLASS, 0, Color.WHITE).toMesh());

    private static readonly Mesh HALVES = new("spades/broken_spades", () => new Shape().add(thick(-1)).add(thick(1)).toMesh());

    public static SceneObject glass() => new SceneObject("broken_glass")
        .show(GLASS_MESH, Look.pictured("game_specific/spades/broken_glass", isLit: false, isTransparent: true));

    public static SceneObject mark() => new SceneObject("broken_spades").show(HALVES);

    /// <summary>The left (-1) or the right (1) half of a spade.</summary>
    public static SKPath half(int side, float radius)
    {
        using SKPath beside = Brush.shape($"M0 -9{CRACK}L{side * 9} 9L{side * 9} -9Z").placed(0, 0, radius);
        using SKPath whole = ClassicSuit.SPADES.at(0, 0, radius);
        return whole.Op(beside, SKPathOp.Intersect);
    }

    private static Shape thick(int side)
    {
        using SKPath part = half(side, SPADE);
        using var pen = new SKPaint { IsStroke = true, StrokeWidth = 0.7f, StrokeJoin = SKStrokeJoin.Round };
        using SKPath edge = pen.GetFillPath(part, 50);
        using SKPath rim = part.Op(edge, SKPathOp.Union);
        Color blue = Tint.of(0x5B53C8, 0.5f);
        Color cream = Tint.of(0xFFF6E2, 0.3f);
        return new Shape().add(new Shape()
            .add(Extruded.extrude(rim, 0.4f, 0.9f, 0.15f, cream, cream.times(0.8f), 0.3f))
            .add(Extruded.extrude(part, 0.8f, 0.8f, 0.2f, blue, blue.times(0.7f), 0.3f)),
            Matrix4x4.CreateRotationY(-side * LEAN * MathF.PI / 180) * Matrix4x4.CreateTranslation(side * APART, 0, 0));
    }

    /// <summary>Splinters round the place that was hit, larger and fainter the farther away they lie.</summary>
    public static SKBitmap glassPicture() => Brush.paint(2, 2, canvas => canvas.at(1, 1, 1, 0, () =>
    {
        const int rays = 15;
        float[] rings = [0.07f, 0.24f, 0.47f, 0.72f, 0.97f];
        var chance = new Random(5);
        SKPoint[][] corners = [.. rings.Select((radius, ring) => Enumerable.Range(0, rays).Select(ray =>
            Outline.at(radius * (1 - chance.NextSingle() * (ring == rings.Length - 1 ? 0.45f : 0.2f)), (ray + chance.NextSingle() * 0.5f) * 360 / rays)).ToArray())];
        canvas.glow(0, 0, 0.95f, SKColors.White.WithAlpha(110));
        for (int ring = 1; ring < rings.Length; ring++)
        {
            for (int ray = 0; ray < rays; ray++)
            {
                int next = (ray + 1) % rays;
                using SKPath splinter = Outline.soft([corners[ring - 1][ray], corners[ring][ray], corners[ring][next], corners[ring - 1][next]], 0.004f);
                canvas.fill(splinter, SKColors.White.WithAlpha((byte)(chance.Next(20, 130) * (1.2f - rings[ring]))));
                canvas.at(0.006f, 0.008f, 1, 0, () => canvas.line(splinter, Palette.of(0x10263A).WithAlpha(70), 0.012f));
                canvas.line(splinter, SKColors.White.WithAlpha((byte)(240 - 130 * rings[ring])), 0.009f);
            }
        }
        canvas.ball(0, 0, 0.05f, SKColors.White);
    }), 256);
}
