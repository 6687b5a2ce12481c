/*
 * Paints the Septica cards by adding a sign to the classic faces. all() passes face to the shared
 * deck builder, which paints the numbers listed here.
 */
using SkiaSharp;

namespace art;

/// <summary>The deck. A star marks the cards that count, a bolt those that always cut.</summary>
internal static class SepticaCardPictures
{
    private const float SIGN_Y = 297;

    /// <summary>
    /// The ace is 1 and there is no 11: jack, queen and king are 12, 13 and 14.
    /// </summary>
    private static readonly int[] NUMBERS = [1, 7, 8, 9, 10, 12, 13, 14];
    private static readonly SKColor DEEP = Palette.of(0x8A4A00);

    public static SKBitmap face(ClassicSuit suit, int number) => ClassicCards.face(suit, number, number switch
    {
        1 or 10 => canvas => CardSigns.star(canvas, ClassicCards.INDEX_X, SIGN_Y, 31, DEEP, 5, 5),
        7 => bolt,
        _ => null,
    });

    public static IEnumerable<(string path, Func<SKBitmap> paint)> all() => ClassicCards.deck(NUMBERS, ClassicMascot.SEVEN, face);

    private static void bolt(SKCanvas canvas)
    {
        using SKPath shape = Brush.shape("M.26 -1L-.66 .14L-.08 .14L-.3 1L.66 -.24L.08 -.24Z").placed(ClassicCards.INDEX_X, SIGN_Y, 36);
        // The wide dark stroke comes first; the narrower gold one on top leaves it visible as a
        // rim.
        canvas.thick(shape, DEEP, 10, 5);
        canvas.thick(shape, Palette.GOLD, 4, 0);
    }
}
