using static art.Glide;
using static art.Tones;

namespace art;

/// <summary>What is heard often and must never tire: buttons, bubbles, the clock.</summary>
internal static class SmallSounds
{
    /// <summary>A music box that counts: a clear tone with a wooden tick on top.</summary>
    public static void timerBeep(StereoMix mix, Random hand)
    {
        double hertz = Pitch.hertz("A5");
        mix.add(tone(0.2, hertz, 1, 0.12, 0.1).shape(blow(0.004, 0.22)));
        mix.add(strike(hertz, 0.06, new Mode(1, 0.5, 0.06), new Mode(2.9, 0.3, 0.03)), gain: 0.6);
    }

    /// <summary>A big toy button: down, and a lighter way up.</summary>
    public static void buttonClick(StereoMix mix, Random hand)
    {
        foreach ((double at, double hertz, double gain) in new[] { (0, 520, 1), (0.055, 830, 0.5) })
        {
            mix.add(strike(hertz, 0.08, new Mode(1, 1, 0.08), new Mode(2.1, 0.45, 0.045), new Mode(3.6, 0.2, 0.02)), at, gain);
            mix.add(noise(0.008, hand).bandPass(3000, 0.8).shape(blow(0.0005, 0.007)), at, 0.5 * gain);
        }
    }

    /// <summary>A wooden counter is put down on felt: somebody else has made up his mind.</summary>
    public static void counter(StereoMix mix, Random hand)
    {
        mix.add(strike(640, 0.12, new Mode(1, 1, 0.09), new Mode(2.7, 0.4, 0.04), new Mode(4.9, 0.15, 0.02)));
        mix.add(noise(0.05, hand).lowPass(420).shape(blow(0.002, 0.05)), gain: 1.2);
        mix.add(tone(0.1, through((0, 210), (0.05, 140)), 1).shape(blow(0.003, 0.09)), gain: 0.5);
    }

    /// <summary>A soap bubble: a tone that shoots up while it vanishes.</summary>
    public static void pop(StereoMix mix, Random hand)
    {
        Glide vanishing = through((0, 0), (0.003, 1), (0.03, 0.7), (0.065, 0));
        mix.add(tone(0.1, through((0, 380), (0.05, 1300)), 1, 0.1).shape(vanishing));
        mix.add(noise(0.012, hand).bandPass(1800, 1).shape(blow(0.0005, 0.012)), gain: 0.8);
    }
}
