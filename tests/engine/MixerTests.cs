/*
 * Plays voices of constant loudness through a Mixer and compares the last sample it fills with an
 * expected level. As the input is constant, fades, ducking, muting and limiting show directly in
 * that number. `levelAfter` moves the mixer's time on, so the calls within a test add up and their
 * order matters. xunit makes a new instance, hence a new mixer and source, for each test; the
 * scene is shared and therefore cleared afterwards.
 */
using engine;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class MixerTests : IDisposable
{
    private const float LEVEL = 0.1f;
    private const int BLOCK_FRAMES = 441;

    /// <summary>
    /// musicDown counts in decibels: 20 leaves 10^(-20/20) = 0.1 of the music, and the 3 used
    /// further down leaves 0.708.
    /// </summary>
    private static readonly SoundRole DUCKING = new(musicDown: 20, musicBack: 0.5f);
    private static readonly SoundRole VOICE = new(isVoice: true);
    private static readonly SoundClip MUSIC = clip(SoundRole.PLAIN);

    private readonly Mixer mixer = new();
    private readonly SoundSource source = new SceneObject("source").add(new SoundSource());

    public void Dispose() => Scene.clear();

    [Fact]
    public void anEffectIsPlayedOnceAtItsLevel()
    {
        mixer.startEffect(effect(SoundRole.PLAIN, seconds: 0.1));
        Assert.Equal(LEVEL, levelAfter(0.05), 3);
        Assert.Equal(0, levelAfter(0.1));
    }

    /// <summary>
    /// The samples of the music last only 0.35 s, so the full level after 1.7 s also shows that it
    /// loops. The fanfare has level 0, which leaves the music alone to be measured.
    /// </summary>
    [Fact]
    public void musicCrossFadesAndStepsBackForAFanfare()
    {
        mixer.startLoop(music(source));
        Assert.InRange(levelAfter(0.2), 0.001f, 0.5f * LEVEL);
        Assert.Equal(LEVEL, levelAfter(1.5), 3);

        mixer.startEffect(effect(DUCKING, seconds: 0.3, level: 0));
        Assert.Equal(0.1f * LEVEL, levelAfter(0.2), 3);
        Assert.Equal(LEVEL, levelAfter(0.8), 3);

        mixer.stop(source);
        Assert.InRange(levelAfter(0.5), 0.5f * LEVEL, 0.95f * LEVEL);
        // Starts while the old voice is still fading out; LEVEL afterwards shows that the two
        // don't add up.
        mixer.startLoop(music(source));
        Assert.Equal(LEVEL, levelAfter(1.5), 3);
        mixer.stop(source);
        Assert.Equal(0, levelAfter(1.6));
    }

    [Fact]
    public void musicComesBackSlowlyWhenAReactionFollowsAFanfare()
    {
        mixer.startLoop(music(source));
        levelAfter(2);
        mixer.startEffect(effect(DUCKING, seconds: 0.3, level: 0));
        levelAfter(0.3);
        mixer.startEffect(effect(new SoundRole(musicDown: 3, musicBack: 0.5f), seconds: 1, level: 0));
        // The fanfare is over and the reaction alone would allow 0.708, but the music must rise
        // gradually from 0.1 instead of jumping there.
        Assert.InRange(levelAfter(0.05), 0.1f * LEVEL, 0.2f * LEVEL);
        Assert.Equal(0.708f * LEVEL, levelAfter(0.7), 3);
    }

    [Fact]
    public void aCrowdIsThinnedOut()
    {
        // Both effects must share this clip for the second to add nothing. The 20 quiet ones get a
        // new clip each and would bring the sum to 3.5 * LEVEL if all were heard.
        SoundClip same = clip(SoundRole.PLAIN);
        mixer.startEffect(effect(same, 1));
        mixer.startEffect(effect(same, 1));
        Assert.Equal(LEVEL, levelAfter(0.1), 3);
        for (int i = 0; i < 20; i++)
        {
            mixer.startEffect(effect(SoundRole.PLAIN, 1, LEVEL / 8));
        }
        Assert.Equal(LEVEL, levelAfter(0.1), 3);
    }

    [Fact]
    public void aReactionBreaksOffTheLastOneOfTheSamePlayer()
    {
        SoundSource other = new SceneObject("other").add(new SoundSource());
        mixer.startEffect(effect(VOICE, 1));
        mixer.startEffect(new Voice(other, clip(VOICE), samples(1, LEVEL)));
        Assert.Equal(2 * LEVEL, levelAfter(0.1), 3);
        // The third voice replaces the first one of `source`, so the sum stays at two levels
        // instead of three.
        mixer.startEffect(effect(VOICE, 1));
        Assert.Equal(2 * LEVEL, levelAfter(0.1), 3);
    }

    [Fact]
    public void mutingPausingAndTooMuchAtOnceAreHandled()
    {
        mixer.startLoop(music(source));
        levelAfter(2);
        source.muted = true;
        Assert.Equal(0, levelAfter(0.05));
        source.muted = false;
        mixer.isPaused = true;
        Assert.Equal(0, levelAfter(0.05));
        mixer.isPaused = false;
        Assert.Equal(LEVEL, levelAfter(0.05), 3);
        for (int i = 0; i < 4; i++)
        {
            mixer.startEffect(effect(SoundRole.PLAIN, 1, 0.9f));
        }
        // Music and effects would add up to 0.1 + 4 * 0.9 = 3.7, but the output must stay within
        // 1.
        Assert.InRange(levelAfter(0.05), 0.9f, 1);
    }

    private Voice music(SoundSource from) => new(from, MUSIC, samples(0.35, LEVEL)) { loops = true };

    private Voice effect(SoundRole role, double seconds, float level = LEVEL) => new(source, clip(role), samples(seconds, level));
    private Voice effect(SoundClip clip, double seconds) => new(source, clip, samples(seconds, LEVEL));

    private static SoundClip clip(SoundRole role) => new("clip") { role = role };

    /// <summary>
    /// Dividing by LOUDNESS makes the mixer's output equal `level`. A level above LOUDNESS would
    /// overflow the short.
    /// </summary>
    private static short[] samples(double seconds, float level) =>
        [.. Enumerable.Repeat((short)(level / Mixer.LOUDNESS * short.MaxValue), 2 * (int)(seconds * Mixer.FRAMES_PER_SECOND))];

    /// <summary>Plays on and gives the last sample.</summary>
    private float levelAfter(double seconds)
    {
        float[] block = new float[2 * BLOCK_FRAMES];
        // Rounds up to whole blocks; for 0 seconds nothing is filled and the result is 0.
        for (int i = 0; i < seconds * Mixer.FRAMES_PER_SECOND / BLOCK_FRAMES; i++)
        {
            mixer.fill(block);
        }
        return block[^1];
    }
}
