namespace client;

/// <summary>The pictures of players, in the order in which they are offered.</summary>
public static class Portraits
{
    public static readonly string[] PEOPLE = numbered("avatar_", 1, 25);

    /// <summary>The strongest ones stand last.</summary>
    public static readonly string[] CHARACTERS =
        [.. numbered("character_", 1, 9), .. numbered("character_", 13, 21), .. numbered("character_", 10, 12)];

    private static string[] numbered(string name, int first, int last) =>
        [.. Enumerable.Range(first, last - first + 1).Select(number => name + number)];
}
