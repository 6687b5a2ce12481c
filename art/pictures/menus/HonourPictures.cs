/*
 * Paints a laurel wreath, a beam of light and a round carpet, each returned by all as a function
 * that does the work when called. laurel and stage draw around 0, 0 in the middle of their square,
 * while spotlight counts from the upper left corner of its canvas.
 */
using SkiaSharp;

namespace art;

/// <summary>What honours the winners: on the podium and in the score.</summary>
internal static class HonourPictures
{
    private const float HALF = 128;

    private static readonly SKColor BRASS = Palette.of(0x8A4B00);

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("menu/elements/laurel", () => Brush.centered(HALF * 2, laurel, 2.5f)),
        ("menu/elements/spotlight", () => Brush.paint(100, 300, spotlight, 4)),
        ("table/podium/stage", () => Brush.centered(HALF * 2, stage, 4)),
    ];

    /// <summary>Falls on the own pillar.</summary>
    private static void spotlight(SKCanvas canvas)
    {
        using SKPath cone = Brush.shape("M32 0L68 0L98 291L2 291Z");
        canvas.fill(cone, SKColors.White.WithAlpha(130), SKColors.White.WithAlpha(60));
        canvas.oval(50, 290, 49, 9, SKColors.White.WithAlpha(200));
    }

    /// <summary>The carpet below the podium.</summary>
    private static void stage(SKCanvas canvas)
    {
        canvas.ball(0, 0, HALF, Palette.of(0xC62E4C));
        using SKPath ray = Brush.shape("M0 0L-12.6 -128L12.6 -128Z");
        // 16 steps of 22.5 degrees make the full circle; a ray spans about 11.25, so the gaps are
        // as wide as the rays.
        for (int k = 0; k < 16; k++)
        {
            canvas.at(0, 0, 1, k * 22.5f, () => canvas.fill(ray, Palette.of(0xE2495F)));
        }
        canvas.ring(0, 0, 112, Palette.of(0xA8203E), 15);
        for (int k = 0; k < 32; k++)
        {
            SKPoint at = Outline.at(112, k * 11.25f);
            canvas.ball(at.X, at.Y, k % 2 == 0 ? 4.6f : 3, Palette.of(0xFFE58A));
        }
        canvas.glow(0, 0, 96, Palette.of(0xFFD9A0).WithAlpha(120));
    }

    /// <summary>Open at the top, for a face in its middle.</summary>
    private static void laurel(SKCanvas canvas)
    {
        using SKPath leaf = Brush.shape("M0 -1C.62 -.5 .62 .5 0 1C-.62 .5 -.62 -.5 0 -1Z");
        // All edges come before all faces, or the edge of one leaf would cut into its neighbour's
        // face.
        foreach (bool isEdge in new[] { true, false })
        {
            for (int k = 0; k < 14; k++)
            {
                int side = k % 2 == 0 ? -1 : 1;
                // k / 2 drops the remainder, so both leaves of a pair get the same angle: 18 for
                // the first pair, 138 for the seventh. Counted from the bottom, that leaves 84
                // degrees open at the top.
                float degrees = 18 + k / 2 * 20;
                SKPoint at = Outline.at(104, 90 + side * degrees);
                // Follows the circle with a lean of 24 degrees, mirrored by side.
                canvas.at(at.X, at.Y, 1, side * (degrees + 90 + 24), () => canvas.at(0, 0, 21, 0, () =>
                {
                    if (isEdge)
                    {
                        canvas.fill(leaf, BRASS);
                        canvas.line(leaf, BRASS, 0.34f);
                    }
                    else
                    {
                        canvas.fill(leaf, Palette.of(0xFFE58A), Palette.of(0xFFB81F));
                    }
                }));
            }
        }
    }
}
