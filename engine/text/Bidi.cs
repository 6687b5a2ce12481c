/*
 * Works out a direction level for each UTF-16 character and uses such levels to put the parts of a
 * line into visual order. levels sorts the characters into kinds, then three passes change these
 * in place: signs join their numbers, numbers after left-to-right letters become part of them, and
 * neutral signs take the direction around them. The order matters, as each pass builds on the
 * kinds that the one before has left. reorder works apart from this, on parts of any type that can
 * tell their level.
 */
namespace engine;

/// <summary>
/// Which way each character of a paragraph runs: an even level from left to right, an odd one from right to left.
/// Follows the usual order of mixed texts, without characters that embed or override a direction.
/// </summary>
internal static class Bidi
{
    private enum Kind : byte { NEUTRAL, LEFT, RIGHT, DIGIT }

    /// <summary>Texts without a letter read from the right stay as they are, also among others that are.</summary>
    public static bool isRightToLeft(ReadOnlySpan<char> text)
    {
        // One letter from the right decides at once. A text with no letters at all, such as
        // "12:30" or an empty one, also gives true, so callers combine the result with the
        // direction of the language.
        bool hasLeft = false;
        foreach (char character in text)
        {
            Kind kind = kindOf(character);
            if (kind == Kind.RIGHT)
            {
                return true;
            }
            hasLeft |= kind == Kind.LEFT;
        }
        return !hasLeft;
    }

    public static void levels(ReadOnlySpan<char> text, bool rightToLeft, Span<byte> levels)
    {
        Span<Kind> kinds = text.Length <= 512 ? stackalloc Kind[text.Length] : new Kind[text.Length];
        bool mixed = rightToLeft;
        for (int index = 0; index < text.Length; index++)
        {
            kinds[index] = kindOf(text[index]);
            mixed |= kinds[index] == Kind.RIGHT;
        }
        // From left to right and without any letter from the right, the passes below would give
        // level 0 everywhere, so they are left out.
        if (!mixed)
        {
            levels.Clear();
            return;
        }
        joinNumbers(text, kinds);
        Kind start = rightToLeft ? Kind.RIGHT : Kind.LEFT;
        digitsFollowLetters(kinds, start);
        neutralsFollowNeighbours(kinds, start);
        for (int index = 0; index < text.Length; index++)
        {
            // No neutral kind is left here, so the last case is LEFT: level 2 inside a paragraph
            // from the right, 0 otherwise.
            levels[index] = kinds[index] switch
            {
                Kind.RIGHT => 1,
                Kind.DIGIT => 2,
                _ => (byte)(rightToLeft ? 2 : 0),
            };
        }
    }

    /// <summary>Puts the parts of one line, given in reading order, into their order from left to right.</summary>
    public static void reorder<T>(Span<T> parts, Func<T, byte> levelOf)
    {
        byte highest = 0;
        foreach (T part in parts)
        {
            highest = Math.Max(highest, levelOf(part));
        }
        // Reverses every run of this level or above, from the highest level down. Parts a, b, c
        // with levels 1, 2, 2 become a, c, b and then b, c, a: b still stands before c, but both
        // are left of a.
        for (byte level = highest; level > 0; level--)
        {
            for (int from = 0; from < parts.Length; from++)
            {
                int to = from;
                while (to < parts.Length && levelOf(parts[to]) >= level)
                {
                    to++;
                }
                parts[from..to].Reverse();
                from = Math.Max(from, to);
            }
        }
    }

    /// <summary>
    /// The digits must come first, because the Arabic ones lie inside the range of letters below
    /// them.
    /// </summary>
    private static Kind kindOf(char character) => character switch
    {
        >= '0' and <= '9' or >= '\u0660' and <= '\u0669' or >= '\u06F0' and <= '\u06F9' => Kind.DIGIT,
        >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFE' =>
            char.IsPunctuation(character) ? Kind.NEUTRAL : Kind.RIGHT,
        // an invisible letter, for signs that belong to the foreign word after them
        '\u200E' => Kind.LEFT,
        _ => char.IsLetter(character) || char.IsSurrogate(character) ? Kind.LEFT : Kind.NEUTRAL,
    };

    /// <summary>"12,480", "8/13", "8 / 13", "+2", "#3", "# 17" and "50%" are one number each.</summary>
    private static void joinNumbers(ReadOnlySpan<char> text, Span<Kind> kinds)
    {
        // Goes from left to right and sees its own changes: in "5%%" both signs join the number,
        // but in "--5" only the second one does.
        for (int index = 0; index < text.Length; index++)
        {
            bool after = index > 0 && kinds[index - 1] == Kind.DIGIT;
            bool before = index + 1 < text.Length && kinds[index + 1] == Kind.DIGIT;
            if (text[index] is ',' or '.' or ':' or '/' && after && before
                || text[index] is '+' or '-' or '−' or '±' or '%' or '$' or '€' or '#' && (after || before))
            {
                kinds[index] = Kind.DIGIT;
            }
            if (text[index] == '/' && index > 1 && index + 2 < text.Length && text[index - 1] == ' ' && text[index + 1] == ' '
                && kinds[index - 2] == Kind.DIGIT && kinds[index + 2] == Kind.DIGIT)
            {
                kinds[(index - 1)..(index + 2)].Fill(Kind.DIGIT);
            }
            if (text[index] == '#' && index + 2 < text.Length && text[index + 1] == ' ' && kinds[index + 2] == Kind.DIGIT)
            {
                kinds[index..(index + 2)].Fill(Kind.DIGIT);
            }
        }
    }

    private static void digitsFollowLetters(Span<Kind> kinds, Kind start)
    {
        // Neutral signs do not reset the last letter: in "abc 12" the number becomes LEFT and
        // stays with the word. After a letter from the right it remains a DIGIT.
        Kind last = start;
        foreach (ref Kind kind in kinds)
        {
            if (kind is Kind.LEFT or Kind.RIGHT)
            {
                last = kind;
            }
            else if (kind == Kind.DIGIT && last == Kind.LEFT)
            {
                kind = Kind.LEFT;
            }
        }
    }

    private static void neutralsFollowNeighbours(Span<Kind> kinds, Kind start)
    {
        // Numbers count as RIGHT here, so a space between a right-to-left word and a number runs
        // from the right.
        static Kind direction(Kind kind) => kind == Kind.LEFT ? Kind.LEFT : Kind.RIGHT;
        for (int from = 0; from < kinds.Length; from++)
        {
            if (kinds[from] != Kind.NEUTRAL)
            {
                continue;
            }
            int to = from;
            while (to < kinds.Length && kinds[to] == Kind.NEUTRAL)
            {
                to++;
            }
            Kind before = from == 0 ? start : direction(kinds[from - 1]);
            Kind after = to == kinds.Length ? start : direction(kinds[to]);
            kinds[from..to].Fill(before == after ? before : start);
            // The loop adds one again and so goes on at the first character behind the run.
            from = to - 1;
        }
    }
}
