/*
 * Paints the icons of the missions that are particular to Septica. Each name is also the icon name
 * in a row of SepticaObjectiveCalculator, so the two must change together. Within an icon the
 * order of calls is the order of layers, later ones covering earlier ones.
 */
using SkiaSharp;
using static art.ClassicSigns;
using static art.ObjectiveIcons;

namespace art;

/// <summary>What missions ask for at a table of Septica.</summary>
internal static class SepticaMissionIcons
{
    private static readonly SKColor DEEP = Palette.of(0x2B1B44);
    private static readonly SKColor BROWN = Palette.of(0x7A3F00);

    public static IEnumerable<(string path, Func<SKBitmap> paint)> all() =>
    [
        icon("avoid_points", canvas =>
        {
            CardSigns.star(canvas, -6, -4, 46, BROWN, 6, 5);
            badge(canvas, 34, 34, Palette.RED, AVOIDED);
        }),
        icon("septica_draw", canvas =>
        {
            CardSigns.star(canvas, -27, -16, 31, BROWN, 5, 4);
            CardSigns.star(canvas, 27, -16, 31, BROWN, 5, 4);
            // Two equal stars over an equals sign stand for a draw. The same lines are drawn
            // twice, 18 wide in dark and then 9 wide in white, which leaves a dark edge of 4.5 on
            // either side.
            canvas.line("M-22 33L22 33M-22 50L22 50", DEEP, 18);
            canvas.line("M-22 33L22 33M-22 50L22 50", SKColors.White, 9);
        }),
        icon("septica_win_hands", canvas =>
        {
            card(canvas, -20, 14, -14, ClassicSuit.SPADES);
            card(canvas, 14, -2, 8, ClassicSuit.HEARTS);
            badge(canvas, 34, 34, Palette.GREEN, DONE);
        }),
        icon("septica_exact_score", canvas =>
        {
            // The discs must go from large to small, as each covers the middle of the one before.
            // What stays visible is a dark ring 6 wide, a white one of 10, a red one of 12 and a
            // white centre for the star.
            foreach ((float radius, SKColor color) in new[] { (56f, DEEP), (50f, SKColors.White), (40f, Palette.RED), (28f, SKColors.White) })
            {
                canvas.ball(0, 0, radius, color);
            }
            CardSigns.star(canvas, 0, 0, 24, BROWN, 4, 3);
        }),
    ];
}
