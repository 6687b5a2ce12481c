/*
 * Builds the meshes of the round table and its cushions and paints the picture of its felt. The
 * solids come from outlines of radius and height that are turned about the vertical axis, with
 * heights counted from the table top at TOP or the floor at FOOT. Rooms shows wood, felt and
 * cushions as separate parts and hands wood and cushions to the floor picture too, so a changed
 * outline shows in both. Nothing is kept between calls, and the felt's fibres come from a fixed
 * seed, so equal colours give equal results.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>The table that all rooms share, with its felt, wooden rim, golden studs and the cushions around it.</summary>
internal static class RoundTable
{
    public const float TOP = -1.3f;

    /// <summary>Eight plates just fit.</summary>
    public const float FELT_RADIUS = 42;

    private const float FOOT = Scenery.GROUND;
    private const int PLANKS = 32;
    private const int STUDS = 16;
    private static readonly Color GOLD = Tint.of(0xFFD873, 0.8f);

    public static MeshData felt() => Turned.turn(72,
        [new(0, TOP, Color.WHITE.withOpacity(0)), new(FELT_RADIUS, TOP, Color.WHITE.withOpacity(0))], FELT_RADIUS).toMesh();

    /// <summary>Pets, cards and arrows cast their shadows on the felt.</summary>
    public static void catchShadows(SceneObject room) =>
        new SceneObject("shadows", room) { localPosition = new Vector3(0, TOP + 0.05f, 0) }.add(new ShadowGround(FELT_RADIUS));

    public static MeshData wood(TableColors colors)
    {
        Color dark = Tint.of(colors.wood, 0.25f);
        Color light = Tint.of(colors.woodLight, 0.3f);
        Color under = Tint.of(Tint.mix(colors.wood, 0x2A1020, 0.42f), 0.15f);
        Rim[] rim =
        [
            .. Turned.tube(FELT_RADIUS + 2.3f, TOP + 0.1f, 2.7f, 1.9f, 12, share => Tint.mix(light, dark, MathF.Abs(share - 0.42f) * 2)),
            new(FELT_RADIUS + 4.6f, TOP - 3, under), new(FELT_RADIUS + 1, TOP - 4.2f, under), new(8, TOP - 4.4f, under.times(0.7f)),
        ];
        // Planks are coloured before studs and foot are added, so those keep their plain colours.
        // With 96 sides to 32 planks, each plank gets three sides.
        Shape table = Turned.turn(96, rim).recolor(plank);
        for (int k = 0; k < STUDS; k++)
        {
            // The half step sets the studs between the multiples of a sixteenth turn.
            Vector3 at = Place.around((k + 0.5f) * MathF.Tau / STUDS, FELT_RADIUS + 2.2f, TOP + 1.95f);
            table.add(Solids.ball(at, new Vector3(0.62f, 0.3f, 0.62f), GOLD, 8));
        }
        // The foot begins at -4, above the underside at TOP - 4.4 = -5.7, and is still wider there
        // than the underside's opening of radius 8, so no gap shows. The heights -4 and -12 don't
        // follow TOP.
        return table.add(Turned.turn(24,
            [new(9, -4, under), new(7, -12, dark), new(9, FOOT + 5, dark), new(20, FOOT + 2, dark), new(21, FOOT, under)])).toMesh();
    }

    public static MeshData cushions()
    {
        uint[] colors = [0x3FB7C9, 0xFFC44D, 0x8C6BE0];
        var seats = new Shape();
        for (int k = 0; k < colors.Length; k++)
        {
            Color cloth = Tint.of(colors[k], 0.06f);
            Color shade = cloth.times(0.78f);
            const int steps = 14;
            // Half an ellipse from top to bottom: step 0 lies at radius 8.5 and FOOT + 12.6, step
            // 7 at the widest radius 13.5, step 14 at radius 8.5 again, 0.6 above the floor. Only
            // step 7 has the pale colour, which makes a seam.
            Rim bulge(int step)
            {
                (float sin, float cos) = MathF.SinCos(MathF.PI * step / steps);
                Color color = step == steps / 2 ? Tint.of(0xFFF3DC, 0.1f) : Tint.mix(cloth, shade, step / (float)steps);
                return new Rim(8.5f + 5 * sin, FOOT + 6.6f + 6 * cos, color);
            }
            Rim[] outline = [new(0, FOOT + 12.4f, cloth), new(2, FOOT + 12.6f, cloth), .. Enumerable.Range(0, steps + 1).Select(bulge)];
            // The three cushions take the quarter turns 1 to 3; the quarter at angle 0 stays free.
            seats.add(Turned.turn(30, outline), Matrix4x4.CreateTranslation(Place.around((k + 1) * MathF.PI / 2, FELT_RADIUS + 13)));
        }
        return seats.toMesh();
    }

    /// <summary>Soft fibres, two light lines, and the shadow of the rim.</summary>
    public static SKBitmap paintFelt(TableColors colors)
    {
        const int pixels = 1024;
        const float middle = pixels / 2f;
        var random = new Random(4);
        var bitmap = new SKBitmap(new SKImageInfo(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        SKColor[] shades = [Palette.of(colors.middle), Palette.of(colors.felt), Palette.of(colors.edge)];
        // The gradient ends at the bitmap's edge, 512 pixels out, and reaches the felt colour at
        // 0.55 of that, about 282.
        using (SKShader shader = SKShader.CreateRadialGradient(new SKPoint(middle, middle), middle, shades, [0, 0.55f, 1], SKShaderTileMode.Clamp))
        using (var cloth = new SKPaint { Shader = shader })
        {
            canvas.DrawRect(0, 0, pixels, pixels, cloth);
        }
        using var light = new SKPaint { IsAntialias = true, StrokeWidth = 1.3f, Color = SKColors.White.WithAlpha(9) };
        using var dark = new SKPaint { IsAntialias = true, StrokeWidth = 1.3f, Color = Palette.of(0x0B3F48).WithAlpha(12) };
        for (int k = 0; k < 5200; k++)
        {
            Vector3 fibre = Place.around(random.between(0, MathF.Tau), 9);
            (float x, float y) = (random.Next(pixels), random.Next(pixels));
            canvas.DrawLine(x, y, x + fibre.X, y + fibre.Z, k % 2 == 0 ? light : dark);
        }
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 4, Color = Palette.of(0xD8F5E4).WithAlpha(70) };
        canvas.DrawCircle(middle, middle, 486, line);
        line.StrokeWidth = 2;
        canvas.DrawCircle(middle, middle, 474, line);
        using SKMaskFilter blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
        // Radius 524 lies beyond the edge at 512. The stroke covers 501 to 547, so just its inner
        // part and the blur darken the felt.
        using var shadow = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 46, Color = Palette.of(0x06323C).WithAlpha(120), MaskFilter = blur };
        canvas.DrawCircle(middle, middle, 524, shadow);
        return bitmap;
    }

    /// <summary>Every plank of the rim has a shade of its own.</summary>
    private static Color plank(Vector3 at, Color color)
    {
        // Atan2 gives -π to π; adding a turn and taking the rest brings that to 0 up to 1. A
        // quarter turn back, -0.25, becomes 0.75 and so plank 24. The sine then gives each plank
        // number a fixed factor between 0.88 and 1.02.
        float turn = (MathF.Atan2(at.Z, at.X) / MathF.Tau + 1) % 1;
        return color.times(0.95f + 0.07f * MathF.Sin(MathF.Floor(turn * PLANKS) * 2.3f));
    }
}
