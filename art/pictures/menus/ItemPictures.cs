using SkiaSharp;

namespace art;

/// <summary>The signs of boosters, white on their coloured tiles.</summary>
internal static class ItemPictures
{
    private const string STAR = "M0 -44L13 -15L44 -13L20 8L28 38L0 21L-28 38L-20 8L-44 -13L-13 -15Z";

    private static readonly SKColor GOLD_EDGE = Palette.of(0x8A4B00);

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        item("menu/items/shield", canvas => sign(canvas, "M0 -40C14 -29 26 -27 35 -27C37 6 24 29 0 40C-24 29 -37 6 -35 -27C-26 -27 -14 -29 0 -40Z")),
        item("menu/items/kick", canvas => sign(canvas, "M-22 -38L8 -38L11 6L35 17C41 21 41 35 35 35L-22 35Z")),
        item("menu/items/spy", canvas =>
        {
            sign(canvas, "M-43 0C-25 -33 25 -33 43 0C25 33 -25 33 -43 0Z");
            canvas.ball(0, 0, 17, Palette.VIOLET);
            canvas.ball(0, 0, 9, Palette.NIGHT);
            canvas.ball(5, -6, 4, SKColors.White);
        }),
        item("game_specific/crazy_eights/items/super_card_draw_two", canvas =>
        {
            star(canvas);
            number(canvas, "M-22 4L-6 4M-14 -4L-14 12M3 -3C5 -13 21 -12 20 -2C19 6 8 9 3 16L22 16");
        }),
        item("game_specific/crazy_eights/items/super_card_change_color", canvas =>
        {
            star(canvas);
            canvas.ball(-9, -6, 8, Palette.RED);
            canvas.ball(9, -6, 8, Palette.BLUE);
            canvas.ball(-9, 12, 8, Palette.GREEN);
            canvas.ball(9, 12, 8, Palette.CREAM);
        }),
        item("game_specific/crazy_eights/items/draw5", canvas =>
        {
            canvas.at(-10, 0, 1, -14, () => sign(canvas, "M-20 -30L20 -30L20 30L-20 30Z"));
            canvas.at(10, 0, 1, 8, () => sign(canvas, "M-20 -30L20 -30L20 30L-20 30Z"));
            canvas.at(11, 0, 1, 0, () => canvas.line("M9 -17L-7 -17L-9 -2C0 -7 12 -4 11 7C10 19 -5 20 -10 13", Palette.BLUE, 8));
        }),
    ];

    private static (string, Func<SKBitmap>) item(string path, Action<SKCanvas> draw) =>
        (path, () => Brush.paint(100, 100, canvas => canvas.at(50, 48, 1, 0, () => draw(canvas)), 1.5f));

    private static void sign(SKCanvas canvas, string data)
    {
        using SKPath shape = Brush.shape(data);
        canvas.thick(shape, Palette.INK, 5, 4);
        canvas.fill(shape, SKColors.White);
        canvas.line(shape, SKColors.White, 4);
    }

    private static void star(SKCanvas canvas)
    {
        using SKPath shape = Brush.shape(STAR);
        canvas.thick(shape, GOLD_EDGE, 5, 4);
        canvas.fill(shape, Palette.of(0xFFD95E), Palette.of(0xFFB01F));
        canvas.line(shape, Palette.GOLD, 4);
    }

    private static void number(SKCanvas canvas, string data)
    {
        canvas.line(data, GOLD_EDGE, 12);
        canvas.line(data, SKColors.White, 6);
    }
}
