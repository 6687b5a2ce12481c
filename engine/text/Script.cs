/*
 * Maps a character to the script whose list of faces should serve it, by looking up its code point
 * in a table of ranges. What lies in no range counts as LATIN, and the current language can turn
 * JAPANESE into KOREAN.
 */
using System.Text;

namespace engine;

/// <summary>Writing systems that need faces of their own. Cyrillic and Greek come with the Latin ones.</summary>
internal enum Script { LATIN, ARABIC, JAPANESE, KOREAN }

internal static class Scripts
{
    /// <summary>
    /// The ranges ascend without overlapping, and of relies on the first one being the lowest for
    /// its shortcut.
    /// </summary>
    private static readonly (int first, int last, Script script)[] BLOCKS =
    [
        (0x0600, 0x08FF, Script.ARABIC),
        (0x1100, 0x11FF, Script.KOREAN),
        (0x2E80, 0x312F, Script.JAPANESE),
        (0x3130, 0x318F, Script.KOREAN),
        (0x3190, 0xA4CF, Script.JAPANESE),
        (0xA960, 0xD7FF, Script.KOREAN),
        (0xF900, 0xFAFF, Script.JAPANESE),
        (0xFB50, 0xFDFF, Script.ARABIC),
        (0xFE30, 0xFE4F, Script.JAPANESE),
        (0xFE70, 0xFEFE, Script.ARABIC),
        (0xFF00, 0xFFEF, Script.JAPANESE),
        (0x20000, 0x3FFFF, Script.JAPANESE),
    ];

    /// <summary>
    /// U+4E00 lies in 0x3190 to 0xA4CF and gives JAPANESE, or KOREAN while the language is "ko".
    /// </summary>
    public static Script of(Rune character)
    {
        int value = character.Value;
        if (value < BLOCKS[0].first)
        {
            return Script.LATIN;
        }
        foreach ((int first, int last, Script script) in BLOCKS)
        {
            if (value >= first && value <= last)
            {
                // Chinese signs stand in Korean texts too
                return script == Script.JAPANESE && TextDirection.language == "ko" ? Script.KOREAN : script;
            }
        }
        return Script.LATIN;
    }
}
