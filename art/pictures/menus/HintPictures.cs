/*
 * Paints the pointing hand and the ring for taps, each on a square of 128. The hand is drawn
 * around 0, 0, so canvas.at moves it to the middle, shrinks it a little and tilts it; the ring
 * uses HALF for its centre and needs no such move.
 */
using SkiaSharp;

namespace art;

/// <summary>The hand that shows what to do, and the ring where it taps.</summary>
internal static class HintPictures
{
    private const float HALF = 64;

    private static readonly SKColor EDGE = Suit.SUPER.deep;
    private static readonly SKColor FOLD = Palette.of(0xD9B98A);

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("menu/assistant/hand", () => Brush.paint(HALF * 2, HALF * 2, canvas => canvas.at(HALF, HALF, 0.88f, -14, () => hand(canvas)), 3)),
        ("menu/assistant/tap", () => Brush.paint(HALF * 2, HALF * 2, canvas => ring(canvas), 2)),
    ];

    /// <summary>A glove with a raised finger, its cuff in the colours of the cards.</summary>
    private static void hand(SKCanvas canvas)
    {
        using SKPath cuff = Brush.box(-22, 44, 54, 20, 9);
        // The cuff comes before the glove, whose lower edge at 45 covers the top of it at 44.
        canvas.thick(cuff, EDGE, 5, 4);
        canvas.fill(cuff, Palette.of(0x8062D6), Palette.VIOLET);
        using SKPath glove = Brush.shape(
            "M-24 -46A11 11 0 0 1 -2 -46L-2 -16A9.500 9.500 0 0 1 15 -12A9.500 9.500 0 0 1 30 -5A8.500 8.500 0 0 1 43 4"
            + "L42 20C41 38 30 45 12 45L0 45C-14 45 -22 38 -29 28L-45 8A9.500 9.500 0 0 1 -31 -5L-24 3Z");
        canvas.thick(glove, EDGE, 5, 5);
        canvas.fill(glove, SKColors.White, Palette.of(0xFFE9C8));
        canvas.line("M-2 -14L-2 4M15 -9L15 6M30 -2L30 9", FOLD, 3.5f);
        canvas.line("M-18 -45L-18 -24", SKColors.White, 4);
    }

    private static void ring(SKCanvas canvas)
    {
        canvas.glow(HALF, HALF, HALF, Palette.GOLD.WithAlpha(120));
        // The dark ring is 5 wider than the yellow one, which leaves 2.5 of it on either side.
        canvas.ring(HALF, HALF, 40, EDGE.WithAlpha(150), 13);
        canvas.ring(HALF, HALF, 40, Palette.of(0xFFE14D), 8);
    }
}
