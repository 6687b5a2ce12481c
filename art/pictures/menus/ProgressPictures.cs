using SkiaSharp;

namespace art;

/// <summary>What fills up or runs out in menus: rings, an hourglass, stars, the glow of what is ready.</summary>
internal static class ProgressPictures
{
    private const float SIZE = 128;
    private const string BULB = "M-50 -58L50 -58C50 -10 14 10 8 58L-8 58C-14 10 -50 -10 -50 -58Z";

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("menu/elements/circle_background", track),
        ("menu/elements/circle_full", ring(SKColors.White)),
        ("menu/elements/turn_glow", paint(canvas => canvas.glow(0, 0, 62, SKColors.White))),
        ("menu/missions/circle_bg", track),
        ("menu/missions/circle", ring(Palette.of(0x5BD67E))),
        ("menu/missions/negative_circle", ring(Palette.RED)),
        ("menu/missions/sand_top", sand(1)),
        ("menu/missions/sand_bottom", sand(-1)),
        ("menu/elements/glow", paint(canvas => canvas.glow(0, 0, SIZE / 2, Palette.of(0xFFE14D)))),
        ("menu/missions/star", paint(canvas => CardSigns.star(canvas, 0, 2, 54, Palette.of(0x8A4A00), 5, 5))),
    ];

    private static Func<SKBitmap> track => paint(canvas =>
    {
        canvas.ball(0, 0, 60, Palette.NIGHT.WithAlpha(225));
        canvas.ring(0, 0, 51, SKColors.White.WithAlpha(50), 11);
    });

    private static Func<SKBitmap> ring(SKColor color) => paint(canvas =>
    {
        canvas.ring(0, 0, 51, color, 11);
        canvas.ring(0, 0, 53, SKColors.White.WithAlpha(90), 3);
    });

    /// <param name="up">1 for the upper bulb, which narrows downward, -1 for the lower one.</param>
    private static Func<SKBitmap> sand(int up) => paint(canvas =>
    {
        canvas.Scale(1, up);
        using SKPath bulb = Brush.shape(BULB);
        canvas.fill(bulb, Palette.of(0xFFD873), Palette.of(0xF0A030));
    });

    private static Func<SKBitmap> paint(Action<SKCanvas> draw) =>
        () => Brush.paint(SIZE, SIZE, canvas => canvas.at(SIZE / 2, SIZE / 2, 1, 0, () => draw(canvas)));
}
