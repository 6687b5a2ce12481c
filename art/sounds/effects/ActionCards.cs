using static art.Glide;
using static art.Instruments;
using static art.Tones;

namespace art;

/// <summary>What the special cards do, in the key of the music at the table: F major.</summary>
internal static class ActionCards
{
    /// <summary>Two cards flick out, and two notes shrug.</summary>
    public static void drawTwo(StereoMix mix, Random hand)
    {
        foreach ((double at, string note, double pan) in new[] { (0, "D5", -0.25), (0.17, "A4", 0.25) })
        {
            CardSounds.land(mix, at, 0.5, hand);
            mix.add(marimba(Pitch.hertz(note), 0.25, hand), at + 0.01, 0.8, pan);
            mix.add(ukulele(Pitch.hertz(note), 0.2, hand), at + 0.01, 0.3, -pan);
        }
    }

    /// <summary>Four colours light up from left to right on a gust of wind, in another order each time; the brightest comes last.</summary>
    public static void wildFour(StereoMix mix, Random hand)
    {
        string[] colours = ["F4", "C5", "A5", "D6"];
        hand.Shuffle(colours.AsSpan(..^1));
        Glide swell = through((0, 0), (0.42, 1), (0.6, 0));
        double[] gust = noise(0.6, hand).bandPass(through((0, 350), (0.5, 2600)), 1.6).shape(swell);
        mix.add(gust, gain: 0.9, pan: through((0, -0.7), (0.6, 0.7)));
        for (int i = 0; i < colours.Length; i++)
        {
            double at = 0.06 + 0.13 * i;
            double pan = 0.4 * i - 0.6;
            CardSounds.land(mix, at, 0.3, hand);
            mix.add(marimba(Pitch.hertz(colours[i]), 0.5, hand), at, 0.7, pan);
            mix.add(bells(2 * Pitch.hertz(colours[i]), 0.7), at, 0.14, pan);
        }
        mix.add(boxDrum(hand), 0.45, 0.8);
    }

    /// <summary>Turns on its heel: up and round to one side, then back the way it came.</summary>
    public static void reverse(StereoMix mix, Random hand)
    {
        Glide turn = through((0, 330), (0.2, 880), (0.26, 880), (0.48, 370));
        Glide side = through((0, -0.7), (0.23, 0.7), (0.48, -0.7));
        Glide strength = through((0, 0), (0.06, 0.8), (0.21, 0.85), (0.235, 0.3), (0.27, 1), (0.5, 0));
        mix.add(tone(0.5, turn, 1, 0.25, 0.1).shape(strength), gain: 0.35, pan: side);
        mix.add(noise(0.5, hand).bandPass(new Glide(now => 3.2 * turn.at(now)), 1.8).shape(strength), gain: 1.2, pan: side);
    }

    /// <summary>A little jump over one chair, and the landing.</summary>
    public static void skip(StereoMix mix, Random hand)
    {
        Glide hop = through((0, 0), (0.012, 1), (0.1, 0.8), (0.15, 0));
        mix.add(tone(0.16, through((0, 262), (0.13, 698)), 1, 0.35, 0.12).shape(hop), gain: 0.85, pan: -0.3);
        mix.add(marimba(Pitch.hertz("F4"), 0, hand), 0.21, 0.7, 0.3);
        mix.add(boxTap(hand), 0.21, 0.6, 0.3);
    }
}
