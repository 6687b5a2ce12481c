/*
 * Paints the parts of round progress displays and two glows. Apart from the upright rim, they go
 * through paint(), which wraps a drawing into a function for a centred square, so the work is done
 * when that function is called.
 */
using SkiaSharp;

namespace art;

/// <summary>Rings that fill up or run out, and the glow of what is ready or on turn.</summary>
internal static class ProgressPictures
{
    private const float SIZE = 128;
    private const float RIM_WIDTH = 48;

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("menu/elements/circle_background", track),
        ("menu/elements/circle_full", ring),
        ("menu/elements/turn_rim", () => Brush.paint(RIM_WIDTH, SIZE * 2, rim)),
        ("menu/elements/glow", paint(canvas => canvas.glow(0, 0, SIZE / 2, Palette.of(0xFFE14D)))),
    ];

    /// <summary>
    /// A property that hands out a function, which is why all() can list it like a finished entry.
    /// </summary>
    private static Func<SKBitmap> track => paint(canvas =>
    {
        canvas.ball(0, 0, 60, Palette.NIGHT.WithAlpha(225));
        canvas.ring(0, 0, 51, SKColors.White.WithAlpha(50), 11);
    });

    private static Func<SKBitmap> ring => paint(canvas =>
    {
        // Radius 51 and width 11 are the same as in track, so that the full ring covers the groove
        // exactly. Change them together.
        canvas.ring(0, 0, 51, SKColors.White, 11);
        canvas.ring(0, 0, 53, SKColors.White.WithAlpha(90), 3);
    });

    /// <summary>Brightest along its middle, which lies on the window's edge.</summary>
    private static void rim(SKCanvas canvas)
    {
        SKColor white = SKColors.White;
        using SKShader across = SKShader.CreateLinearGradient(new(0, 0), new(RIM_WIDTH, 0),
            [white.WithAlpha(0), white.WithAlpha(70), white, white.WithAlpha(70), white.WithAlpha(0)], [0, 0.3f, 0.5f, 0.7f, 1], SKShaderTileMode.Clamp);
        using SKShader along = SKShader.CreateLinearGradient(new(0, 0), new(0, SIZE * 2),
            [white.WithAlpha(0), white, white, white.WithAlpha(0)], [0, 0.2f, 0.8f, 1], SKShaderTileMode.Clamp);
        using SKShader both = SKShader.CreateCompose(across, along, SKBlendMode.DstIn);
        using var paint = new SKPaint { Shader = both };
        canvas.DrawRect(0, 0, RIM_WIDTH, SIZE * 2, paint);
    }

    private static Func<SKBitmap> paint(Action<SKCanvas> draw) => () => Brush.centered(SIZE, draw, 3);
}
