/*
 * Paints the rays behind the ways to play and the small tables that show how many sit at them.
 * all() pairs names with functions, so nothing is painted until such a function is called. A table
 * is painted first as stacked discs, then the faces, fetched from Pictures, are set round it.
 */
using SkiaSharp;

namespace art;

/// <summary>The ways to play: rays behind their pictures, and how many sit round the table.</summary>
internal static class ModePictures
{
    private const float WINDOW_WIDTH = 312;
    private const float WINDOW_HEIGHT = 332;
    private const float TABLE = 208;
    private const float SEATS_RADIUS = 73;

    private static readonly SKColor[] TEAMS = [Palette.ORANGE, Palette.BLUE];

    /// <summary>
    /// Range(2, 7) starts at 2 and counts seven, so solo tables have 2 to 8 seats. Team tables need
    /// an even number for their two colours to alternate all the way round.
    /// </summary>
    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        ("menu/elements/rays", rays),
        .. Enumerable.Range(2, 7).Select(seats => ("menu/seats/solo_" + seats, (Func<SKBitmap>)(() => table(seats, false)))),
        .. new[] { 4, 6, 8 }.Select(seats => ("menu/seats/team_" + seats, (Func<SKBitmap>)(() => table(seats, true)))),
    ];

    private static SKBitmap rays() => Brush.paint(WINDOW_WIDTH, WINDOW_HEIGHT, canvas =>
    {
        using SKPath window = Brush.box(0, 0, WINDOW_WIDTH, WINDOW_HEIGHT, 25);
        canvas.inside(window, () => Rays.draw(canvas, WINDOW_WIDTH / 2, WINDOW_HEIGHT / 2, WINDOW_HEIGHT, SKColors.White.WithAlpha(56)));
    }, 2);

    /// <summary>Seen from above, with a face at every seat. Partners sit opposite each other.</summary>
    private static SKBitmap table(int seats, bool inTeams) => Brush.centered(TABLE, canvas =>
    {
        canvas.ball(0, 5, 76, Palette.INK.WithAlpha(60));
        canvas.ball(0, 0, 76, Palette.of(0xB06C3C));
        canvas.ball(0, -2, 75, Palette.of(0xE0A066));
        canvas.ball(0, 0, 65, Palette.of(0x2F9088));
        canvas.ball(0, 2, 64, Palette.of(0x46ACA2));
        // Eight seats lie about 56 apart (2 * 73 * sin 22.5°), so discs of radius 28 + 2 would
        // overlap, while 24 + 2 fits.
        float size = seats > 6 ? 24 : 28;
        // SinCos gives the sine first: seat 0 gets (0, 1), the bottom of the picture, and seat 1
        // of 4 gets (1, 0), its right. Faces are numbered 2, 5, 8 up to 20, and Pictures must know
        // them.
        for (int seat = 0; seat < seats; seat++)
        {
            (float x, float y) = MathF.SinCos(seat * MathF.Tau / seats);
            using SKBitmap face = Pictures.find(seat == 0 ? "avatars/default" : "avatars/avatar_" + (seat * 3 - 1))!();
            using SKImage image = SKImage.FromBitmap(face);
            canvas.at(x * SEATS_RADIUS, y * SEATS_RADIUS, 1, 0, () =>
            {
                canvas.ball(0, 2, size + 3, Palette.INK.WithAlpha(90));
                canvas.ball(0, 0, size + 2, inTeams ? TEAMS[seat % 2] : Palette.CREAM);
                canvas.DrawImage(image, SKRect.Create(2 - size, 2 - size, size * 2 - 4, size * 2 - 4),
                    new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            });
        }
    }, 3);
}
