namespace art;

/// <summary>Brings a finished mix to its loudness and keeps its peaks below the ceiling.</summary>
internal static class Mastering
{
    private const double EFFECT_LOUDNESS = -16;
    private const double MUSIC_LOUDNESS = -23;
    private const double KNEE = 0.5;
    private const double CEILING = 0.83;
    private const double RUMBLE_HERTZ = 45;
    private const double FAINT = 0.0015;
    private const double FADE_IN_SECONDS = 0.0006;
    private const double FADE_OUT_SECONDS = 0.03;
    private const int PASSES = 6;

    private const int BLOCKS_PER_SECOND = 100;
    private const int FEWEST_BLOCKS = 10;

    /// <summary>The loudest stretch of an effect that loudness is measured over.</summary>
    private const double EFFECT_WINDOW_SECONDS = 0.4;

    /// <summary>No rumble, no silent tail, soft ends, and as loud as all the others.</summary>
    public static void finishEffect(StereoMix mix)
    {
        removeRumble(mix.samples);
        float faint = (float)FAINT * mix.samples.Max(Math.Abs);
        int end = Array.FindLastIndex(mix.samples, sample => Math.Abs(sample) > faint) / 2 + 1;
        mix.samples = mix.samples[..(2 * end)];
        double seconds = (double)end / Tones.SAMPLES_PER_SECOND;
        Glide ends = Glide.through(
            (0, 0), (FADE_IN_SECONDS, 1), (seconds - Math.Min(FADE_OUT_SECONDS, seconds / 4), 1), (seconds, 0));
        for (int i = 0; i < mix.samples.Length; i++)
        {
            mix.samples[i] *= (float)ends.at((double)(i / 2) / Tones.SAMPLES_PER_SECOND);
        }
        for (int pass = 0; pass < PASSES; pass++)
        {
            // rounding the peaks takes a little loudness away again
            amplify(mix, EFFECT_LOUDNESS - loudness(mix, EFFECT_WINDOW_SECONDS));
        }
    }

    /// <summary>Only the level of a loop may change, or its seam would be heard.</summary>
    public static void finishLoop(StereoMix mix) => amplify(mix, MUSIC_LOUDNESS - loudness(mix, double.MaxValue));

    /// <summary>
    /// As people hear it (LUFS after ITU-R BS.1770), over the loudest stretch of this length, or over what sounds at all
    /// where that is shorter: a click is judged by its click, not by the silence after it.
    /// </summary>
    public static double loudness(StereoMix mix, double seconds)
    {
        double[] power = powerAsHeard(mix);
        double faint = power.Max() / 1000;
        int sounding = Math.Max(FEWEST_BLOCKS, power.Count(value => value > faint));
        int span = (int)Math.Min(Math.Min(power.Length, sounding), Math.Max(FEWEST_BLOCKS, seconds * BLOCKS_PER_SECOND));
        double inSpan = power.Take(span).Sum();
        double loudest = inSpan;
        for (int end = span; end < power.Length; end++)
        {
            inSpan += power[end] - power[end - span];
            loudest = Math.Max(loudest, inSpan);
        }
        return -0.691 + 10 * Math.Log10(loudest / span + 1e-12);
    }

    /// <summary>Block by block, with the standard's weighting: the head lifts the treble, the ear misses the deepest bass.</summary>
    private static double[] powerAsHeard(StereoMix mix)
    {
        int block = Tones.SAMPLES_PER_SECOND / BLOCKS_PER_SECOND;
        double[] power = new double[(mix.length + block - 1) / block];
        for (int ear = 0; ear < 2; ear++)
        {
            Filter head = Filter.shelf(1.585).tune(1682);
            Filter bass = Filter.highPass(0.5).tune(38);
            for (int i = 0; i < mix.length; i++)
            {
                double heard = bass.next(head.next(mix.samples[2 * i + ear]));
                power[i / block] += heard * heard / block;
            }
        }
        return power;
    }

    private static void removeRumble(float[] samples)
    {
        for (int ear = 0; ear < 2; ear++)
        {
            Filter rumble = Filter.highPass(0.7).tune(RUMBLE_HERTZ);
            for (int i = ear; i < samples.Length; i += 2)
            {
                samples[i] = (float)rumble.next(samples[i]);
            }
        }
    }

    private static void amplify(StereoMix mix, double decibels)
    {
        double gain = Math.Pow(10, decibels / 20);
        foreach (ref float sample in mix.samples.AsSpan())
        {
            double level = Math.Abs(sample * gain);
            double rounded = level <= KNEE ? level : KNEE + (CEILING - KNEE) * Math.Tanh((level - KNEE) / (CEILING - KNEE));
            sample = (float)Math.CopySign(rounded, sample);
        }
    }
}
