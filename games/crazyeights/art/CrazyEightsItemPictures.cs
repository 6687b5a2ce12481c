/*
 * Pairs each booster's picture path with a function that paints it: star shapes for the two super
 * cards, and a sticker with two tilted cards for the draw of five.
 */
using SkiaSharp;

namespace art;

/// <summary>The boosters that only this game has.</summary>
internal static class CrazyEightsItemPictures
{
    private static readonly SKColor DEEP = Suit.SUPER.deep;

    public static IEnumerable<(string path, Func<SKBitmap> paint)> all() =>
    [
        ("items/super_card_draw_two", ItemPictures.star(canvas => CardSigns.number(canvas, "+2", 0, 6, 30, Palette.CREAM, DEEP, 5, 3))),
        ("items/super_card_change_color", ItemPictures.star(canvas => CardSigns.petals(canvas, 0, 5, 23, DEEP, 4, 2, false))),
        ("items/draw5", ItemPictures.sticker(canvas =>
        {
            CardSigns.smallCard(canvas, -16, -8, 50, -16, Suit.BLUE, DEEP);
            CardSigns.smallCard(canvas, 14, -6, 50, 10, Suit.RED, DEEP);
            // Drawn last, so that the number lies over both cards.
            CardSigns.number(canvas, "+5", 8, 32, 38, Palette.CREAM, DEEP, 6, 4);
        })),
    ];
}
