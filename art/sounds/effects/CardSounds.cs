using static art.Glide;
using static art.Tones;

namespace art;

/// <summary>Paper and felt. No two cards fall alike.</summary>
internal static class CardSounds
{
    /// <summary>A quick flick off the deck and a light landing.</summary>
    public static void deal(StereoMix mix, Random hand)
    {
        double flight = vary(0.062, 0.15, hand);
        mix.add(rub(flight + 0.01, 2300, 4300, hand), gain: 0.42, pan: through((0, -0.15), (flight, 0.1)));
        land(mix, flight, 0.5, hand);
    }

    /// <summary>The top card is pulled over the one below it, bends, and springs free.</summary>
    public static void draw(StereoMix mix, Random hand)
    {
        double pull = vary(0.15, 0.16, hand);
        mix.add(rub(pull, 1300, 3100, hand), gain: 0.8, pan: through((0, 0.12), (pull, -0.12)));
        mix.add(touch(0.022, vary(2900, 0.15, hand), hand), pull - 0.012, 0.75);
        mix.add(tone(0.05, through((0, 420), (0.04, 640)), 1, 0.3).shape(blow(0.003, 0.045)), pull - 0.01, 0.09);
    }

    /// <summary>A card put down with intent.</summary>
    public static void drop(StereoMix mix, Random hand)
    {
        mix.add(rub(0.03, 900, 1900, hand), gain: vary(0.6, 0.5, hand));
        land(mix, 0.022, 1, hand);
    }

    /// <summary>A corner, an edge and the face touch the cloth within a blink; the felt and the table answer below.</summary>
    public static void land(StereoMix mix, double at, double weight, Random hand)
    {
        double brightness = vary(1700 + 500 * weight, 0.25, hand);
        double table = vary(118, 0.12, hand);
        mix.add(touch(0.012, brightness * 1.5, hand), at, vary(1.3, 0.4, hand) * weight, -0.1);
        mix.add(touch(0.03, brightness, hand), at + vary(0.006, 0.4, hand), 3 * weight);
        mix.add(touch(0.018, brightness * 1.2, hand), at + vary(0.019, 0.35, hand), vary(1.1, 0.5, hand) * weight, 0.1);
        mix.add(noise(0.07, hand).lowPass(380).shape(blow(0.003, 0.055)), at + 0.004, 1.3 * weight);
        mix.add(tone(0.12, through((0, table * 1.7), (0.03, table)), 1, 0.2).shape(blow(0.003, 0.075)), at + 0.004, 0.5 * weight);
    }

    private static double[] touch(double seconds, double brightness, Random hand) =>
        noise(seconds, hand).bandPass(brightness, 0.8).lowPass(5600).shape(blow(0.0007, seconds));

    /// <summary>Paper on paper: its grain catches and lets go.</summary>
    private static double[] rub(double seconds, double from, double to, Random hand)
    {
        double[] grain = noise(seconds, hand).lowPass(190).saturate(4);
        return noise(seconds, hand)
            .bandPass(through((0, vary(from, 0.14, hand)), (seconds, vary(to, 0.14, hand))), 1.1)
            .brokenBy(grain, 0.35, 8)
            .lowPass(6500)
            .shape(through((0, 0), (0.7 * seconds, 1), (seconds, 0)));
    }

    private static double vary(double value, double share, Random hand) => value * (1 + share * (2 * hand.NextDouble() - 1));
}
