using static art.Tones;

namespace art;

/// <summary>The three lowest resonances of a mouth that forms a vowel, in hertz for a grown-up.</summary>
internal readonly record struct Vowel(double jaw, double tongue, double lips)
{
    public static readonly Vowel AH = new(760, 1180, 2500);
    public static readonly Vowel EH = new(560, 1750, 2500);
    public static readonly Vowel ER = new(480, 1250, 1700);
    public static readonly Vowel MM = new(260, 1000, 2100);
    public static readonly Vowel OH = new(520, 880, 2400);
    public static readonly Vowel OO = new(320, 780, 2250);
}

/// <summary>
/// A small toy animal that sings: a reed and some breath through a moving mouth. Size 1 is as large as a grown-up; smaller
/// creatures have higher resonances.
/// </summary>
internal sealed record CreatureVoice(double size, double breath)
{
    public double[] sing(double seconds, Glide hertz, Glide loudness, Random chance, params (double seconds, Vowel vowel)[] mouth)
    {
        Glide resonance(Func<Vowel, double> part) =>
            Glide.through([.. mouth.Select(moment => (moment.seconds, part(moment.vowel) / size))]);

        var unsteady = new Glide(now =>
            hertz.at(now) * (1 + 0.005 * Math.Sin(57 * now + 3 * size) + 0.004 * Math.Sin(91 * now)));
        return reed(seconds, unsteady)
            .plus(noise(seconds, chance).highPass(900), breath)
            .lowPass(resonance(vowel => vowel.jaw), 4.5)
            .lowPass(resonance(vowel => vowel.tongue), 5.5)
            .lowPass(resonance(vowel => vowel.lips), 6)
            .lowPass(3700 / size, 4)
            .shelf(2400, 2)
            .highPass(140)
            .shape(loudness);
    }
}
