/*
 * Lists the pictures of the Spades deck and paints the two booster cards, which share one design
 * and differ in text and colours. They are stored as cards/a1 and cards/a2, the names under which
 * the tutorial shows them.
 */
using engine;
using SkiaSharp;

namespace art;

/// <summary>The deck, and the two faces that any card of a hand may take on.</summary>
internal static class SpadesCardPictures
{
    /// <summary>
    /// Paints nothing yet; the returned function does so each time it is called.
    /// </summary>
    public static Func<SKBitmap> face(ClassicSuit suit, int number) => () => ClassicCards.face(suit, number);

    public static IEnumerable<(string path, Func<SKBitmap> paint)> all() =>
    [
        .. ClassicCards.deck(ClassicCards.ALL_NUMBERS, ClassicMascot.SPADE, (suit, number) => ClassicCards.face(suit, number)),
        ("cards/a1", () => booster("A+", Palette.of(0xFFD04A), Palette.of(0xFFB01F))),
        ("cards/a2", () => booster("2-", Palette.of(0xD9E4F8), Palette.of(0x9FB4DC))),
    ];

    /// <summary>One always wins, one never does.</summary>
    private static SKBitmap booster(string text, SKColor light, SKColor dark) => CardPaper.card(canvas =>
    {
        using SKPath field = ClassicCards.paper(canvas, dark);
        canvas.fill(field, Palette.mix(Suit.SUPER.color, Suit.SUPER.light, 0.3f), Suit.SUPER.color);
        // Clipped to the field, so that the rays leave the rim of the paper free.
        canvas.inside(field, () => Rays.draw(canvas, CardPaper.WIDTH / 2, CardPaper.HEIGHT / 2, 420, Suit.SUPER.light.WithAlpha(70)));
        SKColor deep = Suit.SUPER.deep;
        using SKPath star = Outline.star(5, 0.88f, 0.5f).placed(204, 262, 132);
        // The strokes go from wide to narrow, 25, 15 and 8, so each leaves a rim of the one
        // before.
        canvas.thick(star, deep, 25, 11);
        canvas.thick(star, dark, 15, 0);
        canvas.thick(star, light, 8, 0);
        TextPainter.draw(canvas, text, 204, 272, 84 / TextPainter.CAPITAL, Palette.CREAM, false, deep, 10, 6);
        TextPainter.draw(canvas, text, 76, 74, 62 / TextPainter.CAPITAL, light, false, deep, 7, 5);
    });
}
