/*
 * Measures the sounds as they are made, without playing them. Effects are made in parallel, each
 * variation by itself, and their faults go into a concurrent queue so that one run reports them
 * together. The tunes are checked as notes first, for length and key, and then one section is
 * played to compare the end of the loop with its beginning. Samples of both channels alternate in
 * one array, which is why the code steps by two.
 */
using System.Collections.Concurrent;
using art;
using Xunit;

namespace tests;

public class SoundsTests
{
    private const double QUIETEST = -26;
    private const double LOUDEST = -15;
    private const double HIGHEST_PEAK = 0.89;
    private const double SILENT = 0.002;

    /// <summary>How far a bend of the wave may stand out among the bends around it before it is heard as a click.</summary>
    private const double SHARPEST_BEND = 12;

    [Fact]
    public void everyEffectIsHeardAndNoneHurts()
    {
        var faults = new ConcurrentQueue<string>();
        Parallel.ForEach(Sounds.EFFECTS.Keys.SelectMany(variations), path =>
        {
            float[] samples = Sounds.find(path)!();
            double loudness = Mastering.loudness(new StereoMix(0) { samples = samples }, 0.4);
            double peak = samples.Max(Math.Abs);
            // The first two and last two samples are the beginning and end of both channels; a
            // sound that starts or stops away from zero would click.
            double ends = new[] { samples[0], samples[1], samples[^2], samples[^1] }.Max(Math.Abs);
            // Only one channel is looked at; with both mixed together, each difference between
            // them would count as a bend.
            double bend = sharpestBend([.. samples.Where((_, i) => i % 2 == 0)]);
            // written so that a sample which is no number fails, too
            if (!(loudness > QUIETEST && loudness < LOUDEST && peak < HIGHEST_PEAK && ends < SILENT && bend < SHARPEST_BEND))
            {
                faults.Enqueue($"{path}: loudness {loudness:0.0}, peak {peak:0.00}, ends {ends:0.0000}, bend {bend:0.0}");
            }
        });
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData("menu", new[] { 0, 2, 4, 5, 7, 9, 11 })]
    [InlineData("game", new[] { 5, 7, 9, 10, 0, 2, 4 })]
    public void theTunesFillTheirBarsAndStayInTheirKey(string name, int[] scale)
    {
        Song song = name == "menu" ? MenuMusic.SONG : GameMusic.SONG;
        Note[] notes = [.. song.notes()];
        Assert.Equal(40, song.bars);
        // With 40 bars a note has to end at 320 at the latest.
        Assert.All(notes, note => Assert.InRange(note.start + note.length, 1, song.bars * 8));
        // The remainder by 12 drops the octave, so key 67 counts as 7. Musicians after MARIMBA in
        // the enum are not held to the scale.
        Assert.All(notes.Where(note => note.musician <= Musician.MARIMBA), note => Assert.Contains(note.key % 12, scale));
    }

    [Fact]
    public void aLoopGoesOnWithoutASeam()
    {
        StereoMix mix = Band.play(MenuMusic.SONG with { sections = MenuMusic.SONG.sections[..1] });
        float[] steps = [.. mix.samples.Zip(mix.samples.Skip(2), (now, next) => Math.Abs(next - now)).Order()];
        // The jump from the end back to the start may be no larger than 99 of 100 steps within the
        // music, so it does not stand out.
        Assert.InRange(Math.Abs(mix.samples[0] - mix.samples[^2]), 0, steps[(int)(0.99 * steps.Length)]);
        Assert.InRange(Mastering.loudness(mix, double.MaxValue), -23.5, -22.5);
    }

    private static IEnumerable<string> variations(string path) => Sounds.role(path).variations is 1
        ? [path]
        : Enumerable.Range(1, Sounds.role(path).variations).Select(number => $"{path}_{number}");

    /// <summary>
    /// Compares each bend with the mean of those around it, in a window that slides along. A bend
    /// of 0.1 among bends of 0.01 gives about 0.1 / 0.012 = 8.4 and passes. With 128 samples or
    /// fewer the loop does not run and the result is 0.
    /// </summary>
    private static double sharpestBend(float[] sound)
    {
        const int around = 64;
        double[] bends = [.. Enumerable.Range(0, sound.Length).Select(i => i < 2 ? 0.0 : Math.Abs(sound[i] - 2 * sound[i - 1] + sound[i - 2]))];
        double sum = bends.Take(2 * around).Sum();
        double sharpest = 0;
        for (int i = around; i < sound.Length - around; i++)
        {
            // The added 0.002 keeps the divisor above zero in silence.
            double usual = (sum - bends[i]) / (2 * around) + 0.002;
            sharpest = bends[i] < 0.01 ? sharpest : Math.Max(sharpest, bends[i] / usual);
            // The window for i reaches from i - 64 to i + 63; moving on takes in i + 64 and drops
            // i - 64, so the sum need not be counted anew.
            sum += bends[i + around] - bends[i - around];
        }
        return sharpest;
    }
}
