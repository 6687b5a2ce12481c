using SkiaSharp;

namespace art;

/// <summary>The rings around portraits. The later ones carry studs, and the last three jewels.</summary>
internal static class FramePictures
{
    private const int FRAMES = 23;
    private const int FIRST_PRECIOUS = 21;
    private const float SIZE = 200;
    private const float RADIUS = 88;

    private static readonly SKColor[] COLORS =
        [Palette.GOLD, Palette.VIOLET, Palette.TEAL, Palette.RED, Palette.BLUE, Palette.GREEN, Palette.ORANGE, Palette.of(0xE0609A)];

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
        Enumerable.Range(1, FRAMES).Select(number => ("frames/" + number, (Func<SKBitmap>)(() => paint(number))));

    private static SKBitmap paint(int number) => Brush.paint(SIZE, SIZE, canvas => canvas.at(SIZE / 2, SIZE / 2, 1, 0, () =>
    {
        bool isPrecious = number >= FIRST_PRECIOUS;
        SKColor color = isPrecious ? Palette.GOLD : COLORS[(number - 1) % COLORS.Length];
        canvas.ring(0, 1, RADIUS, Palette.edgeOn(color), 22);
        canvas.ring(0, 0, RADIUS, color, 15);
        canvas.ring(0, -1, RADIUS + 4, Palette.mix(color, SKColors.White, 0.5f), 3);
        int studs = isPrecious ? 8 : number > COLORS.Length ? 6 + number / COLORS.Length * 6 : 0;
        for (int stud = 0; stud < studs; stud++)
        {
            (float y, float x) = MathF.SinCos(MathF.Tau * stud / studs);
            canvas.ball(x * RADIUS, y * RADIUS, isPrecious ? 10 : 5, isPrecious ? Palette.edgeOn(color) : Palette.CREAM);
            if (isPrecious)
            {
                canvas.ball(x * RADIUS, y * RADIUS, 7, COLORS[(stud % 2 * 2 + number) % COLORS.Length]);
            }
        }
    }), 1.5f);
}
