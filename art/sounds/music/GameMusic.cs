/*
 * Holds the score of a calm 40-bar loop as data, which Song turns into notes and Band into sound.
 * Three grooves set the accompaniment, and each section joins one of them to its chords and tunes.
 * At 84 beats a minute the circle takes about 114 seconds, and its closing Csus leads back to the
 * opening Fadd9. A groove has one sign for each of the eight eighths, and each tune bar must add
 * up to eight.
 */
namespace art;

/// <summary>F major, for thinking. The figure C-F-G calls, leaves room, and is answered; nothing hurries.</summary>
internal static class GameMusic
{
    /// <summary>
    /// Picks the strings C, E, A and G in turn; each rings to the end of the chord, so they pile up
    /// into a full harmony. Shaker and drum rest.
    /// </summary>
    private static readonly Groove BREEZE = new("2.3.4.1.", "1.......", "........", "........");
    /// <summary>
    /// The 5 stands on the fifth eighth. In the bar "Gm7 C7" the new chord begins just there, so
    /// the bass plays C, its root, instead.
    /// </summary>
    private static readonly Groove SHADE = new("2.3.4.31", "1...5...", "..x...x.", "K.......");
    private static readonly Groove WATER = new("2.4.3.4.", "1.....5.", "..x...x.", "K...t...");

    /// <summary>
    /// Must stay below the grooves: static fields are set from top to bottom, and the sections
    /// would otherwise be given null. The whistle is held to 0.65 of its accent, and a tune left
    /// out gives no notes. Written rests such as "-:8" keep the later bars in their places.
    /// </summary>
    public static readonly Song SONG = new(beatsPerMinute: 84, swing: 0.54, whistleStrength: 0.65,
    [
        // Intro
        new(BREEZE, "Fadd9 | Bbadd9 | Fadd9 | Csus",
            marimba: "C5:2 F5:2 G5:4 | F5:2 D5:2 C5:4 | C5:2 F5:2 A5:4 | G5:6 -:2"),
        // A
        new(SHADE, "F | Dm7 | Bbadd9 | Csus | F | Dm7 | Gm7 | C7",
            whistle: "C5:2 F5:2 G5:1 A5:3 | F5:2 D5:4 -:2 | -:8 | -:8 | "
                + "C5:2 F5:2 G5:1 A5:3 | C6:2 A5:4 -:2 | G5:1 F5:1 D5:4 -:2 | E5:2 C5:4 -:2",
            marimba: "-:8 | -:8 | -:2 D5:1 F5:1 G5:2 F5:2 | C5:4 -:4 | "
                + "-:8 | -:8 | -:8 | -:6 Bb4:1 C5:1"),
        // B
        new(WATER, "Bb | Am7 | Gm7 | F | Bb | Am7 | Gm7 | Csus",
            whistle: "-:8 | -:8 | -:8 | -:8 | "
                + "-:8 | A5:6 -:2 | Bb5:6 -:2 | C6:4 G5:2 -:2",
            marimba: "D5:3 F5:1 D5:4 | C5:3 E5:1 C5:4 | Bb4:3 D5:1 F5:4 | C5:6 -:2 | "
                + "D5:3 F5:1 G5:4 | E5:3 G5:1 E5:4 | D5:3 F5:1 G5:4 | G5:2 F5:2 C5:4"),
        // A'
        new(SHADE, "F | Dm7 | Bbadd9 | Bbm6 | F | Dm7 | Gm7 C7 | F",
            whistle: "C5:2 F5:2 G5:1 A5:3 | C6:2 A5:4 -:2 | D6:3 C6:1 F5:4 | F5:2 G5:4 -:2 | "
                + "A5:3 G5:1 F5:4 | D5:2 F5:2 A4:4 | Bb4:2 D5:2 C5:2 E5:2 | F5:6 -:2",
            marimba: "-:8 | -:6 F4:1 A4:1 | Bb4:4 -:4 | -:6 F4:1 G4:1 | "
                + "A4:4 -:4 | -:8 | -:8 | -:2 C5:1 F5:1 G5:2 A5:2"),
        // Intro'
        new(BREEZE, "Fadd9 | Bbadd9 | Fadd9 | Csus",
            marimba: "C5:2 F5:2 G5:4 | F5:2 D5:2 C5:4 | C5:2 F5:2 A5:4 | G5:6 -:2"),
        // Variation
        new(WATER, "F | Am7 | Bbadd9 | F | Gm7 | Am7 | Bbadd9 | Csus",
            whistle: "-:8 | -:8 | -:8 | -:8 | "
                + "-:8 | -:8 | F5:4 D5:4 | C5:6 -:2",
            marimba: "F5:2 C5:2 A5:2 G5:1 F5:1 | E5:2 C5:2 G5:2 E5:2 | F5:2 D5:2 C6:2 F5:2 | A5:4 -:4 | "
                + "G5:2 D5:2 Bb5:2 G5:2 | G5:2 E5:2 C6:2 A5:2 | D6:3 C6:1 F5:4 | G5:6 -:2"),
    ]);
}
