namespace art;

/// <summary>
/// A state-variable filter, which stays steady while its frequency moves. What it lets through is a mixture of the lows,
/// the middle and the highs around that frequency.
/// </summary>
internal struct Filter(double resonance, double lows, double middle, double highs)
{
    private const double LOWEST_HERTZ = 10;
    private const double HIGHEST_SHARE = 0.45;

    private readonly double damping = 1 / resonance;
    private double tension;
    private double share;
    private double bandMemory;
    private double lowMemory;

    /// <summary>Turns everything above the frequency up or down.</summary>
    public static Filter shelf(double gain) => new(Math.Sqrt(0.5), 1, Math.Sqrt(gain), gain);

    public static Filter highPass(double resonance) => new(resonance, 0, 0, 1);

    public Filter tune(double hertz)
    {
        double highest = HIGHEST_SHARE * Tones.SAMPLES_PER_SECOND;
        tension = Math.Tan(Math.PI * Math.Clamp(hertz, LOWEST_HERTZ, highest) / Tones.SAMPLES_PER_SECOND);
        share = 1 / (1 + tension * (tension + damping));
        return this;
    }

    public double next(double sample)
    {
        double band = share * (bandMemory + tension * (sample - lowMemory));
        double low = lowMemory + tension * band;
        bandMemory = 2 * band - bandMemory;
        lowMemory = 2 * low - lowMemory;
        return lows * low + middle * damping * band + highs * (sample - damping * band - low);
    }
}
