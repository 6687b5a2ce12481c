/*
 * Builds each reaction by laying a sung voice, small instruments and shaped noise over one another
 * in the caller's mix. A voice follows a Glide for pitch, a Glide for loudness and a list of
 * vowels with their times; mix.add then sets when it starts, how loud it is and on which side.
 * Times inside a Glide therefore count from the start of that sound, not of the reaction, and
 * whoever changes a length must move the glide points and vowels that end with it.
 */
using static art.Glide;
using static art.Instruments;
using static art.Tones;

namespace art;

/// <summary>What the toy animals say. A mood lies in the line of the voice first, then in the mouth, then in the toy that joins in.</summary>
internal static class Reactions
{
    /// <summary>A bonk, and a voice that jumps and drops: "ow!"</summary>
    public static void ouch(StereoMix mix, Random hand)
    {
        // The voice starts at 0.05, just after the knock, so this peak at 0.07 is heard at 0.12.
        Glide jump = through((0, 430), (0.07, 640), (0.4, 290));
        Glide cry = through((0, 0), (0.02, 1), (0.16, 0.9), (0.42, 0));
        mix.add(marimba(Pitch.hertz("D4"), 0.1, hand), gain: 0.5);
        mix.add(boxTap(hand), gain: 0.5);
        mix.add(new CreatureVoice(0.72, 0.08).sing(0.42, jump, cry, hand, (0, Vowel.AH), (0.14, Vowel.AH), (0.33, Vowel.OO)), 0.05, 0.35);
    }

    /// <summary>"M-hm!" with a nod upwards, and a thumb on three strings.</summary>
    public static void like(StereoMix mix, Random hand)
    {
        Glide low = through((0, 330), (0.15, 349));
        Glide nod = through((0, 400), (0.09, 523), (0.25, 540), (0.42, 500));
        mix.add(new CreatureVoice(0.75, 0.02).sing(0.2, low, breath(0.2, 0.03, 0.08), hand, (0, Vowel.MM)), gain: 0.27);
        // The first hum ends at 0.2 and this one starts at 0.23: the short gap parts the two
        // syllables.
        mix.add(new CreatureVoice(0.72, 0.03).sing(0.42, nod, breath(0.42, 0.03, 0.16), hand,
            (0, Vowel.MM), (0.08, Vowel.EH), (0.4, Vowel.AH)), 0.23, 0.38);
        // F, A and C, 45 ms apart, enter while the second syllable is still sounding.
        foreach ((double at, string note) in new[] { (0.36, "F5"), (0.405, "A5"), (0.45, "C6") })
        {
            mix.add(ukulele(Pitch.hertz(note), 0.6, hand), at, 0.4, 0.2);
        }
    }

    /// <summary>Two of them melt in thirds, over a beating heart: "aw-oo".</summary>
    public static void love(StereoMix mix, Random hand)
    {
        // The left voice moves from F4 to A4 and back while the right one moves from A4 to C5 and
        // back, so they stay a third apart all the way.
        foreach ((double low, double high, double pan) in new[]
            { (Pitch.hertz("F4"), Pitch.hertz("A4"), -0.35), (Pitch.hertz("A4"), Pitch.hertz("C5"), 0.35) })
        {
            Glide sigh = through((0, low), (0.32, high), (0.6, high), (1.3, low)).vibrato(5.2, 32, 0.25);
            mix.add(new CreatureVoice(0.78, 0.05).sing(1.35, sigh, breath(1.35, 0.16, 0.55), hand,
                (0, Vowel.OO), (0.3, Vowel.AH), (0.7, Vowel.OH), (1.25, Vowel.OO)), 0.08, 0.25, pan);
        }
        // Two double beats: each pair is 0.17 apart, and the second pair follows the first by
        // 0.72.
        foreach (double beat in new[] { 0, 0.17, 0.72, 0.89 })
        {
            mix.add(boxDrum(hand), beat, 0.6);
        }
        sparkle(mix, 0.4, 0.07, "F5", "A5", "C6", "F6");
    }

    /// <summary>Quick giggles that tumble down and run out of breath.</summary>
    public static void haha(StereoMix mix, Random hand)
    {
        double[] giggles = [440, 554, 523, 466, 415, 349];
        for (int i = 0; i < giggles.Length; i++)
        {
            double at = 0.17 * i;
            double seconds = 0.135 + 0.012 * i;
            // Each giggle slides from 12% above its note to 12% below it: 440 starts near 493 and
            // ends near 387.
            Glide fall = through((0, giggles[i] * 1.12), (seconds, giggles[i] * 0.88));
            // The puff is silent after 85% of its length. Even the last and longest, 0.195, closes
            // at 0.166, within the 0.17 between two giggles, so the voices stay apart. The points
            // stay in order only while half the length is more than 0.025.
            Glide puff = through((0, 0), (0.025, 1), (0.5 * seconds, 0.8), (0.85 * seconds, 0));
            // A puff of air comes first: it is loudest at 0.025, just before the voice enters at
            // 0.03.
            mix.add(noise(0.05, hand).bandPass(1900, 1.2).shape(through((0, 0), (0.025, 1), (0.05, 0))), at, 0.3);
            mix.add(new CreatureVoice(0.7, 0.15).sing(seconds, fall, puff, hand, (0, Vowel.EH), (0.04, Vowel.AH), (seconds, Vowel.EH)),
                at + 0.03, 0.38 - 0.03 * i, i % 2 == 0 ? -0.15 : 0.15);
        }
    }

    /// <summary>A mouth that opens wide over a big arc, and stars above it: "woow!"</summary>
    public static void wow(StereoMix mix, Random hand)
    {
        Glide arc = through((0, 262), (0.36, 587), (0.5, 587), (0.95, 294)).vibrato(5.5, 18, 0.3);
        // Loudness peaks at 0.4, when the pitch has reached its top and the mouth is fully at AH.
        Glide wonder = through((0, 0), (0.07, 0.6), (0.4, 1), (0.6, 0.9), (0.98, 0));
        mix.add(new CreatureVoice(0.76, 0.05).sing(0.98, arc, wonder, hand,
            (0.12, Vowel.OO), (0.4, Vowel.AH), (0.55, Vowel.AH), (0.9, Vowel.OO)), gain: 0.35);
        // Five bells from 0.3 to 0.52 surround the held top note.
        sparkle(mix, 0.3, 0.055, "C6", "D6", "F6", "A6", "C7");
    }

    /// <summary>Three sinking sighs in D minor; the last one trembles.</summary>
    public static void sad(StereoMix mix, Random hand)
    {
        foreach ((double at, double seconds, double hertz) in new[]
            { (0, 0.32, Pitch.hertz("A4")), (0.34, 0.32, Pitch.hertz("F4")), (0.68, 0.9, Pitch.hertz("D4")) })
        {
            // Slides into the note from 6% above, holds it, then sinks by about a whole tone: A4
            // goes 466, 440, 392. The hold must end after 0.1, so a sigh needs more than 0.17
            // seconds to keep these points in order.
            Glide sink = through((0, hertz * 1.06), (0.1, hertz), (0.6 * seconds, hertz), (seconds, hertz * 0.89));
            mix.add(new CreatureVoice(0.8, 0.06).sing(seconds, sink.vibrato(6.2, 45, 0.25), breath(seconds, 0.05, 0.45 * seconds), hand,
                (0, Vowel.MM), (0.08, Vowel.OO), (0.4 * seconds, Vowel.OH), (seconds, Vowel.MM)), at, 0.5);
        }
        // D and F come in left and right just after the last sigh begins on D4, and fill in its
        // minor chord.
        mix.add(ukulele(Pitch.hertz("D4"), 0.9, hand), 0.7, 0.35, -0.3);
        mix.add(ukulele(Pitch.hertz("F4"), 0.9, hand), 0.74, 0.3, 0.3);
    }

    /// <summary>A small animal growls as if it were large, stamps, and snorts.</summary>
    public static void angry(StereoMix mix, Random hand)
    {
        Glide threat = through((0, 135), (0.45, 215), (0.72, 150));
        // Swings the loudness between 0.1 and 1, 29 times a second, which roughens the voice
        // without silencing it.
        Glide rattle = new(now => 0.55 + 0.45 * Math.Sin(2 * Math.PI * 29 * now));
        double[] growl = new CreatureVoice(0.85, 0.25).sing(0.72, threat, rattle, hand, (0.3, Vowel.ER), (0.5, Vowel.AH), (0.7, Vowel.ER));
        // The slow swell is laid on after the saturation, which would otherwise flatten it. The
        // growl ends at 0.72, and the stamp at 0.76 and the snort at 0.8 follow it.
        mix.add(growl.saturate(0.6).shape(through((0, 0), (0.06, 0.6), (0.45, 1), (0.72, 0))), gain: 0.7);
        mix.add(boxDrum(hand), 0.76, 0.9);
        mix.add(boxTap(hand), 0.76, 0.5);
        double[] snort = noise(0.24, hand).bandPass(through((0, 1500), (0.22, 800)), 1.3);
        mix.add(snort.shape(through((0, 0), (0.03, 1), (0.24, 0))), 0.8, 0.6);
    }

    /// <summary>
    /// The bells walk from left to right in steps of 0.25, starting at -0.5; the fifth note reaches
    /// 0.5, so a longer list would go further out.
    /// </summary>
    private static void sparkle(StereoMix mix, double at, double step, params ReadOnlySpan<string> notes)
    {
        for (int i = 0; i < notes.Length; i++)
        {
            mix.add(bells(Pitch.hertz(notes[i]), 0.8), at + step * i, 0.18, 0.25 * i - 0.5);
        }
    }
}
