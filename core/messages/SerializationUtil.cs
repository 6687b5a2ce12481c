using System.Globalization;

namespace core;

/// <summary>Maps as text: key, "&gt;&gt;&gt;", value, joined by "~". Neither may be empty.</summary>
public static class SerializationUtil
{
    private const string ARROW = ">>>";

    public static string serializeMap(IReadOnlyDictionary<string, string> map) => join(map);
    public static string serializeIntToStringMap(IReadOnlyDictionary<int, string> map) => join(map);
    public static string serializeStringToIntMap(IReadOnlyDictionary<string, int> map) => join(map);

    public static Dictionary<string, string> deserializeMap(string? text) => split(text, key => key, value => value);
    public static Dictionary<int, string> deserializeIntToStringMap(string? text) => split(text, number, value => value);
    public static Dictionary<string, int> deserializeStringToIntMap(string? text) => split(text, key => key, number);

    private static string join<K, V>(IReadOnlyDictionary<K, V> map) =>
        string.Join('~', map.Select(entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Key}{ARROW}{entry.Value}")));

    private static Dictionary<K, V> split<K, V>(string? text, Func<string, K> readKey, Func<string, V> readValue) where K : notnull
    {
        var map = new Dictionary<K, V>();
        foreach (string entry in string.IsNullOrEmpty(text) ? [] : text.Split('~'))
        {
            map[readKey(part(entry, 0))] = readValue(part(entry, 1));
        }
        return map;
    }

    private static string part(string entry, int index)
    {
        string[] parts = entry.Split(ARROW, StringSplitOptions.RemoveEmptyEntries);
        return parts.Length >= 2 ? parts[index] : throw new FormatException($"'{entry}' is no entry of a map");
    }

    private static int number(string text) => new Slice(text, 0, text.Length).number<int>();
}
