using static art.Glide;
using static art.Tones;

namespace art;

/// <summary>The island band. Each instrument plays one note or one beat; many effects borrow it.</summary>
internal static class Instruments
{
    private const double MIDDLE_C = 262;

    /// <summary>A nylon string over a small wooden box, whose air and top ring along.</summary>
    public static double[] ukulele(double hertz, double seconds, Random finger)
    {
        double length = seconds + 0.1;
        double[] nylon = pluck(hertz, length, 2.4 * Math.Pow(MIDDLE_C / hertz, 0.6), 0.28, finger);
        double[] air = nylon.bandPass(390, 3);
        double[] top = nylon.bandPass(820, 2.5);
        return nylon.shelf(1200, 4.5).plus(air, 0.2).plus(top, 0.4).highPass(180).shape(breath(length, 0.002, 0.1));
    }

    /// <summary>A rosewood bar under a yarn mallet: tuned to the double octave, with a short knock.</summary>
    public static double[] marimba(double hertz, double seconds, Random hand)
    {
        double ring = 1.5 * Math.Pow(MIDDLE_C / hertz, 0.7);
        double length = Math.Min(seconds + 0.5, ring);
        double[] knock = noise(0.03, hand).lowPass(700).shape(blow(0.002, 0.025));
        return strike(hertz, length, new Mode(1, 1, ring), new Mode(3.95, 0.2, ring * 0.22), new Mode(9.6, 0.05, ring * 0.08))
            .plus(knock, 0.25)
            .shape(breath(length, 0.002, 0.08));
    }

    /// <summary>Little steel bars, for sparkle.</summary>
    public static double[] bells(double hertz, double ring) =>
        strike(hertz, ring, new Mode(1, 1, ring), new Mode(2.76, 0.22, ring * 0.4), new Mode(5.4, 0.07, ring * 0.15))
            .shape(breath(ring, 0.001, 0.05));

    /// <summary>A round bass that small loudspeakers still show, thanks to its second and third harmonic.</summary>
    public static double[] bass(double hertz, double seconds)
    {
        double length = seconds + 0.08;
        return strike(hertz, length, new Mode(1, 1, 2.2), new Mode(2, 0.42, 1.1), new Mode(3, 0.16, 0.6), new Mode(4, 0.05, 0.3))
            .saturate(0.9)
            .shape(breath(length, 0.006, 0.09));
    }

    /// <summary>A wooden whistle: nearly a sine, a little breath, and a small scoop up into the note.</summary>
    public static double[] whistle(double hertz, double seconds, Random player)
    {
        double length = seconds + 0.05;
        Glide pitch = through((0, hertz * 0.982), (0.06, hertz)).vibrato(5.1, 14, setsIn: 0.22);
        double[] air = noise(length, player).bandPass(hertz, 6).plus(noise(length, player).bandPass(3 * hertz, 2), 0.12);
        return tone(length, pitch, 1, 0.14, 0.07, 0.015).plus(air, 0.16).shape(breath(length, 0.045, 0.09));
    }

    /// <summary>Seeds in a gourd: they slide first and hit then, so the sound swells before it falls.</summary>
    public static double[] shaker(Random hand) => noise(0.11, hand).bandPass(6200, 1.1)
        .shape(through((0, 0), (0.018 + 0.006 * hand.NextDouble(), 1), (0.05, 0.25), (0.11, 0)));

    /// <summary>The flat of a hand on a wooden box.</summary>
    public static double[] boxDrum(Random hand)
    {
        double[] skin = noise(0.04, hand).lowPass(900).shape(blow(0.001, 0.03));
        return tone(0.25, through((0, 112), (0.05, 68)), 1, 0.15).shape(blow(0.004, 0.3)).plus(skin, 0.3).shape(breath(0.25, 0.001, 0.05));
    }

    /// <summary>Fingertips on the same box.</summary>
    public static double[] boxTap(Random hand)
    {
        double[] skin = noise(0.05, hand).bandPass(1700, 0.8).shape(blow(0.002, 0.045));
        return strike(410, 0.12, new Mode(1, 0.8, 0.12), new Mode(1.9, 0.5, 0.08), new Mode(3.4, 0.25, 0.05))
            .plus(skin, 0.8)
            .shape(breath(0.12, 0.003, 0.03));
    }
}
