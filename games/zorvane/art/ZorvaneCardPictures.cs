/*
 * Paints the faces and the back of the cards. all lists them by path with functions that paint on
 * demand, and face is also called directly for the splash screen and the shown cards. Both sides
 * start from the same paper, whose field then bounds the colour and the light.
 */
using SkiaSharp;
using static art.CardPaper;

namespace art;

/// <summary>The cards of Zorvane. They lie side by side and small, so each shows one large figure above one large mark.</summary>
internal static class ZorvaneCardPictures
{
    private const float MIDDLE = WIDTH / 2;
    /// <summary>
    /// The numbers run from 0 to 7.
    /// </summary>
    private const int NUMBERS = 8;

    public static IEnumerable<(string path, Func<SKBitmap> paint)> all()
    {
        foreach (Suit suit in Suit.COLORS)
        {
            for (int number = 0; number < NUMBERS; number++)
            {
                // A copy for the function below, which runs later and would otherwise find number
                // at 8.
                int shown = number;
                // The mark is in lower case here, whereas the board's color_ pictures use it as it
                // stands.
                yield return ($"cards/{char.ToLowerInvariant(suit.mark)}{number}", () => face(suit, shown));
            }
        }
        yield return ("cards/back", back);
    }

    public static SKBitmap face(Suit suit, int number) => card(canvas =>
    {
        using SKPath field = paper(canvas, Palette.CREAM);
        canvas.fill(field, Palette.mix(suit.color, suit.light, 0.3f), suit == Suit.YELLOW ? suit.color : suit.color.darker(0.93f));
        // Pool and sheen reach beyond the field and are cut off at its edge. They come before
        // number and mark, which would otherwise be veiled.
        canvas.inside(field, () =>
        {
            // a pale pool under the mark ties it to the figure
            canvas.oval(MIDDLE, HEIGHT + 10, 250, 190, suit.light.WithAlpha((byte)(suit == Suit.YELLOW ? 150 : 105)));
            canvas.fill("M0 0L352 0L352 30C250 60 90 130 0 260Z", SKColors.White.WithAlpha(40));
        });
        canvas.line(field, suit.deep.WithAlpha(60), 3);
        CardSigns.number(canvas, number.ToString(), MIDDLE, 154, 194, Palette.CREAM, suit.deep, 13, 12);
        suit.drawSticker(canvas, MIDDLE, 376, 56, Palette.CREAM, suit.deep, 10, 8);
    });

    private static SKBitmap back() => card(canvas =>
    {
        using SKPath field = paper(canvas, Palette.CREAM);
        canvas.fill(field, Palette.of(0x22B0A8), Palette.of(0x0E6A72));
        canvas.inside(field, () =>
        {
            // open and closed places, as on the board
            for (int k = 0; k < 35; k++)
            {
                (int column, int row) = (k % 5, k / 5);
                using SKPath place = Brush.box(column * 66 + 15, row * 68 + 6, 54, 56, 15);
                // The remainder spreads the brighter places unevenly over 5 columns and 7 rows:
                // column 1, row 1 gives 8 and is bright, column 2, row 1 gives 11 and stays faint.
                canvas.fill(place, SKColors.White.WithAlpha((byte)((column * 3 + row * 5) % 4 == 0 ? 44 : 17)));
            }
            canvas.glow(MIDDLE, HEIGHT / 2, 220, SKColors.White.WithAlpha(90));
        });
        using SKPath line = Brush.box(34, 34, WIDTH - 68, HEIGHT - 68, 36);
        canvas.line(line, Palette.CREAM.WithAlpha(130), 4);
        // Comes last, so that the mascot covers the places, the glow and the line.
        Zero.draw(canvas, MIDDLE, HEIGHT / 2 - 4, 226, Palette.of(0x063B44));
    });
}
