using System.Text;
using SkiaSharp;

namespace engine;

/// <summary>One glyph of a shaped run; all measures are shares of the text's size.</summary>
internal readonly record struct Glyph(Face face, ushort id, int cluster, float advance, float x, float y);

/// <summary>What glyphs come from. Outlines lie on the baseline, y down.</summary>
internal abstract class Face(int number)
{
    /// <summary>Tells faces apart in the keys of drawn glyphs.</summary>
    public int number { get; } = number;

    /// <summary>How much a stroke of the same colour rounds and thickens the outline, as a share of the size.</summary>
    public virtual float rounding => 0;

    public abstract bool has(Rune character);

    /// <summary>Appends the run's glyphs from left to right.</summary>
    public abstract void shape(string text, int start, int length, bool rightToLeft, List<Glyph> glyphs);

    public abstract SKPath? outline(ushort glyph, float size);
}
