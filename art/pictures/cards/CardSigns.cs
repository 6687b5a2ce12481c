/*
 * Draws numbers, petals, small cards and stars straight onto a canvas, while reverse and skip give
 * back a path for the caller to fill and dispose. Those two paths are made about one unit in size
 * around the origin: stroke turns lines into outlines and joined merges them with the arrowheads
 * and figures.
 */
using engine;
using SkiaSharp;

namespace art;

/// <summary>Signs on the cards, about the size of the number given, around a middle.</summary>
internal static class CardSigns
{
    /// <summary>
    /// Height over width, close to the 480 / 352 = 1.364 of CardPaper.
    /// </summary>
    private const float CARD_SHAPE = 1.36f;

    /// <summary>Where the petals stand, clockwise from the top right.</summary>
    private static readonly Suit[] PETALS = [Suit.RED, Suit.BLUE, Suit.GREEN, Suit.YELLOW];

    public static void number(SKCanvas canvas, string text, float x, float y, float height, SKColor ink, SKColor deep, float edge, float drop) =>
        TextPainter.draw(canvas, text, x, y, height / TextPainter.CAPITAL, ink, true, deep, edge, drop);

    /// <summary>Two arrows that chase each other.</summary>
    public static SKPath reverse() => joined(
        [("M-.34 .12C-.48 -.2 -.26 -.46 .02 -.46C.18 -.46 .3 -.38 .37 -.28", 0.15f),
            ("M.34 -.12C.48 .2 .26 .46 -.02 .46C-.18 .46 -.3 .38 -.37 .28", 0.15f)],
        "M.54 -.54L.52 -.08L.12 -.23Z", "M-.54 .54L-.52 .08L-.12 .23Z");

    /// <summary>An arrow that leaps over somebody.</summary>
    public static SKPath skip() => joined(
        [("M-.46 0C-.4 -.6 .22 -.66 .37 -.16", 0.14f)], "M.58 -.3L.4 .12L.12 -.2Z",
        "M0 -.08C.16 -.08 .22 .1 .1 .19C.18 .24 .24 .36 .25 .52L-.25 .52C-.24 .36 -.18 .24 -.1 .19C-.22 .1 -.16 -.08 0 -.08Z");

    /// <summary>A petal for every colour.</summary>
    public static void petals(SKCanvas canvas, float x, float y, float radius, SKColor deep, float edge, float drop, bool withMarks)
    {
        using SKPath petal = Brush.shape("M.07 -.07L.07 -.6C.07 -.86 .3 -1 .56 -1C.84 -1 1 -.84 1 -.56C1 -.3 .86 -.07 .6 -.07Z");
        // The edges of all petals come first, so that no edge covers a neighbour's face.
        for (int k = 0; k < PETALS.Length; k++)
        {
            // Transforming changes a path in place, and the second loop still needs the unturned
            // petal. The copy is scaled itself, so edge and drop stay in canvas units.
            using var turned = new SKPath(petal);
            turned.Transform(SKMatrix.CreateRotationDegrees(k * 90));
            turned.placed(x, y, radius);
            canvas.thick(turned, deep, edge, drop);
        }
        for (int k = 0; k < PETALS.Length; k++)
        {
            Suit suit = PETALS[k];
            canvas.at(x, y, radius, k * 90, () => canvas.fill(petal, Palette.mix(suit.color, suit.light, 0.25f), suit.color));
            if (withMarks)
            {
                (float sin, float cos) = MathF.SinCos((k * 90 - 45) * MathF.PI / 180);
                // The marks are placed outside the turned canvas and so stay upright. The petal's
                // middle is at k * 90 - 45 degrees with y downwards: for k = 0 that is 0.52 of the
                // radius right and up.
                suit.drawMark(canvas, x + cos * 0.74f * radius, y + sin * 0.74f * radius, radius * 0.25f, Palette.CREAM, suit.color);
            }
        }
    }

    public static void smallCard(SKCanvas canvas, float x, float y, float width, float degrees, Suit suit, SKColor deep) =>
        canvas.at(x, y, 1, degrees, () =>
        {
            float height = width * CARD_SHAPE;
            // At width 100 the card is 100 by 136 and the field 82 by 118, both centred on the
            // point it turns about.
            float border = width * 0.09f;
            using SKPath card = Brush.box(-width / 2, -height / 2, width, height, width * 0.17f);
            using SKPath field = Brush.box(-width / 2 + border, -height / 2 + border, width - border * 2, height - border * 2, width * 0.11f);
            canvas.sticker(card, Palette.CREAM, deep, width * 0.06f, width * 0.05f);
            canvas.fill(field, Palette.mix(suit.color, suit.light, 0.3f), suit.color);
            suit.drawMark(canvas, 0, 0, width * 0.25f, Palette.CREAM, suit.color);
        });

    public static void star(SKCanvas canvas, float x, float y, float radius, SKColor deep, float edge, float drop)
    {
        const float rounding = 0.12f;
        using SKPath star = Outline.star(5, 0.88f, 0.5f).placed(x, y, radius);
        // From back to front: the wide dark edge, the darker gold, then a paler face, slightly
        // smaller and raised so that more of the darker gold shows below.
        canvas.thick(star, deep, radius * rounding + edge, drop);
        canvas.thick(star, Palette.of(0xFFB01F), radius * rounding, 0);
        using SKPath face = Outline.star(5, 0.88f, 0.5f).placed(x, y - radius * 0.02f, radius * 0.97f);
        canvas.thick(face, Palette.of(0xFFD04A), radius * rounding * 0.7f, 0);
    }

    private static SKPath joined((string data, float width)[] lines, params string[] faces)
    {
        SKPath[] parts = [.. lines.Select(line => stroke(line.data, line.width)), .. faces.Select(Brush.shape)];
        // One merged outline lets an edge run round the whole sign instead of along each overlap.
        // Aggregate needs at least one part.
        return parts.Aggregate((whole, part) => whole.Op(part, SKPathOp.Union));
    }

    private static SKPath stroke(string data, float width)
    {
        using SKPath way = Brush.shape(data);
        using var pen = new SKPaint { IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        // The 200 is the scale for which curves are worked out; at 1, a path this small would come
        // out coarse once enlarged.
        return pen.GetFillPath(way, 200);
    }
}
