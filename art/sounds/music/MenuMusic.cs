/*
 * Holds the score of a brisk 40-bar loop as data, played through Song and Band. Three grooves, two
 * of them used again, carry the sections, while whistle and marimba share the tune. At 112 beats a
 * minute the circle takes about 86 seconds, and the G7 in the second half of its last bar pulls
 * back to the C at the start. Every tune bar must add up to eight eighths, and each chord needs an
 * entry in the ukulele's frets.
 */
namespace art;

/// <summary>C major, a stroll in the sun. The greeting G-C-E opens every A, moves to D minor in B, and is shared out at the end.</summary>
internal static class MenuMusic
{
    /// <summary>
    /// Without picked strings, each strum lasts until the next sign: the four strokes here ring for
    /// 4, 2, 1 and 1 eighths.
    /// </summary>
    private static readonly Groove HELLO = new("D...D.DU", "1...5...", "x.X.x.X.", "K.......");
    /// <summary>
    /// The bass enters on eighths 0, 3, 4 and 7. Over "Dm7 G7" that gives D, D, G and D: the sign 5
    /// at eighth 4 meets a fresh chord and turns into its root, while the one at 7 is the fifth of
    /// G.
    /// </summary>
    private static readonly Groove STROLL = new("D.DU.UDU", "1..15..5", "xxXxxxXx", "K..tK.t.");
    /// <summary>
    /// Down strokes on eighths 0, 3 and 6 group the bar as 3 + 3 + 2 across the steady beat, which
    /// sets this section apart from the stroll.
    /// </summary>
    private static readonly Groove SAIL = new("D..D..DU", "1...5.5.", "x.Xxx.Xx", "K...t...");

    /// <summary>
    /// Stands after the grooves because static fields are set in the order they are written, and
    /// the sections need the finished grooves. With swing 0.58 the off-beat eighths come late,
    /// about 0.31 seconds after the beat instead of 0.27.
    /// </summary>
    public static readonly Song SONG = new(beatsPerMinute: 112, swing: 0.58, whistleStrength: 1,
    [
        // Intro
        new(HELLO, "C | F | C | G7",
            marimba: "G4:1 C5:1 E5:2 -:4 | A4:1 C5:1 F5:2 -:4 | G4:1 C5:1 E5:2 G5:1 E5:1 C5:2 | D5:2 B4:2 G4:2 -:2"),
        // A
        new(STROLL, "C | Em7 | F | G7 | C | A7 | Dm7 | G7",
            whistle: "G4:1 C5:1 E5:3 D5:1 C5:2 | B4:1 D5:1 G5:4 -:2 | A5:3 G5:1 F5:2 C5:2 | D5:6 -:2 | "
                + "G4:1 C5:1 E5:3 D5:1 C5:2 | E5:1 G5:1 A5:4 -:2 | F5:3 E5:1 D5:2 F5:2 | D5:3 C5:1 B4:2 -:2",
            marimba: "-:8 | -:6 B4:1 D5:1 | -:8 | -:4 G4:1 B4:1 D5:2 | "
                + "-:8 | -:6 G4:1 A4:1 | -:8 | -:4 D5:1 B4:1 G4:2"),
        // A'
        new(STROLL, "C | Em7 | F | Fm6 | C | A7 | Dm7 G7 | C",
            whistle: "G4:1 C5:1 E5:3 D5:1 C5:2 | B4:1 D5:1 G5:4 -:1 G5:1 | A5:3 G5:1 A5:2 C6:2 | C6:3 D6:1 C6:4 | "
                + "G5:1 A5:1 G5:3 E5:1 C5:2 | E5:1 G5:1 A5:4 -:2 | F5:1 A5:1 F5:2 D5:2 B4:2 | C5:6 -:2",
            marimba: "E4:2 G4:2 C5:2 G4:2 | G4:2 B4:2 D5:2 B4:2 | F4:2 A4:2 C5:2 A4:2 | F4:2 C5:2 D5:2 C5:2 | "
                + "E4:2 G4:2 C5:2 G4:2 | G4:2 E4:2 A4:2 G4:2 | A4:2 D5:2 B4:2 G4:2 | E4:2 G4:1 C5:1 E5:2 -:2"),
        // B
        new(SAIL, "F | G7 | Em7 | Am | Dm7 | Fm6 | Gsus | G7",
            whistle: "C6:3 A5:1 F5:4 | B5:3 G5:1 D5:4 | G5:3 E5:1 B4:4 | C5:1 D5:1 E5:4 -:2 | "
                + "A4:1 D5:1 F5:3 E5:1 D5:2 | C5:1 D5:1 F5:4 -:2 | G5:3 F5:1 G5:2 A5:2 | B5:4 G5:2 -:2",
            marimba: "-:4 A4:1 C5:1 F5:2 | -:4 B4:1 D5:1 F5:2 | -:4 G4:1 B4:1 E5:2 | -:6 A4:1 C5:1 | "
                + "-:8 | -:6 F4:1 C5:1 | D5:2 C5:2 D5:2 C5:2 | B4:1 D5:1 F5:1 D5:1 B4:2 G4:2"),
        // Intro'
        new(HELLO, "C | F | C | G7",
            whistle: "-:4 E5:1 G5:1 C6:2 | -:4 F5:1 A5:1 C6:2 | -:8 | -:8",
            marimba: "G4:1 C5:1 E5:2 -:4 | A4:1 C5:1 F5:2 -:4 | G4:1 C5:1 E5:2 G5:1 E5:1 C5:2 | D5:2 B4:2 G4:2 -:2"),
        // A''
        new(STROLL, "C | Em7 | F | Fm6 | C | A7 | Dm7 G7 | C G7",
            whistle: "G5:6 -:2 | G5:2 B5:4 -:2 | A5:4 C6:4 | D6:2 C6:2 F5:4 | "
                + "G4:1 C5:1 E5:3 D5:1 C5:2 | E5:1 G5:1 A5:4 -:2 | F5:1 A5:1 F5:2 D5:2 B4:2 | C5:4 -:4",
            marimba: "G4:1 C5:1 E5:1 G5:1 E5:1 D5:1 C5:2 | B4:1 D5:1 G5:1 D5:1 E5:1 D5:1 B4:2 | A4:1 C5:1 F5:1 A5:1 F5:1 C5:1 A4:2 | C5:1 D5:1 F5:1 D5:1 C5:2 F4:2 | "
                + "E4:1 G4:1 C5:3 G4:1 E4:2 | G4:1 E5:1 E5:4 -:2 | D5:1 F5:1 D5:2 B4:2 G4:2 | E5:1 G5:1 E5:2 D5:1 B4:1 G4:2"),
    ]);
}
