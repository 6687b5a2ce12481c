namespace art;

/// <summary>What is done to a strip of samples once it sounds. The first four change the strip itself, filters give a new one.</summary>
internal static class Shaping
{
    private const int SAMPLES_PER_GAIN_STEP = 8;
    private const int SAMPLES_PER_FILTER_STEP = 16;

    /// <summary>No hump at the filter's edge.</summary>
    private const double FLAT = 0.7;

    public static double[] shape(this double[] sound, Glide loudness)
    {
        double next = loudness.at(0);
        for (int start = 0; start < sound.Length; start += SAMPLES_PER_GAIN_STEP)
        {
            double gain = next;
            next = loudness.at((double)(start + SAMPLES_PER_GAIN_STEP) / Tones.SAMPLES_PER_SECOND);
            for (int i = 0; i < Math.Min(SAMPLES_PER_GAIN_STEP, sound.Length - start); i++)
            {
                sound[start + i] *= gain + (next - gain) * i / SAMPLES_PER_GAIN_STEP;
            }
        }
        return sound;
    }

    public static double[] plus(this double[] sound, double[] other, double gain = 1)
    {
        for (int i = 0; i < Math.Min(sound.Length, other.Length); i++)
        {
            sound[i] += gain * other[i];
        }
        return sound;
    }

    /// <summary>Lets one sound open and close another.</summary>
    public static double[] brokenBy(this double[] sound, double[] gate, double always, double depth)
    {
        for (int i = 0; i < sound.Length; i++)
        {
            sound[i] *= always + depth * Math.Abs(gate[i]);
        }
        return sound;
    }

    /// <summary>Rounds the peaks off as a small warm amplifier does.</summary>
    public static double[] saturate(this double[] sound, double drive)
    {
        for (int i = 0; i < sound.Length; i++)
        {
            sound[i] = Math.Tanh(drive * sound[i]) / drive;
        }
        return sound;
    }

    public static double[] lowPass(this double[] sound, Glide hertz, double resonance = FLAT) =>
        filter(sound, hertz, new Filter(resonance, lows: 1, middle: 0, highs: 0));

    public static double[] bandPass(this double[] sound, Glide hertz, double resonance = FLAT) =>
        filter(sound, hertz, new Filter(resonance, lows: 0, middle: 1, highs: 0));

    public static double[] highPass(this double[] sound, Glide hertz) => filter(sound, hertz, Filter.highPass(FLAT));

    /// <summary>Turns everything above the frequency up or down.</summary>
    public static double[] shelf(this double[] sound, Glide hertz, double gain) => filter(sound, hertz, Filter.shelf(gain));

    private static double[] filter(double[] sound, Glide hertz, Filter filter)
    {
        double[] filtered = new double[sound.Length];
        for (int i = 0; i < sound.Length; i++)
        {
            if (i % SAMPLES_PER_FILTER_STEP == 0)
            {
                filter.tune(hertz.at((double)i / Tones.SAMPLES_PER_SECOND));
            }
            filtered[i] = filter.next(sound[i]);
        }
        return filtered;
    }
}
