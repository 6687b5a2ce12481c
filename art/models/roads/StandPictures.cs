/*
 * Paints the cards and stars of a road's stands and makes the materials that show them. The list
 * in all pairs each path with its painter, and material accepts only paths from that list. A card
 * is built up in layers by one method, which gets its colours and a sign to draw on top. Its
 * proportions come from Stand, so picture and mesh keep the same shape.
 */
using engine;
using SkiaSharp;

namespace art;

/// <summary>How a level's card and stars look while it is locked, open or won. State is told by colour, sign and light at once.</summary>
internal static class StandPictures
{
    public const float CARD_WIDTH = 300;
    /// <summary>
    /// Follows the mesh: 300 * 4.6 / 5 = 276. With the margins a picture measures 392 by 368.
    /// </summary>
    private const float CARD_HEIGHT = CARD_WIDTH * Stand.CARD_HEIGHT / Stand.CARD_WIDTH;

    /// <summary>Room for the glow.</summary>
    private const float MARGIN = 46;

    public const float WIDTH = CARD_WIDTH + MARGIN * 2;
    public const float HEIGHT = CARD_HEIGHT + MARGIN * 2;

    private const string FOLDER = "quest/standpoints/";

    /// <summary>Of the stand in front.</summary>
    private const float SHOWN_UNITS = 330;

    public static readonly Material LOCKED = sticker(FOLDER + "quest_locked_m");
    public static readonly Material STAR_INACTIVE = sticker(FOLDER + "quest_star_inactive");

    /// <summary>
    /// Gives null for a path that isn't in the list. Going through the list is cheap, as it holds
    /// functions and nothing is painted here.
    /// </summary>
    public static Material? material(string path) => all().Any(picture => picture.path == path) ? sticker(path) : null;

    public static IEnumerable<(string path, Func<SKBitmap> paint)> all() =>
    [
        (FOLDER + "quest_locked_m", () => card(0x8C86A8, 0x69628C, 0xD9D2E0, padlock)),
        (FOLDER + "quest_current_m", () => card(0xFFA63C, 0xF5751A, 0xFFF8E9, play, glows: true)),
        (FOLDER + "quest_passed_m", () => card(0x4CCB78, 0x23995A, 0xFFF8E9, check)),
        (FOLDER + "quest_star", () => star(0xFFB01F, 0xFFD84F, 0x7A3F00)),
        (FOLDER + "quest_star_inactive", () => star(0x6A5C88, 0x7C6E9A, 0x35264E)),
    ];

    private static Material sticker(string path)
    {
        Material sticker = Look.pictured(path, isLit: false, isTransparent: true);
        sticker.mainTexture!.shownUnits = SHOWN_UNITS;
        return sticker;
    }

    private static SKBitmap card(uint top, uint bottom, uint border, Action<SKCanvas> sign, bool glows = false) => Brush.paint(WIDTH, HEIGHT, canvas =>
    {
        using SKPath whole = Brush.box(MARGIN, MARGIN, CARD_WIDTH, CARD_HEIGHT, 44);
        // Lies under the card, so only its outer half is seen. The stroke reaches 18 beyond the
        // edge and the blur fades over about twice 13 more, 44 in all, which just fits the margin
        // of 46.
        if (glows)
        {
            using SKMaskFilter blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 13);
            using var light = new SKPaint { IsAntialias = true, Color = Palette.of(0xFFE14D), MaskFilter = blur, IsStroke = true, StrokeWidth = 36 };
            canvas.DrawPath(whole, light);
        }
        canvas.fill(whole, Palette.of(border));
        using SKPath field = Brush.box(MARGIN + 15, MARGIN + 15, CARD_WIDTH - 30, CARD_HEIGHT - 30, 31);
        canvas.fill(field, Palette.of(top), Palette.of(bottom));
        // Rays are larger than the field and have to be clipped to it, or they would run over the
        // border.
        canvas.inside(field, () =>
        {
            Rays.draw(canvas, WIDTH / 2, HEIGHT * 0.38f, 260, SKColors.White.WithAlpha((byte)(glows ? 60 : 26)));
            canvas.line($"M{MARGIN + 34} {MARGIN + 62}Q{MARGIN + 34} {MARGIN + 34} {MARGIN + 62} {MARGIN + 34}", SKColors.White.WithAlpha(140), 9);
        });
        // Comes last and outside the clip, because a badge hangs over the card's edge: its middle
        // is at 334 and its radius about 37, while the card ends at 346.
        sign(canvas);
    }, 1.5f);

    /// <summary>Where the icons of an open level stand.</summary>
    private static void padlock(SKCanvas canvas) => canvas.at(WIDTH / 2, HEIGHT - MARGIN - 78, 1.15f, 0, () =>
    {
        SKColor edge = Palette.of(0x3A2F58);
        // The shackle is drawn twice, 23 wide in dark and later 11 wide in light, which leaves an
        // edge of 6 on both sides.
        canvas.line("M-20 -8L-20 -24A20 20 0 0 1 20 -24L20 -8", edge, 23);
        using SKPath body = Brush.box(-34, -10, 68, 52, 14);
        canvas.sticker(body, Palette.of(0xEDE6F4), edge, 6, 5);
        canvas.line("M-20 -8L-20 -24A20 20 0 0 1 20 -24L20 -8", Palette.of(0xC9BFDC), 11);
        // Fills the body again to cover the lower ends of the light shackle, which was drawn over
        // it.
        canvas.fill(body, Palette.of(0xFFFFFF), Palette.of(0xD2C8E2));
        canvas.ball(0, 11, 8, edge);
        canvas.line("M0 12L0 25", edge, 8);
    });

    private static void check(SKCanvas canvas) => badge(canvas, 0x2FB35A, () => canvas.line("M-15 1L-4 12L16 -11", SKColors.White, 10));

    private static void play(SKCanvas canvas) => badge(canvas, 0x2FB35A, () =>
    {
        canvas.fill("M-9 -15L17 0L-9 15Z", SKColors.White);
        // The same triangle as a line, to make it fatter and soften its corners.
        canvas.line("M-9 -15L17 0L-9 15Z", SKColors.White, 6);
    });

    private static void badge(SKCanvas canvas, uint color, Action sign) => canvas.at(WIDTH - MARGIN - 12, MARGIN + 82, 1.05f, 0, () =>
    {
        // Lies 4 lower than the rest, so a darker rim shows below and gives the badge thickness.
        // The white ball on it leaves a ring of 7 round the coloured one.
        canvas.ball(0, 4, 35, Palette.edgeOn(Palette.of(color)));
        canvas.ball(0, 0, 35, SKColors.White);
        canvas.ball(0, 0, 28, Palette.of(color));
        sign();
    });

    private static SKBitmap star(uint side, uint face, uint edge) => Brush.paint(128, 128, canvas =>
    {
        using SKPath outline = Outline.star(5, 0.88f, 0.5f).placed(64, 62, 50);
        // From back to front: a wide dark edge, the side colour, then a slightly smaller face set
        // 1 higher.
        canvas.thick(outline, Palette.of(edge), 12, 7);
        canvas.thick(outline, Palette.of(side), 6, 0);
        using SKPath inner = Outline.star(5, 0.88f, 0.5f).placed(64, 61, 46);
        canvas.thick(inner, Palette.of(face), 3, 0);
        // A bright glint only for the face colour of the won star. The number repeats the one in
        // all, so both must change together.
        canvas.line("M44 46A30 30 0 0 1 58 34", SKColors.White.WithAlpha((byte)(face == 0xFFD84F ? 190 : 60)), 6);
    }, 3);
}
