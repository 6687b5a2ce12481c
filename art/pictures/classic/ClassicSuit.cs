/*
 * Holds the outline and colours of the four suits and draws them at whatever size is asked. Each
 * mark is SVG path text around 0, 0 that reaches about 1 in each direction, so a radius serves
 * directly as its scale. Both drawing methods get their path from at and dispose of it: draw lays
 * down one flat colour, while drawThick builds edge and face from the suit's own colours.
 */
using SkiaSharp;

namespace art;

/// <summary>Spades, hearts, diamonds and clubs: two dark, two warm, and each with a colour of its own.</summary>
/// <param name="letter">As in the texts of the cards.</param>
internal sealed record ClassicSuit(char letter, SKColor color, SKColor light, SKColor deep, string mark)
{
    public static readonly ClassicSuit SPADES = new('S', 0x332D78, 0x7C76D8, 0x120F38,
        "M0 -1.06C.3 -.68 1 -.32 1 .2C1 .58 .74 .78 .48 .78C.3 .78 .16 .7 .1 .58C.12 .8 .2 .93 .36 1.04L-.36 1.04C-.2 .93 -.12 .8 -.1 .58C-.16 .7 -.3 .78 -.48 .78C-.74 .78 -1 .58 -1 .2C-1 -.32 -.3 -.68 0 -1.06Z");

    public static readonly ClassicSuit HEARTS = new('H', 0xD4213D, 0xF98296, 0x5E0519,
        "M0 .95C-.35 .68 -1 .22 -1 -.3C-1 -.68 -.72 -.9 -.46 -.9C-.24 -.9 -.07 -.76 0 -.56C.07 -.76 .24 -.9 .46 -.9C.72 -.9 1 -.68 1 -.3C1 .22 .35 .68 0 .95Z");

    public static readonly ClassicSuit DIAMONDS = new('D', 0xF25C1E, 0xFFB07A, 0x741F00,
        "M-.07 -1.03Q0 -1.13 .07 -1.03C.28 -.68 .52 -.34 .8 -.07Q.88 0 .8 .07C.52 .34 .28 .68 .07 1.03Q0 1.13 -.07 1.03C-.28 .68 -.52 .34 -.8 .07Q-.88 0 -.8 -.07C-.52 -.34 -.28 -.68 -.07 -1.03Z");

    public static readonly ClassicSuit CLUBS = new('C', 0x12704F, 0x6CC9A2, 0x032E20,
        "M-.34 -.2C-.62 -.66 -.36 -1.04 0 -1.04C.36 -1.04 .62 -.66 .34 -.2C.78 -.34 1.04 -.04 1.04 .24C1.04 .54 .8 .76 .54 .76C.32 .76 .17 .64 .1 .5C.11 .76 .2 .93 .36 1.04L-.36 1.04C-.2 .93 -.11 .76 -.1 .5C-.17 .64 -.32 .76 -.54 .76C-.8 .76 -1.04 .54 -1.04 .24C-1.04 -.04 -.78 -.34 -.34 -.2Z");

    /// <summary>
    /// Must stay below the four suits: static fields are set in the order of the text, so higher up
    /// it would gather nulls.
    /// </summary>
    public static readonly ClassicSuit[] ALL = [SPADES, HEARTS, CLUBS, DIAMONDS];

    private ClassicSuit(char letter, uint color, uint light, uint deep, string mark)
        : this(letter, Palette.of(color), Palette.of(light), Palette.of(deep), mark) { }

    /// <summary>
    /// With radius 20, the tip of SPADES at -1.06 lands 21.2 above y. The caller owns the path.
    /// </summary>
    public SKPath at(float x, float y, float radius) => Brush.shape(mark).placed(x, y, radius);

    public void draw(SKCanvas canvas, float x, float y, float radius, SKColor ink)
    {
        using SKPath shape = at(x, y, radius);
        canvas.fill(shape, ink);
    }

    /// <summary>With a light on its shoulder, as a thing that could be picked up.</summary>
    public void drawThick(SKCanvas canvas, float x, float y, float radius, float edge, float drop)
    {
        using SKPath shape = at(x, y, radius);
        // The edge goes first, since the face has to cover its middle.
        canvas.thick(shape, deep, edge, drop);
        canvas.fill(shape, Palette.mix(color, light, 0.35f), color);
    }
}
