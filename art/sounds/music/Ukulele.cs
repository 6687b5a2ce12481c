namespace art;

/// <summary>Where the fingers go: the frets of the strings G4, C4, E4 and A4 for every chord.</summary>
internal static class Ukulele
{
    public const int STRINGS = 4;

    private static readonly int[] OPEN_STRINGS = [67, 60, 64, 69];

    private static readonly Dictionary<string, string> FRETS = new()
    {
        ["C"] = "0003", ["C7"] = "0001", ["Csus"] = "0013", ["Dm7"] = "2213", ["Em7"] = "0202", ["F"] = "2010", ["Fadd9"] = "0010",
        ["Fm6"] = "1213", ["G7"] = "0212", ["Gsus"] = "0233", ["Gm7"] = "0211", ["A7"] = "0100", ["Am"] = "2000", ["Am7"] = "0000",
        ["Bb"] = "3211", ["Bbadd9"] = "3213", ["Bbm6"] = "0111",
    };

    public static int key(string chord, int number) => OPEN_STRINGS[number] + FRETS[chord][number] - '0';
}
