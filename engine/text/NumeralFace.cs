using System.Text;
using SkiaSharp;

namespace engine;

/// <summary>
/// Figures for scores, prices and timers: each is one round stroke, so they look the same on every machine.
/// </summary>
internal sealed class NumeralFace(int number) : Face(number)
{
    /// <summary>Height of a figure as a share of the text's size: that of a capital letter.</summary>
    public const float HEIGHT = 0.72f;

    private const float GAP = 0.2f;
    private const float STROKE = 0.2f;

    /// <summary>Strokes in a box of height 1, their width, and the room each sign takes.</summary>
    private static readonly Dictionary<char, (string strokes, float width, float advance)> SIGNS = new()
    {
        ['0'] = ("M.31 .0C.12 .0 .04 .2 .04 .5C.04 .8 .12 1 .31 1C.5 1 .58 .8 .58 .5C.58 .2 .5 .0 .31 .0Z", STROKE, 0.66f),
        ['1'] = ("M.1 .2L.34 .0L.34 1", STROKE, 0.5f),
        ['2'] = ("M.06 .23C.1 -.08 .57 -.08 .57 .27C.57 .5 .2 .72 .05 1L.6 1", STROKE, 0.66f),
        ['3'] = ("M.07 .13C.2 -.06 .56 -.04 .56 .24C.56 .42 .42 .48 .27 .48C.44 .48 .59 .56 .59 .74C.59 1.07 .16 1.07 .03 .85",
            STROKE, 0.66f),
        ['4'] = ("M.46 1L.46 .0L.02 .7L.66 .7", STROKE, 0.7f),
        ['5'] = ("M.55 .0L.14 .0L.1 .44C.24 .33 .6 .34 .6 .68C.6 1.04 .18 1.09 .03 .86", STROKE, 0.66f),
        ['6'] = ("M.48 .0C.24 .14 .05 .4 .05 .7C.05 1.1 .59 1.1 .59 .7C.59 .34 .14 .34 .06 .63", STROKE, 0.66f),
        ['7'] = ("M.04 .0L.59 .0C.42 .3 .27 .62 .23 1", STROKE, 0.66f),
        ['8'] = ("M.31 .0C.03 .0 .03 .46 .31 .46C.59 .46 .59 .0 .31 .0ZM.31 .46C-.06 .46 -.06 1 .31 1C.68 1 .68 .46 .31 .46Z",
            STROKE, 0.66f),
        ['9'] = ("M.14 1C.38 .86 .57 .6 .57 .3C.57 -.1 .03 -.1 .03 .3C.03 .66 .48 .66 .56 .37", STROKE, 0.66f),
        ['+'] = ("M.04 .56L.56 .56M.3 .3L.3 .82", STROKE, 0.62f),
        ['-'] = ("M.06 .56L.5 .56", STROKE, 0.56f),
        ['x'] = ("M.06 .5L.46 .96M.46 .5L.06 .96", 0.16f, 0.55f),
        [':'] = ("M.1 .3L.1 .3M.1 .8L.1 .8", STROKE, 0.2f),
        ['/'] = ("M.4 .0L.05 1", 0.14f, 0.46f),
        [','] = ("M.08 .98L.04 1.12", 0.17f, 0.2f),
        ['.'] = ("M.08 1L.08 1", STROKE, 0.2f),
    };

    public override bool has(Rune character) => character.IsBmp && SIGNS.ContainsKey((char)character.Value);

    public override void shape(string text, int start, int length, bool rightToLeft, List<Glyph> glyphs)
    {
        for (int index = start; index < start + length; index++)
        {
            float advance = (SIGNS[text[index]].advance + GAP) * HEIGHT;
            glyphs.Add(new Glyph(this, text[index], index, advance, GAP / 2 * HEIGHT, 0));
        }
    }

    public override SKPath outline(ushort glyph, float size)
    {
        (string strokes, float width, _) = SIGNS[(char)glyph];
        using SKPath lines = SKPath.ParseSvgPathData(strokes);
        using var pen = new SKPaint
        {
            IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        // curves are flattened by this scale, so that large figures stay round
        using var builder = new SKPathBuilder();
        pen.GetFillPath(lines, builder, SKMatrix.CreateScale(size, size));
        SKPath shape = builder.Detach();
        SKMatrix place = SKMatrix.CreateScaleTranslation(size * HEIGHT, size * HEIGHT, 0, -size * HEIGHT);
        shape.Transform(in place);
        return shape;
    }
}
