using System.Text;

namespace engine;

/// <summary>A word or a space between words, shaped once; glyphs from <see cref="first"/> on, from left to right.</summary>
internal readonly record struct Word(
    int start, int length, int first, int count, float width, byte level, bool isSpace, bool mayBreakAfter);

/// <summary>A text turned into glyphs. Nothing in it depends on the size, so fitting it into a box is arithmetic.</summary>
internal sealed class ShapedText
{
    private const string NO_BREAK_BEFORE = "!?:;.,»、。，．・：；？！)]}）］｝」』】〉》”’…ー々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ%";
    private const string NO_BREAK_AFTER = "([{（［｛「『【〈《“‘";

    // faces and their shaping buffers are shared, and pictures with texts are painted on worker threads
    private static readonly Lock GATE = new();

    public readonly List<Glyph> glyphs = [];

    /// <summary>The words of each paragraph, in reading order.</summary>
    public readonly List<List<Word>> paragraphs = [];

    public readonly bool rightToLeft;

    public ShapedText(string text, bool numerals)
    {
        rightToLeft = TextDirection.isRightToLeft;
        byte[] levels = new byte[text.Length];
        int start = 0;
        while (start <= text.Length)
        {
            int end = text.IndexOf('\n', start);
            end = end < 0 ? text.Length : end;
            ReadOnlySpan<char> paragraph = text.AsSpan(start, end - start);
            Bidi.levels(paragraph, rightToLeft && Bidi.isRightToLeft(paragraph), levels.AsSpan(start, end - start));
            lock (GATE)
            {
                paragraphs.Add(shapeParagraph(text, start, end, levels, numerals));
            }
            start = end + 1;
        }
    }

    /// <summary>The same words, but none wider than the room, which is given as a share of the text's size.</summary>
    public List<List<Word>> withBrokenWords(float room) =>
        paragraphs.ConvertAll(words => words.SelectMany(word => word.width > room ? broken(word, room) : [word]).ToList());

    private IEnumerable<Word> broken(Word word, float room)
    {
        // glyphs stand from left to right, so a word read from the right begins with its last one
        bool fromRight = word.level % 2 == 1;
        int taken = 0;
        while (taken < word.count)
        {
            int count = 0;
            float width = 0;
            while (taken + count < word.count)
            {
                float next = glyphs[fromRight ? word.first + word.count - 1 - taken - count : word.first + taken + count].advance;
                if (count > 0 && width + next > room)
                {
                    break;
                }
                width += next;
                count++;
            }
            int first = fromRight ? word.first + word.count - taken - count : word.first + taken;
            taken += count;
            yield return word with { first = first, count = count, width = width, mayBreakAfter = taken < word.count || word.mayBreakAfter };
        }
    }

    private List<Word> shapeParagraph(string text, int start, int end, byte[] levels, bool numerals)
    {
        List<Word> words = [];
        Face? face = null;
        int from = start;
        int at = start;
        while (at < end)
        {
            Rune.DecodeFromUtf16(text.AsSpan(at, end - at), out Rune character, out int length);
            bool isSpace = Rune.IsWhiteSpace(character);
            Face wanted = isSpace || isMark(character) ? face ?? Faces.pick(character)
                : numerals && Faces.NUMERALS.has(character) ? Faces.NUMERALS
                : Faces.pick(character);
            if (at > from)
            {
                bool breaks = mayBreak(text, at);
                if (wanted != face || breaks || isSpace || char.IsWhiteSpace(text[from]) || levels[at] != levels[from])
                {
                    add(words, text, from, at, face!, levels[from], breaks);
                    from = at;
                }
            }
            face = wanted;
            at += length;
        }
        if (end > from)
        {
            add(words, text, from, end, face!, levels[from], true);
        }
        return words;
    }

    private void add(List<Word> words, string text, int from, int to, Face face, byte level, bool mayBreakAfter)
    {
        bool isSpace = char.IsWhiteSpace(text[from]);
        if (isSpace && face == Faces.NUMERALS)
        {
            face = Faces.pick(new Rune(' '));
        }
        int first = glyphs.Count;
        face.shape(text, from, to - from, level % 2 == 1, glyphs);
        float width = 0;
        for (int index = first; index < glyphs.Count; index++)
        {
            width += glyphs[index].advance;
        }
        // French puts a space before some signs, and one behind «
        mayBreakAfter = isSpace
            ? to == text.Length || !(NO_BREAK_BEFORE.Contains(text[to]) || (from > 0 && text[from - 1] == '«'))
            : mayBreakAfter;
        words.Add(new Word(from, to - from, first, glyphs.Count - first, width, level, isSpace, mayBreakAfter));
    }

    private static bool mayBreak(string text, int at)
    {
        char before = text[at - 1];
        char after = text[at];
        if (char.IsWhiteSpace(before))
        {
            return true;
        }
        if (isKatakana(after) && isKatakana(before) || char.IsAsciiDigit(before))
        {
            return false;
        }
        bool dense = isDense(before) || isDense(after);
        return dense && !NO_BREAK_BEFORE.Contains(after) && !NO_BREAK_AFTER.Contains(before) && !char.IsWhiteSpace(after);
    }

    /// <summary>Signs of scripts written without spaces.</summary>
    private static bool isDense(char character) => character is >= '\u2E80' and <= '\u312F' or >= '\u3190' and <= '\u9FFF'
        or >= '\uFF00' and <= '\uFFEF';

    /// <summary>Foreign words in Japanese stay whole, as a number stays with what it counts.</summary>
    private static bool isKatakana(char character) => character is >= '\u30A1' and <= '\u30FF' and not '\u30FB';

    /// <summary>Signs that sit on the letter before them and must come from its face.</summary>
    private static bool isMark(Rune character) =>
        Rune.GetUnicodeCategory(character) is System.Globalization.UnicodeCategory.NonSpacingMark
            or System.Globalization.UnicodeCategory.EnclosingMark or System.Globalization.UnicodeCategory.Format;
}
