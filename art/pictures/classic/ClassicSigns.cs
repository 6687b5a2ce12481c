/*
 * Draws a small suit card and a round badge. Both go through canvas.at, which puts 0, 0 at the
 * given point, so the shapes inside are measured from the centre.
 */
using SkiaSharp;

namespace art;

/// <summary>Small things that missions of games with classic cards ask for.</summary>
internal static class ClassicSigns
{
    public const string DONE = "M-9 1L-2 8L10 -7";
    public const string AVOIDED = "M-7 -7L7 7M7 -7L-7 7";

    private static readonly SKColor DEEP = Palette.of(0x2B1B44);

    public static void card(SKCanvas canvas, float x, float y, float degrees, ClassicSuit suit, bool isFace = true) => canvas.at(x, y, 1, degrees, () =>
    {
        using SKPath paper = Brush.box(-28, -39, 56, 78, 9);
        canvas.sticker(paper, Palette.CREAM, DEEP, 4, 4);
        if (isFace)
        {
            suit.drawThick(canvas, 0, 0, 20, 1, 2);
        }
    });

    /// <param name="sign">One of those above.</param>
    public static void badge(SKCanvas canvas, float x, float y, SKColor color, string sign) => canvas.at(x, y, 1, 0, () =>
    {
        // The dark ball, 3 larger in radius and 2 lower, shows around the coloured one as its
        // edge.
        canvas.ball(0, 2, 22, DEEP);
        canvas.ball(0, 0, 19, color);
        canvas.line(sign, SKColors.White, 6);
    });
}
