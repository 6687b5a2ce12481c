/*
 * Keeps the last layout of one text in two stages: the shaped glyphs, which do not depend on size,
 * and the block fitted into a box. get repeats only the stages whose inputs changed, while
 * neededSize measures a text without keeping anything.
 */
using System.Numerics;

namespace engine;

/// <summary>Remembers how a text was last laid out, and does it anew only when the text, its box or the language changed.</summary>
internal sealed class FittedText
{
    private string? text;
    private TextStyle? style;
    private string? language;
    private Vector2 box;
    private TextAlign align;
    private float unit;
    private ShapedText? shaped;
    private TextBlock? block;

    public TextBlock get(string newText, TextStyle newStyle, Vector2 newBox, TextAlign? newAlign = null)
    {
        bool sameText = ReferenceEquals(text, newText) || text == newText;
        // The language counts because it decides both direction and faces. Dropping the block
        // forces a new fit, even in the same box.
        if (!sameText || style != newStyle || language != TextDirection.language || shaped == null)
        {
            shaped = new ShapedText(newText, newStyle.numerals);
            block = null;
        }
        TextAlign alignNow = newAlign ?? newStyle.align;
        if (block == null || box != newBox || align != alignNow || unit != Theme.unit)
        {
            block = fit(shaped, newStyle, newBox, alignNow);
        }
        (text, style, language, box, align, unit) = (newText, newStyle, TextDirection.language, newBox, alignNow, Theme.unit);
        return block;
    }

    /// <summary>The room of the text at its full size, wrapped to this width.</summary>
    public static Vector2 neededSize(string text, TextStyle style, float width, TextAlign? align = null)
    {
        var shaped = new ShapedText(text, style.numerals);
        // With endless height the box cannot limit the starting size in fit, so only the width
        // matters.
        TextBlock block = fit(shaped, style with { wraps = true }, new Vector2(MathF.Min(width, style.widest), float.PositiveInfinity), align ?? style.align);
        return new Vector2(MathF.Ceiling(block.width), block.height);
    }

    private static TextBlock fit(ShapedText shaped, TextStyle style, Vector2 box, TextAlign align)
    {
        Theme theme = Theme.current;
        float unit = Theme.unit;
        // A style size of 40 at unit 1, in a box 60 high with mostOfHeight 0.5, starts at 30.
        float size = MathF.Min(style.size * unit, box.Y * style.mostOfHeight);
        return TextBlock.fit(
            shaped, box, size, theme.smallestText * unit, theme.shrinkStep * unit, theme.lineSpacing, align, style.wraps);
    }
}
