namespace core;

/// <summary>
/// The short texts read lately. Names, cards and game types arrive again with every message and need not be made again.
/// </summary>
internal static class KnownTexts
{
    private const int LONGEST = 40;
    private const int PLACES = 4096;

    private static readonly string?[] texts = new string?[PLACES];

    /// <summary>Threads may take each other's places; each still gets its own text.</summary>
    public static string find(ReadOnlySpan<char> characters)
    {
        if (characters.Length is 0 or > LONGEST)
        {
            return characters.ToString();
        }
        uint hash = 17;
        foreach (char character in characters)
        {
            hash = (hash * 31) + character;
        }
        ref string? place = ref texts[(hash ^ (hash >> 12)) % PLACES];
        string? known = place;
        return known != null && characters.SequenceEqual(known) ? known : place = characters.ToString();
    }
}
