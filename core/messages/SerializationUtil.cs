using System.Globalization;

namespace core;

/// <summary>Maps as text: key, "&gt;&gt;&gt;", value, joined by "~". Neither may be empty.</summary>
public static class SerializationUtil
{
    private const string ARROW = ">>>";

    public static string serializeMap(IReadOnlyDictionary<string, string> map) =>
        string.Join('~', map.Select(entry => entry.Key + ARROW + entry.Value));

    public static Dictionary<string, string> deserializeMap(string? text)
    {
        var map = new Dictionary<string, string>();
        foreach (string piece in string.IsNullOrEmpty(text) ? [] : text.Split('~'))
        {
            map[part(piece, 0)] = part(piece, 1);
        }
        return map;
    }

    public static string serializeIntToStringMap(IReadOnlyDictionary<int, string> map) =>
        serializeMap(map.ToDictionary(entry => entry.Key.ToString(CultureInfo.InvariantCulture), entry => entry.Value));

    public static Dictionary<int, string> deserializeIntToStringMap(string? text) =>
        deserializeMap(text).ToDictionary(entry => number(entry.Key), entry => entry.Value);

    public static string serializeStringToIntMap(IReadOnlyDictionary<string, int> map) =>
        serializeMap(map.ToDictionary(entry => entry.Key, entry => entry.Value.ToString(CultureInfo.InvariantCulture)));

    public static Dictionary<string, int> deserializeStringToIntMap(string? text) =>
        deserializeMap(text).ToDictionary(entry => entry.Key, entry => number(entry.Value));

    private static string part(string piece, int index)
    {
        string[] parts = piece.Split(ARROW, StringSplitOptions.RemoveEmptyEntries);
        return parts.Length >= 2 ? parts[index] : throw new FormatException($"'{piece}' is no entry of a map");
    }

    private static int number(string text) => new Slice(text, 0, text.Length).number<int>();
}
