/*
 * Paints the ring pictures from a table of bands. The method all pairs each entry of ALL with a
 * name and a function that calls paint when invoked. There the ring is built from the bottom up:
 * edge, first colour, stripes from sector, light and shade, the row of things, and last the crown.
 * The later steps cover the earlier ones, so the order must stay. Distances share one system with
 * the ring's middle at (0, 0) and its top at -RADIUS.
 */
using SkiaSharp;

namespace art;

/// <summary>The rings around portraits: a band of one or more colours, and things that sit on it all round.</summary>
internal static class FramePictures
{
    private const float SIZE = 200;
    private const float RADIUS = 87.5f;
    private const float WIDTH = 15;

    /// <summary>
    /// The shapes from here to SUN are about one unit in each direction from their middle, and
    /// thing scales them by a row's size. STUD has radius .5, so size 8 gives a dot 8 across.
    /// </summary>
    private const string HEART = "M0 .95C-.35 .68 -1 .22 -1 -.3C-1 -.68 -.72 -.9 -.46 -.9C-.24 -.9 -.07 -.76 0 -.56C.07 -.76 .24 -.9 .46 -.9C.72 -.9 1 -.68 1 -.3C1 .22 .35 .68 0 .95Z";
    private const string DROP = "M0 -1.1C.16 -.62 .78 -.12 .78 .34C.78 .78 .42 1 0 1C-.42 1 -.78 .78 -.78 .34C-.78 -.12 -.16 -.62 0 -1.1Z";
    private const string LEAF = "M-1.1 .35C-.9 -.75 .3 -1 1.15 -.35C.75 .75 -.35 1 -1.1 .35Z";
    private const string PEARL = "M0 -1A1 1 0 1 1 0 1A1 1 0 1 1 0 -1Z";
    private const string STUD = "M0 -.5A.5 .5 0 1 1 0 .5A.5 .5 0 1 1 0 -.5Z";
    private const string GEM = "M0 -1L.8 -.35L.8 .35L0 1L-.8 .35L-.8 -.35Z";
    private const string STAR = "M0 -1L.3 -.38L.98 -.3L.48 .17L.62 .84L0 .5L-.62 .84L-.48 .17L-.98 -.3L-.3 -.38Z";
    private const string FLOWER = "M0 -.2C-.7 -1.3 .7 -1.3 0 -.2C.8 -1.1 1.4 .1 .1 0C1.3 .5 .5 1.3 0 .1C-.5 1.3 -1.3 .5 -.1 0C-1.4 .1 -.8 -1.1 0 -.2Z";
    private const string FLAME = "M-.75 .8C-1.1 0 -.5 -.3 -.45 -.7C-.2 -.5 -.1 -.35 -.05 -.15C.2 -.5 .1 -.9 -.1 -1.15C.7 -.9 1.1 .1 .75 .8Z";
    private const string ICICLE = "M-.55 -.7L.55 -.7L.15 .4L0 1.15L-.15 .4Z";
    private const string SUN = "M0 -1.1L.25 -.62L.78 -.78L.62 -.25L1.1 0L.62 .25L.78 .78L.25 .62L0 1.1L-.25 .62L-.78 .78L-.62 .25L-1.1 0L-.62 -.25L-.78 -.78L-.25 -.62Z";
    /// <summary>
    /// Unlike the shapes above, this one is in the picture's own units, 54 wide, and is drawn
    /// unscaled.
    /// </summary>
    private const string CROWN = "M-22 10L-27 -13L-12 -3L0 -19L12 -3L27 -13L22 10C8 6 -8 6 -22 10Z";

    /// <summary>Upright when it stands at the top of the ring. With several colours they take turns.</summary>
    private sealed record Row(string shape, int count, float size, params uint[] colors);

    /// <param name="stripes">How many pieces the band's colours are laid in, 0 for a band of one colour.</param>
    /// <param name="slant">Degrees by which a stripe leans, as in a rope.</param>
    private sealed record Band(uint[] colors, int stripes = 0, float slant = 0, Row? row = null, uint crown = 0);

    /// <summary>
    /// The position in this table becomes the file name, so inserting or moving an entry renames
    /// those after it. A band needs at least one colour. Stripe and thing counts are multiples of
    /// their number of colours; with 25 stripes in two colours, the last and the first would touch
    /// in the same colour.
    /// </summary>
    private static readonly Band[] ALL =
    [
        new([0xFFC233]),
        new([0x7A4FD8]),
        new([0x1FA7A0]),
        new([0xFFB3C0], row: new(HEART, 14, 10, 0xEB4055)),
        new([0x9ED4FF], row: new(DROP, 18, 9, 0x2F86EB, 0x5CC0FF)),
        new([0x8A5A34], row: new(LEAF, 22, 12, 0x34B25A, 0x6FD070)),
        new([0xFF8B1F], row: new(SUN, 12, 10, 0xFFE06B)),
        new([0x7BD08A], row: new(FLOWER, 12, 12, 0xFF8FB8, 0xFFFFFF)),
        new([0x4A2E96], row: new(STAR, 14, 10, 0xFFD35A)),
        new([0xEB4055, 0xFFF8E9], 24, 9),
        new([0xD79A58, 0xB87838], 40, 10),
        new([0x34B25A], row: new(STUD, 16, 8, 0xFFF8E9)),
        new([0xEB4055, 0xFF8B1F, 0xFFD34A, 0x34B25A, 0x2F86EB, 0x7A4FD8], 6),
        new([0x35294F, 0xFFF8E9], 28),
        new([0xBDE9FF], row: new(ICICLE, 20, 12, 0xFFFFFF, 0x7CD4FF)),
        new([0xC22A2A], row: new(FLAME, 18, 13, 0xFF7A2C, 0xFFC23C)),
        new([0x2F86EB], row: new(STUD, 16, 8, 0xFFF8E9)),
        new([0xFF8B1F], row: new(STUD, 16, 8, 0xFFF8E9)),
        new([0xE0609A], row: new(PEARL, 26, 8, 0xFFF8F4)),
        new([0xD4213D, 0xFFC21A, 0x34BD78, 0x1F63D6], 16, row: new(STUD, 16, 9, 0xFFF8E9)),
        new([0xC9CFE0], row: new(GEM, 12, 9, 0x34BD78, 0x1FA7A0), crown: 0x34BD78),
        new([0xF4A6B8], row: new(GEM, 12, 9, 0xEB4055, 0xFFF8E9), crown: 0xEB4055),
        new([0xFFC233], row: new(GEM, 12, 9, 0x2F86EB, 0xEB4055), crown: 0x2F86EB),
    ];

    /// <summary>
    /// Nothing is painted while enumerating; each function paints its band when called. Names count
    /// from 1, so the first entry is frames/1.
    /// </summary>
    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
        ALL.Select((band, k) => ($"frames/{k + 1}", (Func<SKBitmap>)(() => paint(band))));

    private static SKBitmap paint(Band band) => Brush.centered(SIZE, canvas =>
    {
        SKColor first = Palette.of(band.colors[0]);
        // A striped band takes its edge from the numerically smallest colour, which is decided by
        // the leading hex digits and not by brightness: of 0xD4213D, 0xFFC21A, 0x34BD78 and
        // 0x1F63D6 it picks the last.
        SKColor edge = Palette.edgeOn(band.stripes > 0 ? Palette.of(band.colors.Min()) : first);
        // Being 7 wider than the band, the edge shows 3.5 on either side of it, from 76.5 to 98.5,
        // and the shift of 0.8 makes it a little heavier at the bottom.
        canvas.ring(0, 0.8f, RADIUS, edge, WIDTH + 7);
        // Painted even under stripes, so a hairline between two pieces shows the first colour
        // rather than the edge.
        canvas.ring(0, 0, RADIUS, first, WIDTH);
        for (int stripe = 0; stripe < band.stripes; stripe++)
        {
            using SKPath piece = sector(stripe * 360f / band.stripes, 360f / band.stripes, band.slant);
            canvas.fill(piece, Palette.of(band.colors[stripe % band.colors.Length]));
        }
        canvas.ring(0, 0, RADIUS + WIDTH / 2 - 2.5f, SKColors.White.WithAlpha(120), 3);
        canvas.ring(0, 0, RADIUS - WIDTH / 2 + 1.5f, edge.WithAlpha(60), 3);
        if (band.row is { } row)
        {
            for (int k = 0; k < row.count; k++)
            {
                SKColor color = Palette.of(row.colors[k % row.colors.Length]);
                // Every thing is drawn at the top and the canvas is turned about the middle, so
                // all of them point outwards. In the band with 16 stripes and 16 studs both step
                // by 22.5 degrees, which puts the studs on the seams.
                canvas.at(0, 0, 1, k * 360f / row.count, () => thing(canvas, row.shape, row.size, color, edge));
            }
        }
        // Zero means no crown, so pure black can't be used as a jewel colour.
        if (band.crown > 0)
        {
            crown(canvas, Palette.of(band.crown));
        }
    }, 2.5f);

    private static void thing(SKCanvas canvas, string shape, float size, SKColor color, SKColor edge)
    {
        using SKPath outline = Brush.shape(shape).placed(0, -RADIUS, size);
        canvas.sticker(outline, color, edge, 1.6f, 0);
        // The shine reaches past the narrower shapes, so it is clipped to the outline.
        canvas.inside(outline, () => canvas.ball(-size * 0.35f, -RADIUS - size * 0.45f, size * 0.42f, SKColors.White.WithAlpha(110)));
    }

    private static void crown(SKCanvas canvas, SKColor jewel) => canvas.at(0, -79, 1, 0, () =>
    {
        using SKPath gold = Brush.shape(CROWN);
        SKColor edge = Palette.edgeOn(Palette.GOLD);
        canvas.thick(gold, edge, 3, 3);
        canvas.fill(gold, Palette.of(0xFFE58A), Palette.of(0xFFB81F));
        foreach ((float x, float y, float size) in new[] { (0f, 0f, 4.5f), (-14, 3, 3), (14, 3, 3) })
        {
            canvas.ball(x, y, size + 1.2f, edge);
            canvas.ball(x, y, size, jewel);
            canvas.ball(x - size * 0.3f, y - size * 0.3f, size * 0.35f, SKColors.White);
        }
    });

    /// <summary>
    /// Builds one stripe as a closed polygon between radius 95 and 80. The inner arc starts slant
    /// degrees earlier, and as all stripes lean alike, neighbours still meet. The caller owns the
    /// returned path and disposes it.
    /// </summary>
    private static SKPath sector(float from, float degrees, float slant)
    {
        // Enough for the widest stripe: 60 degrees in 12 steps is 5 degrees each, which strays
        // from the true circle by about 0.09.
        const int steps = 12;
        IEnumerable<SKPoint> arc(float radius, float start) =>
            Enumerable.Range(0, steps + 1).Select(k => Outline.at(radius, start + degrees * k / steps - 90));
        using var builder = new SKPathBuilder();
        // The inner arc is reversed so that the outline goes round the piece; otherwise its sides
        // would cross.
        builder.AddPoly([.. arc(RADIUS + WIDTH / 2, from), .. arc(RADIUS - WIDTH / 2, from - slant).Reverse()], true);
        return builder.Detach();
    }
}
