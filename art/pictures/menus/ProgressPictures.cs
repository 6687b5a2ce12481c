using SkiaSharp;

namespace art;

/// <summary>Rings that fill up or run out, and the glow of what is ready or on turn.</summary>
internal static class ProgressPictures
{
    private const float SIZE = 128;

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("menu/elements/circle_background", track),
        ("menu/elements/circle_full", ring),
        ("menu/elements/turn_glow", paint(canvas => canvas.glow(0, 0, 62, SKColors.White))),
        ("menu/elements/glow", paint(canvas => canvas.glow(0, 0, SIZE / 2, Palette.of(0xFFE14D)))),
    ];

    private static Func<SKBitmap> track => paint(canvas =>
    {
        canvas.ball(0, 0, 60, Palette.NIGHT.WithAlpha(225));
        canvas.ring(0, 0, 51, SKColors.White.WithAlpha(50), 11);
    });

    private static Func<SKBitmap> ring => paint(canvas =>
    {
        canvas.ring(0, 0, 51, SKColors.White, 11);
        canvas.ring(0, 0, 53, SKColors.White.WithAlpha(90), 3);
    });

    private static Func<SKBitmap> paint(Action<SKCanvas> draw) =>
        () => Brush.paint(SIZE, SIZE, canvas => canvas.at(SIZE / 2, SIZE / 2, 1, 0, () => draw(canvas)));
}
