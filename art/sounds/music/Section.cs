namespace art;

/// <summary>
/// What accompanies a section, one sign an eighth. Ukulele: D and U strum down and up, 1 to 4 pick a string.
/// Bass: 1 is the chord's root, 5 its fifth. Shaker: X loud, x soft. Drum: K the flat hand, t the fingertips.
/// </summary>
internal sealed record Groove(string ukulele, string bass, string shaker, string drum);

/// <summary>Some bars with their chords and tunes. "|" parts the bars; "E5:3" is a note of three eighths, "-:2" a rest.</summary>
internal sealed record Section(Groove groove, string chords, string whistle = "", string marimba = "")
{
    public string[] bars { get; } = chords.Split('|', StringSplitOptions.TrimEntries);
}
