/*
 * Makes the backdrop of a road in two halves that must fit each other: a curved strip of mesh, the
 * same for all roads, and a picture painted from the colours of one Sky. The constants tie them
 * together, so that the picture isn't stretched and its horizon lies at height 0 of the strip. The
 * picture is painted from back to front: air, stars, sun or moon, clouds. A fixed seed makes it
 * come out the same each time.
 */
using System.Numerics;
using engine;
using SkiaSharp;

namespace art;

/// <summary>A painted sky round the far end of a road. It also hides the tables that stand farther off in the same world.</summary>
internal static class RoadSky
{
    private const float DISTANCE = 880;
    private const float TOP = 620;
    private const float BOTTOM = -60;

    /// <summary>To both sides of the way ahead, in radians.</summary>
    private const float SIDE = 1.9f;

    private const int WIDTH = 2304;
    /// <summary>
    /// Keeps pixels square on the strip, whose arc is 2 * 1.9 * 880 = 3344 long and 680 high: 2304
    /// * 680 / 3344 gives 468.
    /// </summary>
    private const int HEIGHT = (int)(WIDTH * (TOP - BOTTOM) / (2 * SIDE * DISTANCE));
    /// <summary>
    /// The row that lands at height 0, about 427 of the 468. Air below it keeps the horizon's
    /// colour, because the gradient is clamped.
    /// </summary>
    private const float HORIZON = HEIGHT * TOP / (TOP - BOTTOM);

    public static readonly Mesh DOME = new("roads/sky", () =>
    {
        const int steps = 40;
        var dome = new Shape();
        for (int k = 0; k <= steps; k++)
        {
            // Runs from -1.9 to 1.9; the middle column, k = 20, looks straight along +Z.
            float turn = (k * 2f / steps - 1) * SIDE;
            var outward = new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn));
            int high = dome.corner(outward * DISTANCE + new Vector3(0, TOP, 0), -outward, Color.WHITE, new Vector2(k / (float)steps, 0));
            dome.corner(outward * DISTANCE + new Vector3(0, BOTTOM, 0), -outward, Color.WHITE, new Vector2(k / (float)steps, 1));
            if (k > 0)
            {
                // Each column adds two corners, upper then lower, so high - 2 and high - 1 are
                // those of the column before. The first column has none to join.
                dome.triangle(high, high + 1, high - 2);
                dome.triangle(high + 1, high - 1, high - 2);
            }
        }
        return dome.toMesh();
    });

    public static SKBitmap paint(Sky sky)
    {
        var picture = new SKBitmap(new SKImageInfo(WIDTH, HEIGHT, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        using SKShader air = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, HORIZON),
            [Palette.of(sky.top), Palette.of(sky.middle), Palette.of(sky.horizon)], [0.15f, 0.6f, 0.97f], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = air };
        canvas.DrawPaint(paint);
        var random = new Random(6);
        if (sky.light != SkyLight.SUN)
        {
            // Also behind the moon, which is painted later and covers them. The power below 1
            // moves stars down towards the horizon, where they fade to less than half.
            for (int k = 0; k < 520; k++)
            {
                float y = MathF.Pow(random.NextSingle(), 0.8f) * HORIZON * 0.93f;
                byte opacity = (byte)(random.between(90, 255) * (1 - y / HORIZON * 0.6f));
                canvas.ball(random.between(0, WIDTH), y, k % 13 == 0 ? 2.4f : random.between(0.7f, 1.5f), Palette.of(0xFFF6DC).WithAlpha(opacity));
            }
        }
        (float x, float high) = (WIDTH * 0.405f, HORIZON * 0.56f);
        if (sky.light == SkyLight.SUN)
        {
            canvas.glow(x, high, 230, Palette.of(0xFFF6D0).WithAlpha(150));
            canvas.glow(x, high, 75, Palette.of(0xFFF9E4).WithAlpha(235));
        }
        else if (sky.light == SkyLight.MOON)
        {
            canvas.glow(x, high, 190, Palette.of(0xFFF0C8).WithAlpha(95));
            canvas.ball(x, high, 44, Palette.of(0xFFF3CF));
            canvas.ball(x - 14, high - 10, 9, Palette.of(0xF0DDB0));
            canvas.ball(x + 14, high + 12, 12, Palette.of(0xF0DDB0));
            canvas.ball(x + 17, high - 19, 6, Palette.of(0xF0DDB0));
        }
        // One cloud in each of 22 equal slots, shifted at random within it, so none of the sky
        // stays bare for long. Higher ones are larger, as if nearer: about 47 at the top of their
        // band, 15 at its bottom.
        for (int k = 0; k < 22; k++)
        {
            float y = HORIZON * random.between(0.45f, 0.93f);
            cloud(canvas, (k + random.NextSingle()) * WIDTH / 22, y, 10 + (HORIZON - y) * 0.16f, sky, (byte)random.between(120, 220));
        }
        return picture;
    }

    private static void cloud(SKCanvas canvas, float x, float y, float size, Sky sky, byte opacity)
    {
        using SKPath whole = Cloud.outline(x, y, size);
        canvas.fill(whole, Palette.of(sky.cloud).WithAlpha(opacity), Palette.mix(Palette.of(sky.cloud), Palette.of(sky.middle), 0.5f).WithAlpha(opacity));
    }
}
