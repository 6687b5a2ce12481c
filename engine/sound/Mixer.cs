namespace engine;

/// <summary>Adds up everything that sounds. The main thread starts and stops, the sound device's thread fetches.</summary>
internal sealed class Mixer
{
    public const int FRAMES_PER_SECOND = 44_100;

    private const int MOST_EFFECTS = 8;
    private const float CROSS_FADE_SECONDS = 1.5f;
    private const float SHORT_FADE_SECONDS = 0.06f;

    /// <summary>The same sound again within this time would only be louder.</summary>
    private const long CLOSEST_FRAMES = FRAMES_PER_SECOND * 30 / 1000;

    private const float MUSIC_DOWN_SECONDS = 0.08f;

    /// <summary>Brings the whole mix up to where films and other games lie.</summary>
    public const float LOUDNESS = 2;

    /// <summary>Above this level peaks are rounded off.</summary>
    private const float KNEE = 0.8f;

    private readonly Lock gate = new();
    private readonly List<Voice> voices = [];
    private readonly Dictionary<SoundClip, long> lastStarts = [];
    private long playedFrames;
    private float musicDown;
    private float musicBackPerSecond;
    private float master = 1;

    /// <summary>Everything holds its breath, and no effect is saved up for later.</summary>
    public bool isPaused { get; set; }

    public void startEffect(Voice voice)
    {
        lock (gate)
        {
            if (isPaused || lastStarts.TryGetValue(voice.clip, out long last) && playedFrames - last < CLOSEST_FRAMES)
            {
                return;
            }
            lastStarts[voice.clip] = playedFrames;
            if (voice.clip.role.isVoice)
            {
                voices.Find(other => other.source == voice.source && other.clip.role.isVoice && !other.isLeaving)?.leave(SHORT_FADE_SECONDS);
            }
            if (voices.Count(other => !other.loops && !other.isLeaving) >= MOST_EFFECTS)
            {
                voices.Find(other => !other.loops && !other.isLeaving)!.leave(SHORT_FADE_SECONDS);
            }
            voices.Add(voice);
        }
    }

    /// <summary>Music comes in while the one before goes out; what still plays goes on from where it is.</summary>
    public void startLoop(Voice voice)
    {
        lock (gate)
        {
            if (voices.Find(other => other.loops && other.source == voice.source && other.clip == voice.clip) is { } playing)
            {
                playing.comeBack(CROSS_FADE_SECONDS);
                return;
            }
            voice.fadeIn(CROSS_FADE_SECONDS);
            voices.Add(voice);
        }
    }

    public void stop(SoundSource source)
    {
        lock (gate)
        {
            foreach (Voice voice in voices)
            {
                if (voice.source == source && !voice.isLeaving)
                {
                    voice.leave(voice.loops ? CROSS_FADE_SECONDS : SHORT_FADE_SECONDS);
                }
            }
        }
    }

    /// <summary>The next samples, both ears in turn.</summary>
    public void fill(Span<float> output)
    {
        output.Clear();
        lock (gate)
        {
            if (isPaused && master == 0)
            {
                return;
            }
            float masterBefore = master;
            master = isPaused ? 0 : 1;
            int frames = output.Length / 2;
            playedFrames += frames;
            float music = musicGain((float)frames / FRAMES_PER_SECOND);
            for (int i = voices.Count - 1; i >= 0; i--)
            {
                if (!voices[i].addTo(output, voices[i].loops ? music : 1))
                {
                    voices.RemoveAt(i);
                }
            }
            for (int i = 0; i < output.Length; i++)
            {
                output[i] = rounded(LOUDNESS * output[i]) * (masterBefore + (master - masterBefore) * i / output.Length);
            }
        }
    }

    /// <summary>Steps back while an effect asks for it.</summary>
    private float musicGain(float seconds)
    {
        SoundRole loudest = SoundRole.PLAIN;
        foreach (Voice voice in voices)
        {
            loudest = voice.clip.role.musicDown > loudest.musicDown ? voice.clip.role : loudest;
        }
        if (loudest.musicDown > 0)
        {
            musicDown = musicDown > loudest.musicDown
                ? Math.Max(loudest.musicDown, musicDown - musicBackPerSecond * seconds)
                : Math.Min(loudest.musicDown, musicDown + loudest.musicDown * seconds / MUSIC_DOWN_SECONDS);
            if (musicDown <= loudest.musicDown)
            {
                musicBackPerSecond = loudest.musicDown / loudest.musicBack;
            }
        }
        else
        {
            musicDown = Math.Max(0, musicDown - musicBackPerSecond * seconds);
        }
        return MathF.Pow(10, -musicDown / 20);
    }

    private static float rounded(float sample)
    {
        float level = Math.Abs(sample);
        return level <= KNEE ? sample : MathF.CopySign(KNEE + (1 - KNEE) * MathF.Tanh((level - KNEE) / (1 - KNEE)), sample);
    }
}
