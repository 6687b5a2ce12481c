using System.Diagnostics.CodeAnalysis;

namespace core;

/// <summary>Makes free text safe to stand between delimiters. Brackets stay: whoever lets people type keeps them out.</summary>
public static class Escaping
{
    private static readonly (string plain, string escaped)[] PAIRS =
        [(":", "___"), (";", "---"), ("|", "^^^"), ("~", "%%%"), ("^", "~~~")];

    [return: NotNullIfNotNull(nameof(text))]
    public static string? escapeDelimiters(string? text)
    {
        foreach ((string plain, string escaped) in PAIRS)
        {
            text = text?.Replace(plain, escaped, StringComparison.Ordinal);
        }
        return text;
    }

    [return: NotNullIfNotNull(nameof(text))]
    public static string? unescapeDelimiters(string? text)
    {
        foreach ((string plain, string escaped) in PAIRS.AsEnumerable().Reverse())
        {
            text = text?.Replace(escaped, plain, StringComparison.Ordinal);
        }
        return text;
    }

    [return: NotNullIfNotNull(nameof(text))]
    public static string? removeNewLines(string? text) =>
        text == null ? null : string.Concat(text.Where(character => character is not ('\n' or '\r' or '\b')));

    /// <summary>Drops what would break a record that carries the name as it stands.</summary>
    public static string withoutDelimiters(string name) =>
        string.Concat(name.Where(character => !":;|~^[]".Contains(character)));
}
