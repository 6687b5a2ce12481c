using System.Numerics;
using System.Runtime.InteropServices;

namespace engine;

/// <summary>Where the lines of a text stand in their box; left and right change places in languages read from the right.</summary>
public enum TextAlign { LEFT, CENTER, RIGHT }

/// <summary>A glyph's origin on the baseline, y down from the box's top left corner.</summary>
/// <param name="cluster">The place of its first character in the text.</param>
internal readonly record struct PlacedGlyph(
    Face face, ushort id, float x, float y, float advance, int cluster, bool rightToLeft)
{
    public float start => rightToLeft ? x + advance : x;
    public float end => rightToLeft ? x : x + advance;
}

/// <summary>A text laid out in a box, in the units of the box.</summary>
internal sealed class TextBlock
{
    /// <summary>From the middle of a line of capitals down to its baseline, as a share of the size.</summary>
    private const float BASELINE = 0.36f;

    /// <summary>Wrapped texts may still shrink to this share of the smallest size before words are broken.</summary>
    private const float EMERGENCY_SHARE = 0.65f;
    private const float EMERGENCY_STEP = 0.9f;
    private const float ROUNDING = 0.01f;
    private const int EVENING_STEPS = 6;

    private readonly record struct Line(List<Word> words, int from, int to, float width);

    public readonly List<PlacedGlyph> glyphs = [];
    private readonly List<Line> lines = [];

    public float size { get; private set; }
    public float lineHeight { get; private set; }
    public float width { get; private set; }
    public float height => lines.Count * lineHeight;
    public int lineCount => lines.Count;

    /// <param name="step">Labels shrink by this much at a time, down to the smallest size; then they wrap.</param>
    /// <param name="wrapsFirst">Long texts wrap at their full size and shrink only when the box is full.</param>
    public static TextBlock fit(
        ShapedText text, Vector2 box, float size, float smallest, float step, float lineSpacing, TextAlign align, bool wrapsFirst)
    {
        var block = new TextBlock();
        smallest = MathF.Min(size, smallest);
        float last = smallest * EMERGENCY_SHARE;
        float tried = size;
        block.wrap(text.paragraphs, tried, wrapsFirst || tried <= smallest ? box.X : float.PositiveInfinity, lineSpacing);
        while (!block.fits(box) && tried > last)
        {
            tried = MathF.Max(tried - step, last);
            block.wrap(text.paragraphs, tried, wrapsFirst || tried <= smallest ? box.X : float.PositiveInfinity, lineSpacing);
        }
        if (align == TextAlign.CENTER && block.fits(box))
        {
            block.evenOut(text.paragraphs, lineSpacing);
        }
        // nothing is ever cut off: long words are broken, and what is still too high becomes tiny
        while (!block.fits(box) && tried > 1)
        {
            block.wrap(text.withBrokenWords(box.X / tried), tried, box.X, lineSpacing);
            tried *= EMERGENCY_STEP;
        }
        block.place(text, box, align);
        return block;
    }

    /// <summary>Where the caret stands before this character of a single line; null for an empty one.</summary>
    public float? caretAt(int index)
    {
        PlacedGlyph? before = null;
        foreach (PlacedGlyph glyph in glyphs)
        {
            if (glyph.cluster == index)
            {
                return glyph.start;
            }
            if (glyph.cluster < index && (before == null || glyph.cluster > before.Value.cluster))
            {
                before = glyph;
            }
        }
        return before?.end;
    }

    private bool fits(Vector2 box) => width <= box.X + ROUNDING && (height <= box.Y || lines.Count == 1);

    private void wrap(List<List<Word>> paragraphs, float newSize, float room, float lineSpacing)
    {
        size = newSize;
        lineHeight = newSize * lineSpacing;
        width = 0;
        lines.Clear();
        foreach (List<Word> words in paragraphs)
        {
            int from = 0;
            do
            {
                int to = endOfLine(words, from, room / newSize, out float shown);
                lines.Add(new Line(words, from, to, shown * newSize));
                width = MathF.Max(width, shown * newSize);
                from = to;
            }
            while (from < words.Count);
        }
    }

    /// <summary>As many lines as before in the least width, so that no word stands alone below a full line.</summary>
    private void evenOut(List<List<Word>> paragraphs, float lineSpacing)
    {
        int count = lineCount;
        if (count == paragraphs.Count)
        {
            return;
        }
        float enough = width + ROUNDING;
        float tooNarrow = enough / 2;
        for (int step = 0; step < EVENING_STEPS; step++)
        {
            float tried = (enough + tooNarrow) / 2;
            wrap(paragraphs, size, tried, lineSpacing);
            (enough, tooNarrow) = lineCount == count && width <= tried ? (tried, tooNarrow) : (enough, tried);
        }
        wrap(paragraphs, size, enough, lineSpacing);
    }

    /// <summary>The first word of the next line; spaces at the end of a line take no room.</summary>
    private static int endOfLine(List<Word> words, int from, float room, out float shown)
    {
        float used = 0;
        float usedAtBreak = 0;
        int lastBreak = -1;
        shown = 0;
        for (int index = from; index < words.Count; index++)
        {
            Word word = words[index];
            used += word.width;
            if (!word.isSpace)
            {
                if (used > room && lastBreak > from)
                {
                    shown = usedAtBreak;
                    return lastBreak;
                }
                shown = used;
            }
            if (word.mayBreakAfter)
            {
                lastBreak = index + 1;
                usedAtBreak = shown;
            }
        }
        return words.Count;
    }

    private void place(ShapedText text, Vector2 box, TextAlign align)
    {
        box = new Vector2(float.IsInfinity(box.X) ? width : box.X, float.IsInfinity(box.Y) ? height : box.Y);
        if (text.rightToLeft && align != TextAlign.CENTER)
        {
            align = align == TextAlign.LEFT ? TextAlign.RIGHT : TextAlign.LEFT;
        }
        float middle = box.Y / 2 - (lines.Count - 1) * lineHeight / 2;
        foreach ((List<Word> words, int from, int to, float lineWidth) in lines)
        {
            float x = align switch
            {
                TextAlign.LEFT => 0,
                TextAlign.CENTER => (box.X - lineWidth) / 2,
                _ => box.X - lineWidth,
            };
            int end = to;
            while (end > from && words[end - 1].isSpace)
            {
                end--;
            }
            placeLine(text, words[from..end], x, middle + size * BASELINE);
            middle += lineHeight;
        }
    }

    private void placeLine(ShapedText text, List<Word> line, float x, float y)
    {
        Bidi.reorder(CollectionsMarshal.AsSpan(line), word => word.level);
        foreach (Word word in line)
        {
            for (int index = word.first; index < word.first + word.count; index++)
            {
                Glyph glyph = text.glyphs[index];
                glyphs.Add(new PlacedGlyph(
                    glyph.face, glyph.id, x + glyph.x * size, y + glyph.y * size, glyph.advance * size, glyph.cluster,
                    word.level % 2 == 1));
                x += glyph.advance * size;
            }
        }
    }
}
