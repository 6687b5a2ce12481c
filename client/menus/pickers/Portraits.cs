namespace client;

/// <summary>The pictures of players, in the order in which they are offered: the strongest ones last.</summary>
public static class Portraits
{
    public static readonly string[] ALL =
        [.. numbered("avatar_", 1, 25), .. numbered("character_", 1, 9), .. numbered("character_", 13, 21), .. numbered("character_", 10, 12)];

    private static IEnumerable<string> numbered(string name, int first, int last) =>
        Enumerable.Range(first, last - first + 1).Select(number => name + number);
}
