/*
 * Defines the suits with their opaque colours and draws their marks. The letter in mark picks the
 * shape through Marks.of and decides isColor; drawSticker lays a thick edge and then has drawMark
 * paint over it.
 */
using SkiaSharp;

namespace art;

/// <summary>Colours of a card, and the mark that stands for them.</summary>
internal sealed record Suit(char mark, SKColor color, SKColor light, SKColor deep)
{
    public static readonly Suit RED = new('R', 0xD4213D, 0xF45C72, 0x5E0519);
    public static readonly Suit BLUE = new('B', 0x1F63D6, 0x5C9DF8, 0x08245E);
    public static readonly Suit GREEN = new('G', 0x34BD78, 0x7BE0AB, 0x053F27);
    public static readonly Suit YELLOW = new('Y', 0xFFC21A, 0xFFDE6B, 0x6E3B00);
    public static readonly Suit WILD = new('W', 0x35294F, 0x5B4A80, 0x150C28);
    public static readonly Suit SUPER = new('S', 0x4A2E96, 0x8062D6, 0x1E0F4D);

    /// <summary>
    /// Must stay below the suits: static fields are set in the order of the text, and above them
    /// the array would hold nulls.
    /// </summary>
    public static readonly Suit[] COLORS = [RED, BLUE, GREEN, YELLOW];

    private Suit(char mark, uint color, uint light, uint deep) : this(mark, Palette.of(color), Palette.of(light), Palette.of(deep)) { }

    public bool isColor => mark is not ('W' or 'S');

    /// <summary>The mark alone, with the vein that makes a leaf of it.</summary>
    public void drawMark(SKCanvas canvas, float x, float y, float radius, SKColor ink, SKColor vein) => canvas.at(x, y, radius, 0, () =>
    {
        using SKPath shape = Marks.of(mark);
        canvas.fill(shape, ink);
        // Only the leaf has a vein; for other marks that colour is ignored.
        if (mark == 'G')
        {
            canvas.line("M-.95 1L.42 -.42M-.3 .34L-.3 -.16M-.3 .34L.2 .36", vein, 0.13f);
        }
    });

    public void drawSticker(SKCanvas canvas, float x, float y, float radius, SKColor ink, SKColor edge, float edgeWidth, float drop)
    {
        using SKPath shape = Marks.of(mark).placed(x, y, radius);
        // The path is scaled, not the canvas, so edgeWidth and drop don't grow with the radius.
        canvas.thick(shape, edge, edgeWidth, drop);
        drawMark(canvas, x, y, radius, ink, edge);
    }
}
