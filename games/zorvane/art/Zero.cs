using SkiaSharp;

namespace art;

/// <summary>The eight's little brother: a ring with the same dizzy eyes, whose hole is a wide open mouth.</summary>
internal static class Zero
{
    private const float WIDTH = 0.74f;
    private const float EYES_Y = -0.64f;
    private const float MOUTH_Y = 0.3f;

    private static readonly SKColor PUPIL = Palette.of(0x24123A);

    /// <param name="edge">Width of the edge and how far it reaches down, as shares of half the height.</param>
    public static void draw(SKCanvas canvas, float x, float y, float height, SKColor deep, float edge = 0.09f) =>
        canvas.at(x, y, height / 2, 0, () =>
        {
            using SKPath body = Brush.box(-WIDTH, -1, WIDTH * 2, 2, WIDTH);
            canvas.thick(body, deep, edge, edge);
            canvas.fill(body, Palette.GOLD, Palette.of(0xFF7A12));
            canvas.line("M-.56 -.3A.56 .56 0 0 1 -.26 -.8", SKColors.White.WithAlpha(120), 0.08f);
            canvas.line("M-.56 -.08L-.56 .0", SKColors.White.WithAlpha(120), 0.08f);
            mouth(canvas);
            eyes(canvas);
        });

    private static void eyes(SKCanvas canvas)
    {
        canvas.ball(-0.22f, EYES_Y + 0.05f, 0.215f, SKColors.White);
        canvas.ball(0.23f, EYES_Y + 0.05f, 0.215f, SKColors.White);
        canvas.ball(-0.16f, EYES_Y + 0.12f, 0.105f, PUPIL);
        canvas.ball(0.19f, EYES_Y - 0.03f, 0.105f, PUPIL);
    }

    private static void mouth(SKCanvas canvas)
    {
        using SKPath hole = Brush.box(-0.33f, MOUTH_Y - 0.42f, 0.66f, 0.84f, 0.33f);
        canvas.inside(hole, () =>
        {
            canvas.fill(hole, Palette.of(0x5A1030));
            canvas.oval(0, MOUTH_Y + 0.4f, 0.27f, 0.24f, Palette.of(0xFF7C93));
            using SKPath teeth = Brush.box(-0.24f, MOUTH_Y - 0.52f, 0.48f, 0.27f, 0.07f);
            canvas.fill(teeth, SKColors.White);
        });
    }
}
