using SkiaSharp;

namespace art;

/// <summary>The ways to play on the start screen: stickers that stand on cards of any colour.</summary>
internal static class WayPictures
{
    private const float HALF = 128;
    private const float EDGE = 7;
    private const float DROP = 6;

    private static readonly SKColor BRASS = Palette.of(0x8A4B00);

    public static IEnumerable<(string, Func<SKBitmap>)> all() => [("menu/ways/quest", sticker(quest)), ("menu/ways/daily", sticker(calendar))];

    private static Func<SKBitmap> sticker(Action<SKCanvas> draw) =>
        () => Brush.paint(HALF * 2, HALF * 2, canvas => canvas.at(HALF, HALF, 1, 0, () => draw(canvas)), 1.5f);

    private static void quest(SKCanvas canvas)
    {
        const string way = "M-52 108C56 96 -84 58 0 40C34 32 26 14 8 6";
        using SKPath hill = Brush.shape("M-106 84C-106 24 -62 -14 0 -14C62 -14 106 24 106 84C106 106 -106 106 -106 84Z");
        canvas.thick(hill, Palette.edgeOn(Palette.GREEN), EDGE, DROP);
        canvas.fill(hill, Palette.of(0xA4E07C), Palette.of(0x52B558));
        canvas.inside(hill, () =>
        {
            canvas.line(way, Palette.of(0xC98F50), 32);
            canvas.line(way, Palette.of(0xFFF0CF), 21);
        });
        foreach ((float x, float y) in new[] { (-14f, 90f), (-26, 62), (6, 38) })
        {
            canvas.ball(x, y, 7, Palette.RED);
        }
        CardSigns.star(canvas, 6, -48, 58, BRASS, 6, DROP);
    }

    private static void calendar(SKCanvas canvas)
    {
        using SKPath sheet = Brush.box(-78, -70, 156, 156, 30);
        canvas.sticker(sheet, SKColors.White, Palette.edgeOn(Palette.BLUE), EDGE, DROP + 3);
        canvas.inside(sheet, () => canvas.fill("M-80 -72L80 -72L80 -22L-80 -22Z", Palette.RED));
        foreach (int side in new[] { -1, 1 })
        {
            canvas.line(side * 38, -88, side * 38, -58, Palette.of(0x8C1B30), 15);
            canvas.line(side * 38, -88, side * 38, -60, Palette.CREAM, 7);
        }
        CardSigns.number(canvas, "8", 0, 32, 78, Palette.INK, default, 0, 0);
    }
}
