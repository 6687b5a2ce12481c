/*
 * Resamples one clip's interleaved 16-bit stereo samples into the mix. The mixer picks a fade
 * direction with fadeIn, comeBack or leave, then calls addTo for each block under its lock and
 * drops the voice on false. Position, fade and last gain carry over between blocks, so the sound
 * continues without a jump.
 */
namespace engine;

/// <summary>One sound while it is playing.</summary>
internal sealed class Voice(SoundSource source, SoundClip clip, short[] samples)
{
    private double place;
    private float fade = 1;
    private float fadePerFrame;
    private float? lastGain;

    public SoundSource source { get; } = source;
    public SoundClip clip { get; } = clip;
    public bool loops { get; init; }

    /// <summary>Times the source's volume.</summary>
    public float volume { get; init; } = 1;
    public float speed { get; init; } = 1;

    /// <summary>From -1 (left) to 1.</summary>
    public float pan { get; init; }

    public bool isLeaving => fadePerFrame < 0;

    private int length => samples.Length / 2;

    public void fadeIn(float seconds) => (fade, fadePerFrame) = (0, 1 / seconds / Mixer.FRAMES_PER_SECOND);
    /// <summary>
    /// Leaves fade as it is, so a loop half faded out rises from there.
    /// </summary>
    public void comeBack(float seconds) => fadePerFrame = 1 / seconds / Mixer.FRAMES_PER_SECOND;
    public void leave(float seconds) => fadePerFrame = -1 / seconds / Mixer.FRAMES_PER_SECOND;

    /// <summary>False when it has ended.</summary>
    public bool addTo(Span<float> output, float mixGain)
    {
        int frames = output.Length / 2;
        fade = Math.Clamp(fade + fadePerFrame * frames, 0, 1);
        // The sine keeps the summed power of two crossing loops even: halfway, each has gain
        // 0.707.
        float wanted = source.muted ? 0 : Math.Clamp(source.volume, 0, 1) * volume * mixGain * MathF.Sin(fade * MathF.PI / 2);
        float gain = lastGain ?? (fadePerFrame > 0 ? 0 : wanted);
        float step = (wanted - gain) / frames;
        // Pan 0.5 gives left 0.5 and right 1, scaled from 16 bits.
        float left = Math.Min(1, 1 - pan) / short.MaxValue;
        float right = Math.Min(1, 1 + pan) / short.MaxValue;
        for (int i = 0; i < frames; i++, place += speed)
        {
            if (place >= length)
            {
                if (!loops)
                {
                    return false;
                }
                // Keeps the fraction past the end, so the loop stays in time.
                place -= length;
            }
            int now = (int)place;
            int next = now + 1 < length ? now + 1 : loops ? 0 : now;
            float between = (float)(place - now);
            gain += step;
            output[2 * i] += gain * left * (samples[2 * now] + between * (samples[2 * next] - samples[2 * now]));
            output[2 * i + 1] += gain * right * (samples[2 * now + 1] + between * (samples[2 * next + 1] - samples[2 * now + 1]));
        }
        lastGain = wanted;
        // By now the gain has ramped down to zero, so removal makes no click.
        return !isLeaving || fade > 0;
    }
}
