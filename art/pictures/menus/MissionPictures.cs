using SkiaSharp;

namespace art;

/// <summary>Parts of the panels that show how a mission goes.</summary>
internal static class MissionPictures
{
    private const string FOLDER = "menu/missions/";
    private const float SIZE = 128;

    /// <summary>The upper half of the glass; the lower one mirrors it.</summary>
    private const string BULB = "M-31 -44L31 -44C31 -18 7 -14 5 0L-5 0C-7 -14 -31 -18 -31 -44Z";

    public static IEnumerable<(string, Func<SKBitmap>)> all() =>
    [
        (FOLDER + "objective_ground", paint(objectiveGround)),
        (FOLDER + "sand_clock", paint(sandClock)),
        (FOLDER + "sand_top", paint(canvas => sand(canvas, -1))),
        (FOLDER + "sand_bottom", paint(canvas => sand(canvas, 1))),
        (FOLDER + "success", success),
    ];

    /// <summary>A dark track for the ring and a light middle, which takes the tint.</summary>
    private static void objectiveGround(SKCanvas canvas)
    {
        canvas.ball(0, 0, 60, Palette.NIGHT.WithAlpha(235));
        canvas.ring(0, 0, 51, SKColors.White.WithAlpha(56), 11);
        canvas.ball(0, 0, 42, Palette.CREAM);
    }

    private static void sandClock(SKCanvas canvas)
    {
        canvas.ball(0, 0, 60, Palette.NIGHT.WithAlpha(235));
        using SKPath upper = Brush.shape(BULB);
        using var lower = new SKPath(upper);
        lower.Transform(SKMatrix.CreateScale(1, -1));
        foreach (SKPath half in new[] { upper, lower })
        {
            half.placed(0, 0, 0.86f);
            canvas.fill(half, Palette.of(0xD8ECFF).WithAlpha(90));
            canvas.line(half, Palette.of(0xE8F4FF), 4);
        }
        canvas.line("M-31 -41L31 -41M-31 41L31 41", Palette.of(0x7A3F00), 15);
        canvas.line("M-31 -41L31 -41M-31 41L31 41", Palette.GOLD, 9);
    }

    private static void sand(SKCanvas canvas, float side)
    {
        using SKPath half = Brush.shape(BULB);
        half.Transform(SKMatrix.CreateScale(0.7f, side < 0 ? 0.78f : -0.78f));
        canvas.fill(half, Palette.of(0xFFD76A), Palette.of(0xF5A52A));
    }

    /// <summary>A glow and paper behind the stars.</summary>
    private static SKBitmap success() => Brush.paint(580, 270, canvas =>
    {
        canvas.Save();
        canvas.Scale(2.1f, 1);
        canvas.glow(138, 130, 130, Palette.of(0xFFE97A).WithAlpha(215));
        canvas.Restore();
        Rays.draw(canvas, 290, 130, 128, SKColors.White.WithAlpha(60));
        var random = new Random(5);
        SKColor[] paper = [Palette.of(0xFFC21A), Palette.of(0xF45C72), Palette.of(0x7BE0AB), Palette.of(0x8CC4FF), Palette.CREAM];
        for (int k = 0; k < 40; k++)
        {
            canvas.at(290 + (k % 2 == 0 ? -1 : 1) * random.between(120, 282), random.between(10, 215), 1, random.between(0, 180), () =>
            {
                using SKPath piece = Brush.box(-7, -4, 14, 8, 2);
                canvas.fill(piece, paper[k % paper.Length]);
            });
        }
    }, 1.5f);

    private static Func<SKBitmap> paint(Action<SKCanvas> draw) =>
        () => Brush.paint(SIZE, SIZE, canvas => canvas.at(SIZE / 2, SIZE / 2, 1, 0, () => draw(canvas)), 1.5f);
}
