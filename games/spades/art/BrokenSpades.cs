using engine;
using SkiaSharp;

namespace art;

/// <summary>What is seen when spades are broken: cracks in the table, and a spade in two halves that a booster throws there.</summary>
internal static class BrokenSpades
{
    private const float GLASS = 5;
    private const float SPADE = 6;
    private const string FOLDER = "game_specific/spades/";
    private const string CRACK = "L.14 -.75L-.26 -.22L.26 .2L-.06 .62L0 9";

    private static readonly Mesh GLASS_MESH = new("spades/broken_glass", () => Flat.rectangle(GLASS, GLASS, 0, Color.WHITE).toMesh());
    private static readonly Mesh SPADE_MESH = new("spades/broken_spades", () => Flat.rectangle(SPADE, SPADE, 0, Color.WHITE).toMesh());

    public static SceneObject glass() => lying("broken_glass", GLASS_MESH);
    public static SceneObject mark() => lying("broken_spades", SPADE_MESH);

    /// <summary>Without a shadow, which would be that of the whole square.</summary>
    private static SceneObject lying(string name, Mesh mesh)
    {
        Material picture = Look.pictured(FOLDER + name, isLit: false, isTransparent: true);
        picture.isSoft = true;
        return new SceneObject(name).show(mesh, picture);
    }

    /// <summary>About 46 from the middle on all sides.</summary>
    public static void drawMark(SKCanvas canvas)
    {
        foreach (int side in new[] { -1, 1 })
        {
            using SKPath part = half(side, 46);
            canvas.at(side * 7, 0, 1, side * 9, () => canvas.sticker(part, Palette.of(0x7C76D8), Palette.of(0x2B1B44), 6, 5));
        }
    }

    public static SKBitmap markPicture() => Brush.centered(128, drawMark, 3);

    /// <summary>The left (-1) or the right (1) half of a spade.</summary>
    private static SKPath half(int side, float radius)
    {
        using SKPath beside = Brush.shape($"M0 -9{CRACK}L{side * 9} 9L{side * 9} -9Z").placed(0, 0, radius);
        using SKPath whole = ClassicSuit.SPADES.at(0, 0, radius);
        return whole.Op(beside, SKPathOp.Intersect);
    }

    /// <summary>Splinters round the place that was hit, larger and fainter the farther away they lie.</summary>
    public static SKBitmap glassPicture() => Brush.centered(2, canvas =>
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
                canvas.at(0.006f, 0.008f, 1, 0, () => canvas.line(splinter, Palette.of(0x10263A).WithAlpha(70), 0.02f));
                canvas.line(splinter, SKColors.White.WithAlpha((byte)(255 - 90 * rings[ring])), 0.014f);
            }
        }
        canvas.ball(0, 0, 0.05f, SKColors.White);
    }, 256);
}
