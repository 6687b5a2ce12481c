/*
 * Unfolds the compact score into single notes, counted in eighths from the start of the song. For
 * each section, notes() reads the whistle and marimba with tune, then goes through the chords bar
 * by bar with accompany, which calls strum for the ukulele. The notes therefore come section by
 * section and not in order of time, and they are made anew on each pass. Only timeOf turns eighths
 * into seconds, so tempo and swing live there alone.
 */
namespace art;

/// <summary>A piece of music that runs in a circle. Swing says where the second eighth falls within its beat; 0.5 is straight.</summary>
internal sealed record Song(double beatsPerMinute, double swing, double whistleStrength, Section[] sections)
{
    private const int BAR = 8;
    private const int BEATS_PER_BAR = 4;
    private const int FIFTH = 7;
    private const int LOWEST_BASS = 40;

    public int bars => sections.Sum(section => section.bars.Length);
    public double seconds => timeOf(bars * BAR);

    /// <summary>
    /// Whole beats come from the integer division, and an odd eighth adds the swing. At 112 beats
    /// and swing 0.58, eighth 3 is (1 + 0.58) * 60 / 112, about 0.85 seconds.
    /// </summary>
    public double timeOf(int eighth) => (eighth / 2 + eighth % 2 * swing) * 60 / beatsPerMinute;

    public IEnumerable<Note> notes()
    {
        int start = 0;
        foreach (Section section in sections)
        {
            // Both tunes start with the section and count their own bars; start moves on only with
            // the chords. A tune with more bars than chords would run into the next section.
            foreach (Note note in tune(Musician.WHISTLE, section.whistle, start).Concat(tune(Musician.MARIMBA, section.marimba, start)))
            {
                yield return note;
            }
            foreach (string bar in section.bars)
            {
                foreach (Note note in accompany(section.groove, bar.Split(' '), start))
                {
                    yield return note;
                }
                start += BAR;
            }
        }
    }

    private IEnumerable<Note> tune(Musician musician, string text, int start)
    {
        foreach (string bar in text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            int place = 0;
            foreach (string[] sign in bar.Split(' ').Select(sign => sign.Split(':')))
            {
                int length = int.Parse(sign[1]);
                // Place counts eighths, so the full accent falls on eighths 0 and 4, the beats one
                // and three; other beats get 0.92 and off-beats 0.82.
                double accent = place % BEATS_PER_BAR == 0 ? 1 : place % 2 == 0 ? 0.92 : 0.82;
                if (sign[0] != "-")
                {
                    yield return new Note(musician, start + place, length, Pitch.key(sign[0]),
                        musician == Musician.WHISTLE ? accent * whistleStrength : accent);
                }
                place += length;
            }
            // A wrong sum would shift all that follows, so it stops the song. As the notes are
            // made lazily, the error comes while they are being read, after the notes of that bar.
            start += place == BAR ? BAR : throw new FormatException($"this bar has {place} eighths: {bar}");
        }
    }

    private static IEnumerable<Note> accompany(Groove groove, string[] chords, int start)
    {
        // The chords share the bar evenly, so their number must divide eight; with three, the last
        // eighths would look for a fourth chord.
        int chordLength = BAR / chords.Length;
        for (int eighth = 0; eighth < BAR; eighth++)
        {
            string chord = chords[eighth / chordLength];
            int untilChange = chordLength - eighth % chordLength;
            // A note lasts through the dots after its sign but ends where the chord changes. For
            // "1...5..." the first one lasts 4 eighths.
            int untilNext(string pattern) => Math.Min(untilChange, 1 + pattern[(eighth + 1)..].TakeWhile(sign => sign == '.').Count());

            foreach (Note note in strum(groove.ukulele[eighth], chord, start + eighth, untilNext(groove.ukulele), untilChange))
            {
                yield return note;
            }
            if (groove.bass[eighth] != '.')
            {
                int root = Pitch.key(chord[..(chord is [_, 'b', ..] ? 2 : 1)] + "2");
                // The first eighth of a chord gets the root whatever the sign says, so that each
                // change is heard in the bass.
                int key = groove.bass[eighth] == '5' && eighth % chordLength > 0 ? root + FIFTH : root;
                // Moves the key by octaves into 40 to 51: C at 36 becomes 48, and F at 41 stays.
                // Adding 12 keeps the remainder from going negative for roots below 40.
                int withinReach = LOWEST_BASS + (key - LOWEST_BASS + 12) % 12;
                yield return new Note(Musician.BASS, start + eighth, untilNext(groove.bass), withinReach, eighth == 0 ? 1 : 0.8);
            }
            if (groove.shaker[eighth] != '.')
            {
                // Percussion has no pitch; the key 0 only fills the place.
                yield return new Note(Musician.SHAKER, start + eighth, 1, 0, groove.shaker[eighth] == 'X' ? 1 : 0.5);
            }
            if (groove.drum[eighth] != '.')
            {
                yield return new Note(groove.drum[eighth] == 'K' ? Musician.DRUM : Musician.TAP, start + eighth, 1, 0, 1);
            }
        }
    }

    /// <summary>A picked string rings until the chord changes, strummed ones until the hand comes back; up strokes leave one out.</summary>
    private static IEnumerable<Note> strum(char hand, string chord, int start, int untilNext, int untilChange)
    {
        if (char.IsDigit(hand))
        {
            yield return new Note(Musician.UKULELE, start, untilChange, Ukulele.key(chord, hand - '1'), 0.8);
        }
        for (int i = 0; hand == 'D' && i < Ukulele.STRINGS; i++)
        {
            // Strokes on beats two and four are stronger, and each further string is softer and 13
            // ms later, as the hand passes over.
            double strength = (start % BEATS_PER_BAR == 2 ? 0.85 : 0.7) - 0.05 * i;
            yield return new Note(Musician.UKULELE, start, untilNext, Ukulele.key(chord, i), strength, 0.013 * i);
        }
        // The hand returns from the last string and stops before string 0, with only 9 ms between
        // strings, quicker than on the way down.
        for (int i = Ukulele.STRINGS - 1; hand == 'U' && i > 0; i--)
        {
            yield return new Note(Musician.UKULELE, start, untilNext, Ukulele.key(chord, i), 0.45, 0.009 * (Ukulele.STRINGS - 1 - i));
        }
    }
}
