namespace art;

/// <summary>How something moves while a sound lasts: seconds in, value out. A plain number is a glide that stands still.</summary>
internal sealed class Glide(Func<double, double> valueAt)
{
    private const double SIXTY_DECIBELS = 0.001;
    private const double VIBRATO_SWELL_SECONDS = 0.25;
    private const double CENTS_PER_OCTAVE = 1200;

    public double at(double seconds) => valueAt(seconds);

    public static implicit operator Glide(double constant) => new(_ => constant);

    /// <summary>Passes softly through the points and holds the first and the last.</summary>
    public static Glide through(params (double seconds, double value)[] points) => new(now =>
    {
        int next = 0;
        while (next < points.Length && points[next].seconds <= now)
        {
            next++;
        }
        if (next == 0 || next == points.Length)
        {
            return points[Math.Max(0, next - 1)].value;
        }
        (double start, double from) = points[next - 1];
        (double end, double to) = points[next];
        return from + (to - from) * (0.5 - 0.5 * Math.Cos(Math.PI * (now - start) / (end - start)));
    });

    /// <summary>The loudness of something struck: full after the attack, 60 dB weaker when it has rung.</summary>
    public static Glide blow(double attack, double ring) =>
        new(now => now < attack ? now / attack : Math.Pow(SIXTY_DECIBELS, (now - attack) / ring));

    /// <summary>The loudness of something blown or held: swells, stays, and fades out at the end.</summary>
    public static Glide breath(double seconds, double swell, double fade) =>
        through((0, 0), (swell, 1), (Math.Max(swell + 0.001, seconds - fade), 0.85), (seconds, 0));

    /// <summary>A pitch that trembles as a singer's does, not from the start.</summary>
    public Glide vibrato(double perSecond, double cents, double setsIn = 0.12) => new(now =>
    {
        double depth = cents * Math.Clamp((now - setsIn) / VIBRATO_SWELL_SECONDS, 0, 1);
        return at(now) * Math.Pow(2, depth / CENTS_PER_OCTAVE * Math.Sin(2 * Math.PI * perSecond * now));
    });
}
