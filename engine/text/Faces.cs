using System.Text;
using SkiaSharp;

namespace engine;

/// <summary>Finds a face of the system for every character: the first of its script's list that has it.</summary>
internal static class Faces
{
    /// <summary>Families of Windows, macOS and Linux; of one machine's, the most liked stands first.</summary>
    private static readonly Dictionary<Script, string[]> PREFERRED = new()
    {
        [Script.LATIN] = ["Segoe UI", "Avenir Next", "Helvetica Neue", "Noto Sans", "Verdana", "DejaVu Sans"],
        [Script.ARABIC] = ["Segoe UI", "Geeza Pro", "Noto Sans Arabic", "Noto Kufi Arabic", "Tahoma", "DejaVu Sans"],
        [Script.JAPANESE] =
            ["Yu Gothic UI", "Meiryo", "Hiragino Maru Gothic ProN", "Hiragino Sans", "Noto Sans CJK JP", "Droid Sans Fallback"],
        [Script.KOREAN] = ["Malgun Gothic", "Apple SD Gothic Neo", "Noto Sans CJK KR", "NanumGothic"],
    };

    /// <summary>
    /// Number 0 is kept for this face; load counts from 1, so glyph keys of different faces do not
    /// collide.
    /// </summary>
    public static readonly Face NUMERALS = new NumeralFace(0);

    private static readonly Dictionary<string, SystemFace?> BY_FAMILY = [];
    /// <summary>
    /// The script is part of the key because the same character can change script with the
    /// language.
    /// </summary>
    private static readonly Dictionary<(Rune, Script), Face> CHOSEN = [];

    /// <summary>A face with this character; when no machine's face has it, the first one, which shows an empty box.</summary>
    public static Face pick(Rune character)
    {
        Script script = Scripts.of(character);
        if (!CHOSEN.TryGetValue((character, script), out Face? face))
        {
            CHOSEN[(character, script)] = face = search(character, script);
        }
        return face;
    }

    private static Face search(Rune character, Script script)
    {
        foreach (string family in PREFERRED[script])
        {
            if (load(family, script) is { } face && face.has(character))
            {
                return face;
            }
        }
        using SKTypeface? other = SKFontManager.Default.MatchCharacter(
            null, SKFontStyle.Bold, [TextDirection.language], character.Value);
        // The match is loaded again by its family name, which may lead to another typeface, so the
        // character is checked once more.
        if (other != null && load(other.FamilyName, script) is { } fallback && fallback.has(character))
        {
            return fallback;
        }
        // This ends after one more round: the replacement character lies in no listed block,
        // counts as LATIN and so reaches firstLatin.
        return script != Script.LATIN ? pick(Rune.ReplacementChar) : firstLatin();
    }

    private static Face firstLatin()
    {
        foreach (string family in PREFERRED[Script.LATIN])
        {
            if (load(family, Script.LATIN) is { } face)
            {
                return face;
            }
        }
        return load(SKTypeface.Default.FamilyName, Script.LATIN)
            ?? throw new InvalidOperationException("this machine has no font at all; install Noto Sans or DejaVu Sans");
    }

    private static SystemFace? load(string family, Script script)
    {
        // Missing families are kept as null, so the system is asked once for each name. They count
        // for the numbers too, which keeps these unique. Whether a face is dense is settled by the
        // script that asks first.
        if (!BY_FAMILY.TryGetValue(family, out SystemFace? face))
        {
            SKTypeface? typeface = SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold);
            bool isDense = script is Script.JAPANESE or Script.KOREAN;
            face = typeface == null ? null : new SystemFace(BY_FAMILY.Count + 1, typeface, isDense);
            BY_FAMILY[family] = face;
        }
        return face;
    }
}
