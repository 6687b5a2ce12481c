namespace art;

/// <summary>One way in which a body rings: pitch and gain against the lowest one, and the seconds in which it fades by 60 dB.</summary>
internal readonly record struct Mode(double ratio, double gain, double ring);

/// <summary>What starts a sound. Each gives one strip of samples for one ear.</summary>
internal static class Tones
{
    public const int SAMPLES_PER_SECOND = 44_100;

    private const double SIXTY_DECIBELS = 0.001;
    private const double HIGHEST_SHARE = 0.45;
    private const double FINGER_SECONDS = 0.0003;

    public static double[] silence(double seconds) => new double[(int)(seconds * SAMPLES_PER_SECOND)];

    public static double[] noise(double seconds, Random chance)
    {
        double[] sound = silence(seconds);
        for (int i = 0; i < sound.Length; i++)
        {
            sound[i] = 2 * chance.NextDouble() - 1;
        }
        return sound;
    }

    /// <summary>A smooth tone with the gains of its fundamental, octave, twelfth and so on.</summary>
    public static double[] tone(double seconds, Glide hertz, params ReadOnlySpan<double> harmonics)
    {
        double[] sound = silence(seconds);
        double turn = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            for (int harmonic = 0; harmonic < harmonics.Length; harmonic++)
            {
                sound[i] += harmonics[harmonic] * Math.Sin(turn * (harmonic + 1));
            }
            turn += 2 * Math.PI * hertz.at((double)i / SAMPLES_PER_SECOND) / SAMPLES_PER_SECOND;
        }
        return sound;
    }

    /// <summary>A buzzing reed or vocal cord: a saw wave whose edge is rounded, or it would ring falsely.</summary>
    public static double[] reed(double seconds, Glide hertz)
    {
        double[] sound = silence(seconds);
        double phase = 0.5;
        for (int i = 0; i < sound.Length; i++)
        {
            double step = hertz.at((double)i / SAMPLES_PER_SECOND) / SAMPLES_PER_SECOND;
            double sinceEdge = phase / step;
            double untilEdge = (1 - phase) / step;
            double rounding = sinceEdge < 1 ? -Math.Pow(1 - sinceEdge, 2) : untilEdge < 1 ? Math.Pow(1 - untilEdge, 2) : 0;
            sound[i] = 2 * phase - 1 - rounding;
            phase = (phase + step) % 1;
        }
        return sound;
    }

    /// <summary>A struck bar, plate, skin or coin: all its modes together.</summary>
    public static double[] strike(double hertz, double seconds, params ReadOnlySpan<Mode> modes)
    {
        double[] sound = silence(seconds);
        foreach (Mode mode in modes)
        {
            double turn = 2 * Math.PI * hertz * mode.ratio / SAMPLES_PER_SECOND;
            if (turn > 2 * Math.PI * HIGHEST_SHARE)
            {
                continue;
            }
            // a sine that fades, each sample made from the two before it
            double keep = Math.Pow(SIXTY_DECIBELS, 1 / (mode.ring * SAMPLES_PER_SECOND));
            double before = 0;
            double now = mode.gain * Math.Sin(turn);
            for (int i = 1; i < sound.Length; i++)
            {
                sound[i] += now;
                (before, now) = (now, 2 * keep * Math.Cos(turn) * now - keep * keep * before);
            }
        }
        return sound;
    }

    /// <summary>
    /// A plucked string: the kink that the finger leaves runs round a loop as long as one period and dulls on every lap.
    /// Softness 0 is a steel wire, 0.45 is nylon.
    /// </summary>
    public static double[] pluck(double hertz, double seconds, double ring, double softness, Random finger)
    {
        double period = SAMPLES_PER_SECOND / hertz;
        double dullingDelay = softness / (1 - softness);
        int lap = (int)(period - dullingDelay - 0.5);
        double remainder = period - dullingDelay - lap;
        double tuning = (1 - remainder) / (1 + remainder);
        double keep = Math.Pow(SIXTY_DECIBELS, period / (ring * SAMPLES_PER_SECOND));
        double width = FINGER_SECONDS * SAMPLES_PER_SECOND;
        double pluckedAt = period * (0.2 + 0.04 * finger.NextDouble());
        double rest = -pluckedAt / period;

        double[] loop = new double[lap];
        for (int i = 0; i < lap; i++)
        {
            loop[i] = rest + (edge(i / width) - edge((i - pluckedAt) / width)) * (0.9 + 0.2 * finger.NextDouble());
        }
        double[] sound = silence(seconds);
        double dull = rest;
        double tuned = rest;
        double tunedFrom = rest;
        for (int i = 0; i < sound.Length; i++)
        {
            dull += (1 - softness) * (loop[i % lap] - dull);
            tuned = tuning * (keep * dull - tuned) + tunedFrom;
            tunedFrom = keep * dull;
            sound[i] = loop[i % lap] = tuned;
        }
        return sound;
    }

    private static double edge(double share) => 0.5 - 0.5 * Math.Cos(Math.PI * Math.Clamp(share, 0, 1));
}
