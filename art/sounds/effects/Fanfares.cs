/*
 * Mixes two short fanfares from ukulele, marimba, bells and drum into the caller's mix, with times
 * in seconds from its start. Both methods follow one plan: rise climbs through single notes, and
 * about where its next note would be due, chord lands together with a bell and a drum. The same
 * Random runs through all of it, so the order of the calls decides which numbers each sound draws.
 */
using static art.Instruments;

namespace art;

/// <summary>The last card asks, victory answers.</summary>
internal static class Fanfares
{
    /// <summary>A firm card and a proud rise that stops on the dominant: only victory will resolve it.</summary>
    public static void lastDrop(StereoMix mix, Random hand)
    {
        CardSounds.land(mix, 0, 0.9, hand);
        // The notes fall at 0.05, 0.135 and 0.22; a fourth would be due at 0.305, so the chord at
        // 0.31 seems to finish the climb.
        rise(mix, 0.05, 0.085, 0.3, hand, "C5", "E5", "G5");
        chord(mix, 0.31, 0.7, hand, "C4", "G4", "E5", "C6");
        mix.add(bells(Pitch.hertz("C6"), 0.8), 0.31, 0.22, 0.2);
        mix.add(boxDrum(hand), 0.31, 0.6);
    }

    /// <summary>The greeting of the menu tune, now with the whole band and all the way up.</summary>
    public static void success(StereoMix mix, Random hand)
    {
        rise(mix, 0, 0.12, 0.4, hand, "C5", "F5", "A5");
        (double at, double seconds, string[] notes)[] chords =
        [
            (0.36, 0.22, ["F4", "A4", "F5", "C6"]),
            (0.66, 0.22, ["Bb4", "D5", "F5", "D6"]),
            (0.84, 0.22, ["Bb4", "E5", "G5", "E6"]),
            (1.02, 1, ["F4", "C5", "A5", "F6"]),
        ];
        foreach ((double at, double seconds, string[] notes) in chords)
        {
            chord(mix, at, seconds, hand, notes);
            // The bell doubles the last name in the list, the top of the chord, and gets half a
            // second even where the chord has only 0.22.
            mix.add(bells(Pitch.hertz(notes[^1]), Math.Max(0.5, seconds)), at, 0.2, 0.25);
            mix.add(boxDrum(hand), at, 0.55);
            mix.add(shaker(hand), at, 0.2, 0.4);
        }
        // This run starts 0.12 after the last chord and climbs while that chord is still held.
        rise(mix, 1.14, 0.06, 0.12, hand, "C6", "F6", "A6");
    }

    private static void rise(StereoMix mix, double at, double step, double gain, Random hand, params ReadOnlySpan<string> notes)
    {
        foreach (string note in notes)
        {
            mix.add(marimba(Pitch.hertz(note), 0.3, hand), at, 1.4 * gain, 0.2);
            mix.add(ukulele(Pitch.hertz(note), 0.3, hand), at, gain, -0.2);
            at += step;
        }
    }

    /// <summary>
    /// Four notes spread over the pans -0.3, -0.1, 0.1 and 0.3, with the marimba mirrored. The
    /// ukulele enters 12 ms later for each note, like a strum, while the marimba strikes them
    /// together.
    /// </summary>
    private static void chord(StereoMix mix, double at, double seconds, Random hand, params ReadOnlySpan<string> notes)
    {
        for (int i = 0; i < notes.Length; i++)
        {
            double pan = 0.2 * i - 0.3;
            mix.add(ukulele(Pitch.hertz(notes[i]), seconds, hand), at + 0.012 * i, 0.4, pan);
            mix.add(marimba(Pitch.hertz(notes[i]), seconds, hand), at, 0.3, -pan);
        }
    }
}
