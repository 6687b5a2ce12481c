using SkiaSharp;

namespace art;

/// <summary>The mascots of games with classic cards: gold and orange as the eight, with its dizzy eyes and its mouth.</summary>
/// <param name="backTop">With the next two, the colours of the cards' backs.</param>
/// <param name="body">The shape, about 1 from the middle; the pen makes it rounder and wider.</param>
/// <param name="face">How large it is beside that of the eight.</param>
internal sealed record ClassicMascot(
    SKColor backTop, SKColor backBottom, SKColor backDeep, string body, float pen, SKPoint eyes, SKPoint mouth, float face)
{
    /// <summary>Also on the ace of spades of every game.</summary>
    public static readonly ClassicMascot SPADE = new(Palette.of(0x3F86EE), Palette.of(0x1B3FA6), Palette.of(0x0B1D5A),
        "M0 -.9C.3 -.54 .86 -.26 .86 .2C.86 .5 .66 .64 .44 .64C.32 .64 .2 .6 .13 .52C.15 .68 .2 .78 .3 .88L-.3 .88C-.2 .78 -.15 .68 -.13 .52C-.2 .6 -.32 .64 -.44 .64C-.66 .64 -.86 .5 -.86 .2C-.86 -.26 -.3 -.54 0 -.9Z",
        0.16f, new(0, -0.16f), new(0, 0.29f), 1.28f);

    public static readonly ClassicMascot SEVEN = new(Palette.of(0x37B98C), Palette.of(0x0E6B55), Palette.of(0x04332A),
        "M-.44 -.62L.44 -.62C.26 -.2 .02 .16 -.08 .68", 0.62f, new(0.03f, -0.6f), new(0.13f, -0.1f), 1.06f);

    public static readonly ClassicMascot DIAMOND = new(Palette.of(0xEF5878), Palette.of(0xA81C4A), Palette.of(0x500A22),
        "M0 -.86C.2 -.5 .42 -.24 .7 0C.42 .24 .2 .5 0 .86C-.2 .5 -.42 .24 -.7 0C-.42 -.24 -.2 -.5 0 -.86Z",
        0.26f, new(0, -0.17f), new(0, 0.27f), 1.22f);

    private static readonly SKColor PUPIL = Palette.of(0x24123A);

    /// <param name="dressed">In the colours of a suit instead of its own.</param>
    public void draw(SKCanvas canvas, float x, float y, float height, SKColor edgeColor, float edge = 0.09f, ClassicSuit? dressed = null) =>
        canvas.at(x, y, height / 2, 0, () =>
        {
            using SKPath shape = outline();
            for (int step = 6; step >= 0; step--)
            {
                canvas.at(0, edge * step / 6, 1, 0, () =>
                {
                    canvas.fill(shape, edgeColor);
                    canvas.line(shape, edgeColor, edge * 2);
                });
            }
            canvas.fill(shape, dressed == null ? Palette.GOLD : Palette.mix(dressed.color, dressed.light, 0.35f), dressed?.color ?? Palette.ORANGE);
            canvas.inside(shape, () =>
            {
                using SKPath light = new(shape);
                light.Transform(SKMatrix.CreateTranslation(0.07f, 0.1f));
                using SKPath rim = shape.Op(light, SKPathOp.Difference);
                canvas.fill(rim, SKColors.White.WithAlpha(90));
            });
            drawFace(canvas);
        });

    private SKPath outline()
    {
        using SKPath way = Brush.shape(body);
        using var stroke = new SKPaint { IsStroke = true, StrokeWidth = pen, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        using SKPath around = stroke.GetFillPath(way, 200);
        // a mere line has nothing inside
        return around.Op(body.EndsWith('Z') ? way : around, SKPathOp.Union);
    }

    /// <summary>As the eight's: the pupils never look the same way.</summary>
    private void drawFace(SKCanvas canvas)
    {
        canvas.at(eyes.X, eyes.Y, face, 0, () =>
        {
            canvas.ball(-0.17f, 0, 0.165f, SKColors.White);
            canvas.ball(0.17f, 0, 0.165f, SKColors.White);
            canvas.ball(-0.12f, 0.05f, 0.08f, PUPIL);
            canvas.ball(0.14f, -0.06f, 0.08f, PUPIL);
        });
        canvas.at(mouth.X, mouth.Y, face * 0.86f, 0, () =>
        {
            using SKPath hole = Brush.box(-0.22f, -0.2f, 0.44f, 0.42f, 0.21f);
            canvas.inside(hole, () =>
            {
                canvas.fill(hole, Palette.of(0x5A1030));
                canvas.oval(0, 0.24f, 0.2f, 0.15f, Palette.of(0xFF7C93));
                using SKPath teeth = Brush.box(-0.17f, -0.28f, 0.34f, 0.18f, 0.05f);
                canvas.fill(teeth, SKColors.White);
            });
        });
    }
}
