namespace art;

/// <summary>Notes by name: "C4" is middle C, "Bb4" and "F#5" are notes between. A key is a semitone; A4 is key 69.</summary>
internal static class Pitch
{
    private const int CONCERT_KEY = 69;
    private const double CONCERT_HERTZ = 440;

    private static readonly Dictionary<char, int> STEPS = new()
    {
        ['C'] = 0, ['D'] = 2, ['E'] = 4, ['F'] = 5, ['G'] = 7, ['A'] = 9, ['B'] = 11,
    };

    public static int key(string name) => 12 * (name[^1] - '0' + 1) + STEPS[name[0]] + name.AsSpan().Count('#') - name.AsSpan().Count('b');

    public static double hertz(int key) => CONCERT_HERTZ * Math.Pow(2, (key - CONCERT_KEY) / 12.0);

    public static double hertz(string name) => hertz(key(name));
}
