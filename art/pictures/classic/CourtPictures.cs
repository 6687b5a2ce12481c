/*
 * Draws the picture on a court card: a figure and the same figure turned by half a circle, parted
 * by a slanted ribbon. draw cuts the frame, asks person for looks and clothes, and paints from
 * back to front inside the frame: rays, the two halves, ribbon. person takes skin and hair from
 * LOOKS and the colours of the clothes from the suit, and PortraitPictures.figure draws the
 * result.
 */
using SkiaSharp;
using static art.Accessories;
using static art.Costumes;
using static art.Hair;
using static art.Layer;

namespace art;

/// <summary>Jack, queen and king of each suit: the people of the portraits, dressed in the suit's colour.</summary>
internal static class CourtPictures
{
    private const uint PALE = 0xFFD9BC;
    private const uint LIGHT = 0xF6C9A0;
    private const uint TAN = 0xE0A676;
    private const uint BROWN = 0xA86C44;
    private const uint BLACK_HAIR = 0x2C2030;
    private const uint CHESTNUT = 0x9C5228;
    private const uint GINGER = 0xE8702A;
    private const uint BLOND = 0xF4C552;
    private const uint GREY = 0x77708E;

    private static readonly Wear TIARA = new(inFront:
    [
        new("M-36 -42L-40 -70L-19 -59L0 -84L19 -59L40 -70L36 -42C16 -50 -16 -50 -36 -42Z", GOLD),
        new(ball(0, -60, 6) + ball(-40, -71, 5) + ball(40, -71, 5) + ball(0, -85, 5), CREAM),
    ]);

    /// <summary>By suit: king, queen, jack.</summary>
    private static readonly Dictionary<char, (uint skin, uint hair)[]> LOOKS = new()
    {
        ['S'] = [(LIGHT, GREY), (BROWN, BLACK_HAIR), (PALE, CHESTNUT)],
        ['H'] = [(PALE, GINGER), (PALE, BLOND), (TAN, BLACK_HAIR)],
        ['C'] = [(BROWN, BLACK_HAIR), (LIGHT, GINGER), (PALE, BLOND)],
        ['D'] = [(TAN, CHESTNUT), (TAN, BLACK_HAIR), (LIGHT, GINGER)],
    };

    /// <summary>Twice, so that it has no wrong side up; a ribbon parts the two.</summary>
    public static void draw(SKCanvas canvas, SKRect window, ClassicSuit suit, int number)
    {
        using SKPath whole = Brush.box(window.Left, window.Top, window.Width, window.Height, 24);
        using SKPath corner = Brush.box(window.Right - 48, window.Bottom - 118, 200, 200, 20);
        using SKPath frame = whole.Op(corner, SKPathOp.Difference);
        // The corner missing at the lower right is 48 wide and 118 high; the rest of its box lies
        // outside the window.
        canvas.fill(frame, Palette.mix(suit.light, SKColors.White, 0.55f), Palette.mix(suit.light, SKColors.White, 0.3f));
        Person who = person(suit, number);
        canvas.inside(frame, () =>
        {
            Rays.draw(canvas, window.MidX, window.MidY, window.Height, SKColors.White.WithAlpha(90));
            foreach (float turn in new[] { 180f, 0f })
            {
                // The slanted edge runs through 0, 0, so half a turn maps it onto itself and the
                // halves meet without a gap.
                canvas.at(window.MidX, window.MidY, 1, turn, () =>
                {
                    using SKPath half = Brush.shape("M-200 60L200 -60L200 -400L-200 -400Z");
                    canvas.inside(half, () => canvas.at(0, -103, 1.06f, 0, () => PortraitPictures.figure(canvas, who, number)));
                });
            }
            canvas.at(window.MidX, window.MidY, 1, 0, () =>
            {
                // Covers the seam, with each line narrower than the one before so that the earlier
                // colours stay as borders.
                canvas.line("M-200 60L200 -60", suit.deep, 34);
                canvas.line("M-200 60L200 -60", suit.color, 25);
                canvas.line("M-200 60L200 -60", Palette.GOLD, 5);
            });
        });
        canvas.line(frame, suit.color, 6);
    }

    /// <summary>
    /// number must be 12 to 14, for it picks the place in LOOKS: 13 for hearts gives 14 - 13 = 1,
    /// PALE and BLOND. Others fall outside the three entries and throw.
    /// </summary>
    private static Person person(ClassicSuit suit, int number)
    {
        (uint skin, uint hair) = LOOKS[suit.letter][14 - number];
        // An SKColor as uint carries alpha in its top byte; the mask leaves plain RGB like the
        // constants above.
        uint shirt = (uint)suit.color & 0xFFFFFF;
        uint accent = (uint)(number == 12 ? suit.color : suit.deep) & 0xFFFFFF;
        return number switch
        {
            14 => new Person(0, skin, hair, shirt, accent, CURLS, BEARD, CROWN, FUR_COLLAR),
            13 => new Person(0, skin, hair, shirt, accent, WAVES, TIARA, EARRINGS),
            _ => new Person(0, skin, hair, shirt, accent, BOB, FEATHER_CAP),
        };
    }
}
