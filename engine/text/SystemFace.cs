/*
 * Turns runs of text into glyphs with HarfBuzz and gets their outlines from Skia, both from one
 * SKTypeface. The constructor ties the font to a callback that reads tables on demand; shape then
 * yields advances and offsets as shares of the text size, and outline gives the path at a concrete
 * size.
 */
using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace engine;

/// <summary>A bold face of the system, shaped by HarfBuzz.</summary>
internal sealed class SystemFace : Face
{
    /// <summary>
    /// Pen width around the filled outline as a share of the size: 4.5 at size 100, half of it
    /// outside the letter.
    /// </summary>
    private const float ROUNDING = 0.045f;
    private const float ROUNDING_OF_DENSE_SIGNS = 0.02f;

    private readonly SKTypeface typeface;
    private readonly Font font;
    private readonly float unitsPerEm;
    private readonly HarfBuzzSharp.Buffer buffer = new();

    public SystemFace(int number, SKTypeface typeface, bool isDense) : base(number)
    {
        this.typeface = typeface;
        rounding = isDense ? ROUNDING_OF_DENSE_SIGNS : ROUNDING;
        // only the tables that shaping asks for are read: some of these files have 20 MB
        var face = new HarfBuzzSharp.Face((_, tag) => table(tag)) { UnitsPerEm = typeface.UnitsPerEm };
        font = new Font(face);
        // Positions come in font units, so shape divides by unitsPerEm: 500 of 1000 units become
        // 0.5.
        font.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        font.SetFunctionsOpenType();
        unitsPerEm = typeface.UnitsPerEm;
    }

    public override float rounding { get; }

    public override bool has(Rune character) => font.TryGetNominalGlyph(character.Value, out uint glyph) && glyph != 0;

    public override void shape(string text, int start, int length, bool rightToLeft, List<Glyph> glyphs)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text, start, length);
        buffer.GuessSegmentProperties();
        // Set after guessing, which also fills in script and language, so that the caller's
        // direction wins.
        buffer.Direction = rightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        font.Shape(buffer);
        ReadOnlySpan<GlyphInfo> infos = buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> places = buffer.GetGlyphPositionSpan();
        for (int index = 0; index < infos.Length; index++)
        {
            GlyphPosition place = places[index];
            // HarfBuzz counts y upwards and the layout downwards, hence the minus.
            glyphs.Add(new Glyph(
                this, (ushort)infos[index].Codepoint, (int)infos[index].Cluster,
                place.XAdvance / unitsPerEm, place.XOffset / unitsPerEm, -place.YOffset / unitsPerEm));
        }
    }

    public override SKPath? outline(ushort glyph, float size)
    {
        using var sized = new SKFont(typeface, size) { Hinting = SKFontHinting.None, Subpixel = true };
        return sized.GetGlyphPath(glyph);
    }

    private Blob table(Tag tag)
    {
        if (!typeface.TryGetTableData(tag, out byte[]? data))
        {
            return Blob.Empty;
        }
        IntPtr memory = Marshal.AllocHGlobal(data.Length);
        Marshal.Copy(data, 0, memory, data.Length);
        // HarfBuzz reads this memory in place, so it is freed only when the blob is released.
        return new Blob(memory, data.Length, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(memory));
    }
}
