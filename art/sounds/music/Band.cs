/*
 * Renders a Song into a finished stereo loop. Each note from song.notes() is sent to its
 * musician's seat, which holds a gain, a pan and a way to play; the sound is then placed by the
 * song's swung clock with a small random shift. Because every note is added at its own time, the
 * notes need not arrive in order. The echo goes in before the mastering, so the finish works on
 * the complete sound.
 */
namespace art;

/// <summary>Plays a song. Nobody is quite exact: each note comes a little early or late, and a little louder or softer.</summary>
internal static class Band
{
    private const double EARLIEST_SECONDS = 0.005;
    private const double STRENGTH_DIFFERENCE = 0.08;

    private delegate double[] Instrument(double hertz, double seconds, Random hand);

    /// <summary>
    /// One call shape serves all players: the percussion ignores pitch and length, and the bass
    /// stops at 92% of its length to leave a little air. A musician without a seat would make play
    /// throw.
    /// </summary>
    private static readonly Dictionary<Musician, (double gain, double pan, Instrument play)> SEATS = new()
    {
        [Musician.WHISTLE] = (0.16, 0.08, Instruments.whistle),
        [Musician.MARIMBA] = (0.37, 0.4, Instruments.marimba),
        [Musician.UKULELE] = (0.25, -0.35, Instruments.ukulele),
        [Musician.BASS] = (0.3, 0, (hertz, seconds, _) => Instruments.bass(hertz, 0.92 * seconds)),
        [Musician.SHAKER] = (0.28, 0.5, (_, _, hand) => Instruments.shaker(hand)),
        [Musician.DRUM] = (0.36, 0, (_, _, hand) => Instruments.boxDrum(hand)),
        [Musician.TAP] = (0.3, -0.5, (_, _, hand) => Instruments.boxTap(hand)),
    };

    public static StereoMix play(Song song)
    {
        // A fixed seed makes the song draw the same numbers each time; an extra draw anywhere
        // changes all the notes after it.
        var chance = new Random(song.bars);
        var mix = new StereoMix(song.seconds, loops: true);
        foreach (Note note in song.notes())
        {
            (double gain, double pan, Instrument play) = SEATS[note.musician];
            double start = song.timeOf(note.start);
            // Measured between two swung times, so at swing 0.58 an eighth on the beat lasts 0.58
            // of a beat and the next one 0.42.
            double seconds = song.timeOf(note.start + note.length) - start;
            double late = note.late + EARLIEST_SECONDS * (2 * chance.NextDouble() - 1);
            double strength = note.strength * (1 + STRENGTH_DIFFERENCE * (2 * chance.NextDouble() - 1));
            mix.add(play(Pitch.hertz(note.key), seconds, chance), start + late, gain * strength, pan);
        }
        EchoRoom.HALL.around(mix);
        Mastering.finishLoop(mix);
        return mix;
    }
}
