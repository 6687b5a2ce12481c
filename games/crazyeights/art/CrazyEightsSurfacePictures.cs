/*
 * Lists, for the four suits and the super suit, a path and a paint function for two pictures: the
 * cushion's surface with its ring of marks, and a plain one for the arrow. Both take their colours
 * from shadeOf, so cushion and arrow match.
 */
using SkiaSharp;

namespace art;

/// <summary>The colour in play, on the cushion under the pile and on the arrows round it.</summary>
internal static class CrazyEightsSurfacePictures
{
    private const int MARKS = 12;
    private const float MIDDLE = SurfacePictures.SIZE / 2f;

    private static readonly SKColor CREAM = Palette.of(0xFFF8E9);

    public static IEnumerable<(string path, Func<SKBitmap> paint)> all() => new[] { Suit.YELLOW, Suit.RED, Suit.GREEN, Suit.BLUE, Suit.SUPER }
        .SelectMany<Suit, (string, Func<SKBitmap>)>(suit =>
        [
            ("color_surface/color_surface_" + suit.mark, () => surface(suit)),
            ("direction_arrow/direction_arrow_" + suit.mark, () => SurfacePictures.plain(shadeOf(suit))),
        ]);

    /// <summary>The marks stand near the edge, where the pile leaves them free.</summary>
    private static SKBitmap surface(Suit suit) => SurfacePictures.paint(canvas =>
    {
        SurfacePictures.Shade shade = shadeOf(suit);
        SurfacePictures.fill(canvas, Tint.mix(shade.light, shade.color, 0.35f), Tint.mix(shade.light, shade.color, 0.8f));
        using var ink = new SKPaint { IsAntialias = true, Color = CREAM.WithAlpha(235) };
        using SKPath mark = Marks.of(suit.mark);
        for (int k = 0; k < MARKS; k++)
        {
            canvas.Save();
            // The marks stand 360 / 12 = 30 degrees apart, so k = 3 sits at 90. The turn about the
            // centre must come before the move to the edge, and Save and Restore keep one mark's
            // transforms from adding to the next.
            canvas.RotateDegrees(k * 360f / MARKS, MIDDLE, MIDDLE);
            canvas.Translate(MIDDLE, 40);
            canvas.Scale(23);
            canvas.DrawPath(mark, ink);
            canvas.Restore();
        }
        using var ring = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 4, Color = CREAM.WithAlpha(120) };
        canvas.DrawCircle(MIDDLE, MIDDLE, 180, ring);
    });

    /// <summary>
    /// The mask drops the alpha byte and keeps the RGB number: 0xFF102030 becomes 0x102030.
    /// </summary>
    private static SurfacePictures.Shade shadeOf(Suit suit) => new((uint)suit.color & 0xFFFFFF, (uint)suit.light & 0xFFFFFF);
}
