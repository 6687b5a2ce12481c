using static art.Glide;
using static art.Tones;

namespace art;

/// <summary>Things that players use at the table: party horns, a shield, a purse, a drink, a pane.</summary>
internal static class TableThings
{
    private const int COINS = 2;
    private const int SHARDS = 22;
    private const double SLURP_SECONDS = 1.15;

    private static readonly Mode[] SOFT_METAL =
    [
        new(1, 0.9, 0.75), new(1.006, 0.6, 0.7), new(1.52, 0.8, 0.55), new(2.37, 0.6, 0.42), new(2.39, 0.5, 0.4),
        new(3.71, 0.5, 0.28), new(5.2, 0.3, 0.16),
    ];

    private static readonly Mode[] COIN =
    [
        new(1, 1, 0.24), new(1.005, 0.5, 0.2), new(1.73, 0.7, 0.16), new(2.33, 0.6, 0.11), new(3.03, 0.45, 0.08), new(3.9, 0.3, 0.05),
    ];

    private static readonly Mode[] GLASS = [new(1, 1, 0.3), new(1.004, 0.6, 0.28), new(2.32, 0.5, 0.18), new(4.25, 0.3, 0.1)];

    /// <summary>Two paper party horns in a friendly third: a short toot and a long one.</summary>
    public static void horn(StereoMix mix, Random hand)
    {
        foreach ((double at, double seconds) in new[] { (0, 0.13), (0.18, 0.52) })
        {
            foreach ((double hertz, double pan) in new[] { (Pitch.hertz("F4"), -0.3), (Pitch.hertz("A4"), 0.3) })
            {
                Glide unrolling = through((0, hertz * 0.86), (0.045, hertz), (seconds - 0.07, hertz), (seconds, hertz * 0.9));
                double[] buzz = reed(seconds, unrolling.vibrato(6.5, 22)).plus(noise(seconds, hand), 0.05).saturate(1.5);
                double[] paper = buzz.bandPass(980, 1.4).plus(buzz.bandPass(2100, 2), 0.45).plus(buzz.lowPass(600), 0.4).lowPass(6000);
                mix.add(paper.shape(breath(seconds, 0.025, 0.07)), at, 0.5, pan);
            }
        }
    }

    /// <summary>A padded knock on a small round shield.</summary>
    public static void shield(StereoMix mix, Random hand)
    {
        mix.add(strike(Pitch.hertz("D5"), 1, SOFT_METAL).lowPass(5500), gain: 0.55);
        mix.add(tone(0.14, through((0, 230), (0.04, 150)), 1).shape(blow(0.003, 0.1)), gain: 0.55);
        mix.add(noise(0.02, hand).bandPass(2400, 0.9).shape(blow(0.001, 0.018)), gain: 0.5);
    }

    /// <summary>Coins run into a cloth purse: quicker, then duller as it fills.</summary>
    public static void coins(StereoMix mix, Random hand)
    {
        double at = 0;
        for (int i = 0; i < COINS; i++)
        {
            double filled = i / (COINS - 1.0);
            double hertz = 2700 + 1000 * hand.NextDouble();
            double pan = 0.6 * (hand.NextDouble() - 0.5);
            double[] clink = strike(hertz, 0.3, COIN).lowPass(10_000 - 4000 * filled);
            mix.add(clink, at, 0.32 - 0.08 * filled, pan);
            mix.add(clink, at + 0.021 + 0.012 * hand.NextDouble(), 0.12, pan);
            mix.add(noise(0.05, hand).lowPass(520).shape(blow(0.002, 0.045)), at, 0.5, pan);
            at += (0.105 - 0.05 * Math.Sin(Math.PI * filled)) * (0.8 + 0.4 * hand.NextDouble());
        }
        mix.add(tone(0.12, through((0, 190), (0.04, 120)), 1).shape(blow(0.004, 0.12)), at, 0.5);
    }

    /// <summary>A cold drink is put down on felt, and its ice settles.</summary>
    public static void glass(StereoMix mix, Random hand)
    {
        mix.add(tone(0.1, through((0, 220), (0.04, 130)), 1).shape(blow(0.002, 0.09)), gain: 0.6);
        mix.add(strike(Pitch.hertz("E6"), 0.6, GLASS).lowPass(9000), gain: 0.35);
        foreach (double at in new[] { 0.07, 0.13, 0.24 })
        {
            mix.add(strike(3000 + 900 * hand.NextDouble(), 0.2, GLASS).lowPass(8000), at, 0.12, 0.5 * (hand.NextDouble() - 0.5));
        }
    }

    /// <summary>A pane breaks: a crack, then pieces that rain down to both sides, ever fewer and smaller.</summary>
    public static void brokenGlass(StereoMix mix, Random hand)
    {
        mix.add(noise(0.09, hand).bandPass(3400, 0.7).shape(blow(0.001, 0.08)), gain: 1.1);
        mix.add(tone(0.12, through((0, 260), (0.05, 150)), 1).shape(blow(0.002, 0.1)), gain: 0.6);
        for (int i = 0; i < SHARDS; i++)
        {
            double fallen = (double)i / SHARDS;
            double hertz = 1700 + 1500 * fallen + 1500 * hand.NextDouble();
            double at = 0.012 + 0.75 * fallen * fallen + 0.03 * hand.NextDouble();
            mix.add(strike(hertz, 0.35, GLASS).lowPass(8500), at, 0.4 - 0.32 * fallen, 1.4 * (hand.NextDouble() - 0.5));
        }
    }

    /// <summary>The end of a cold drink: air rushes up the straw and the last drops gurgle in it.</summary>
    public static void slurp(StereoMix mix, Random hand)
    {
        Glide straw = through((0, 700), (0.35, 1050), (0.8, 1500), (1.1, 2300));
        Glide lips = new(now => 2.7 * straw.at(now));
        double[] gurgle = noise(SLURP_SECONDS, hand).lowPass(26).saturate(30);
        double[] air = noise(SLURP_SECONDS, hand).bandPass(straw, 2.2)
            .plus(noise(SLURP_SECONDS, hand).bandPass(lips, 2), 0.5)
            .brokenBy(gurgle, 0.2, 30)
            .shape(through((0, 0), (0.12, 0.6), (0.75, 0.8), (1.02, 1), (1.12, 0)));
        mix.add(air, gain: 2);
        for (double at = 0.1; at < 1.02; at += 0.018 + 0.035 * hand.NextDouble())
        {
            double hertz = 380 + 520 * hand.NextDouble() + 350 * at;
            Glide burst = through((0, 0), (0.006, 1), (0.04, 0));
            mix.add(tone(0.045, through((0, hertz), (0.04, hertz * 1.7)), 1).shape(burst),
                at, 0.1 + 0.2 * hand.NextDouble(), hand.NextDouble() - 0.5);
        }
    }
}
