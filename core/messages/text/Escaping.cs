/*
 * Replaces each delimiter with a run of three other characters, and turns such runs back after
 * reading. Both directions first search for something to replace and return the same string if
 * there is nothing, null included. Names take another way: their delimiters, brackets and line
 * breaks are dropped for good.
 */
using System.Buffers;
using System.Diagnostics.CodeAnalysis;

namespace core;

/// <summary>Makes free text safe to stand between delimiters. Brackets stay: whoever lets people type keeps them out.</summary>
public static class Escaping
{
    /// <summary>
    /// Order matters, as a later pair also changes what an earlier one made: "|" becomes "^^^",
    /// then nine "~". Undoing must run backwards, from nine "~" to "^^^" to "|".
    /// </summary>
    private static readonly (string plain, string escaped)[] PAIRS =
        [(":", "___"), (";", "---"), ("|", "^^^"), ("~", "%%%"), ("^", "~~~")];

    private static readonly SearchValues<string> ESCAPED =
        SearchValues.Create([.. PAIRS.Select(pair => pair.escaped)], StringComparison.Ordinal);

    private static readonly SearchValues<char> DELIMITERS = SearchValues.Create(":;|~^");
    private static readonly SearchValues<char> NOT_IN_NAMES = SearchValues.Create(":;|~^[]\n\r\b");

    [return: NotNullIfNotNull(nameof(text))]
    public static string? escapeDelimiters(string? text)
    {
        if (!text.AsSpan().ContainsAny(DELIMITERS))
        {
            return text;
        }
        foreach ((string plain, string escaped) in PAIRS)
        {
            text = text?.Replace(plain, escaped, StringComparison.Ordinal);
        }
        return text;
    }

    [return: NotNullIfNotNull(nameof(text))]
    public static string? unescapeDelimiters(string? text)
    {
        if (!text.AsSpan().ContainsAny(ESCAPED))
        {
            return text;
        }
        // AsEnumerable selects the Reverse that yields a new sequence and leaves the shared array
        // in its order.
        foreach ((string plain, string escaped) in PAIRS.AsEnumerable().Reverse())
        {
            text = text?.Replace(escaped, plain, StringComparison.Ordinal);
        }
        return text;
    }

    /// <summary>Drops what would break a record that carries the name as it stands.</summary>
    [return: NotNullIfNotNull(nameof(name))]
    public static string? withoutDelimiters(string? name) =>
        name.AsSpan().ContainsAny(NOT_IN_NAMES) ? string.Concat(name!.Where(character => !NOT_IN_NAMES.Contains(character))) : name;
}
