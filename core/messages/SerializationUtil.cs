/*
 * Turns dictionaries of text and whole numbers into one text and back. The public methods fix the
 * types and hand over to join and split, which share the two separators. They read into a fresh
 * dictionary, while split itself adds to the one it is given.
 */
using System.Globalization;

namespace core;

/// <summary>Maps as text: key, "&gt;&gt;&gt;", value, joined by "~". Neither may be empty.</summary>
public static class SerializationUtil
{
    private const string ARROW = ">>>";

    public static string serializeMap(IReadOnlyDictionary<string, string> map) => join(map);
    public static string serializeIntToStringMap(IReadOnlyDictionary<int, string> map) => join(map);
    public static string serializeStringToIntMap(IReadOnlyDictionary<string, int> map) => join(map);

    public static Dictionary<string, string> deserializeMap(string? text) => split<string, string>(text, []);
    public static Dictionary<int, string> deserializeIntToStringMap(string? text) => split<int, string>(text, []);
    public static Dictionary<string, int> deserializeStringToIntMap(string? text) => split<string, int>(text, []);

    /// <summary>
    /// Formats invariantly because part parses that way, so numbers survive a change of system
    /// language: 1 to a and 2 to b gives 1&gt;&gt;&gt;a~2&gt;&gt;&gt;b.
    /// </summary>
    internal static string join<K, V>(IReadOnlyDictionary<K, V> map) =>
        string.Join('~', map.Select(entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Key}{ARROW}{entry.Value}")));

    /// <summary>Adds the entries to the map; of two with the same key the later one holds.</summary>
    internal static Dictionary<K, V> split<K, V>(string? text, Dictionary<K, V> into) where K : IParsable<K> where V : IParsable<V>
    {
        // Splitting an empty text would yield one empty entry, on which part throws.
        foreach (string entry in string.IsNullOrEmpty(text) ? [] : text.Split('~'))
        {
            // Both halves are parsed before the assignment, so a bad entry adds nothing, but
            // entries before it stay in the map.
            into[part<K>(entry, 0)] = part<V>(entry, 1);
        }
        return into;
    }

    private static T part<T>(string entry, int index) where T : IParsable<T>
    {
        // Empty pieces drop out, so "a>>>" leaves one piece and fails the length check.
        string[] parts = entry.Split(ARROW, StringSplitOptions.RemoveEmptyEntries);
        return parts.Length >= 2 && T.TryParse(parts[index], CultureInfo.InvariantCulture, out T? value)
            ? value
            : throw new FormatException($"'{entry}' is no entry of a map");
    }
}
