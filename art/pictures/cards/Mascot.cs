/*
 * Draws a figure of two overlapping balls with a face, in units of half its height around the
 * middle. The order matters: outline lies at the back, body covers all but its rim, and face goes
 * on top.
 */
using SkiaSharp;

namespace art;

/// <summary>The dizzy eight on card backs, coins and the title.</summary>
internal static class Mascot
{
    /// <summary>
    /// The head spans -0.96 to 0.12 and the body -0.23 to 0.99, so together they fill about -1 to
    /// 1.
    /// </summary>
    private const float HEAD_Y = -0.42f;
    private const float HEAD = 0.54f;
    private const float BODY_Y = 0.38f;
    private const float BODY = 0.61f;

    private static readonly SKColor PUPIL = Palette.of(0x24123A);

    /// <param name="edge">Width of the edge and how far it reaches down, as shares of half the height.</param>
    public static void draw(SKCanvas canvas, float x, float y, float height, SKColor deep, float edge = 0.09f) =>
        canvas.at(x, y, height / 2, 0, () =>
        {
            outline(canvas, deep, edge);
            body(canvas);
            face(canvas);
        });

    private static void outline(SKCanvas canvas, SKColor deep, float edge)
    {
        // Seven copies, each edge / 6 apart, merge into a solid side below the figure. With 0.09
        // the lowest reaches 0.99 + 0.18 = 1.17, beyond the nominal height.
        for (int step = 6; step >= 0; step--)
        {
            float down = edge * step / 6;
            canvas.ball(0, HEAD_Y + down, HEAD + edge, deep);
            canvas.ball(0, BODY_Y + down, BODY + edge, deep);
        }
    }

    private static void body(SKCanvas canvas)
    {
        canvas.ball(0, BODY_Y, BODY, Palette.ORANGE);
        canvas.ball(0, HEAD_Y, HEAD, Palette.GOLD);
        SKColor shine = SKColors.White.WithAlpha(120);
        canvas.line("M-.4 -.56A.43 .43 0 0 1 -.08 -.84", shine, 0.07f);
        canvas.line("M-.5 .3A.5 .5 0 0 1 -.4 .08", shine, 0.07f);
    }

    private static void face(SKCanvas canvas)
    {
        canvas.ball(-0.17f, HEAD_Y - 0.01f, 0.165f, SKColors.White);
        canvas.ball(0.17f, HEAD_Y - 0.01f, 0.165f, SKColors.White);
        // One pupil sits low and the other high, both inside their whites, which gives the dizzy
        // look.
        canvas.ball(-0.12f, HEAD_Y + 0.04f, 0.08f, PUPIL);
        canvas.ball(0.14f, HEAD_Y - 0.07f, 0.08f, PUPIL);
        using SKPath mouth = Brush.box(-0.25f, BODY_Y - 0.25f, 0.5f, 0.5f, 0.25f);
        // Tongue and teeth reach past the mouth and are cut off at its outline.
        canvas.inside(mouth, () =>
        {
            canvas.fill(mouth, Palette.of(0x5A1030));
            canvas.oval(0, BODY_Y + 0.24f, 0.2f, 0.15f, Palette.of(0xFF7C93));
            using SKPath teeth = Brush.box(-0.2f, BODY_Y - 0.32f, 0.4f, 0.19f, 0.05f);
            canvas.fill(teeth, SKColors.White);
        });
    }
}
