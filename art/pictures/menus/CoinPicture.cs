/*
 * Draws a gold coin with an eight, as a menu icon through all and straight onto other pictures
 * through draw. Layers go from back to front around 0, 0, and canvas.at sets place and size.
 */
using SkiaSharp;

namespace art;

internal static class CoinPicture
{
    private const string EIGHT = "M0 -28C-16 -28 -16 -2 0 -2C16 -2 16 -28 0 -28ZM0 -2C-21 -2 -21 28 0 28C21 28 21 -2 0 -2Z";

    private static readonly SKColor DARK = Palette.of(0xB86A00);
    private static readonly SKColor EDGE = Palette.of(0x7A4300);

    public static IEnumerable<(string, Func<SKBitmap>)> all() => [("menu/coins/coin_icon", paint)];

    /// <summary>
    /// The centre is 2 above the middle because the lower edge ball reaches 67 down, while the
    /// upper rim reaches 61.
    /// </summary>
    private static SKBitmap paint() => Brush.paint(128, 128, canvas => draw(canvas, 64, 62, 0.99f), 3);

    /// <summary>At full size it is 122 across.</summary>
    public static void draw(SKCanvas canvas, float x, float y, float size) => canvas.at(x, y, size, 0, () =>
    {
        using SKPath face = Brush.box(-58, -58, 116, 116, 58);
        // it also lies on gold
        canvas.ball(0, 6, 61, EDGE);
        canvas.ball(0, 0, 61, EDGE);
        canvas.ball(0, 5, 58, DARK);
        canvas.fill(face, Palette.of(0xFFE07A), Palette.of(0xFFB21A));
        canvas.ring(0, 0, 43, Palette.of(0xF09A00), 7);
        canvas.line(EIGHT, DARK, 18);
        canvas.line(EIGHT, Palette.of(0xFFF6D0), 10);
        canvas.line("M-46 -18A50 50 0 0 1 -20 -45", SKColors.White.WithAlpha(170), 7);
    });
}
