using System.Globalization;

namespace core;

/// <summary>Maps as text: key, "&gt;&gt;&gt;", value, joined by "~". Neither may be empty.</summary>
internal static class SerializationUtil
{
    private const string ARROW = ">>>";

    public static string serializeMap<K>(Dictionary<K, string> map) where K : notnull =>
        string.Join('~', map.Select(entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Key}{ARROW}{entry.Value}")));

    /// <summary>Adds the entries to the map; of two with the same key the later one holds.</summary>
    public static void deserializeMap<K>(string text, Dictionary<K, string> into) where K : IParsable<K>
    {
        foreach (string entry in text.Length == 0 ? [] : text.Split('~'))
        {
            string[] parts = entry.Split(ARROW, StringSplitOptions.RemoveEmptyEntries);
            if (parts.Length < 2 || !K.TryParse(parts[0], CultureInfo.InvariantCulture, out K? key))
            {
                throw new FormatException($"'{entry}' is no entry of a map");
            }
            into[key] = parts[1];
        }
    }
}
