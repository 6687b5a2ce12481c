using System.Diagnostics;
using System.Numerics;

namespace engine;

/// <summary>A place that sounds come from. Without a sound device every call does nothing.</summary>
public sealed class SoundSource : Component
{
    /// <summary>A sound that takes longer to get ready would only confuse.</summary>
    private static readonly TimeSpan LATEST = TimeSpan.FromSeconds(0.2);

    private const float MOST_PAN = 0.5f;
    private const float SPEED_DIFFERENCE = 0.04f;
    private const float DECIBELS_DIFFERENCE = 1.5f;

    private volatile bool isLooping;

    public SoundClip? clip { get; set; }

    /// <summary>From 0 to 1; more counts as 1.</summary>
    public float volume { get; set; } = 1;

    public bool muted { get; set; }

    /// <summary>It stands nowhere in the scene, so it is heard from the middle.</summary>
    public bool isPlaceless { get; init; }

    public bool loop { get; set; }

    /// <summary>Plays the source's own clip. A loop fades in, or goes on when it is playing already.</summary>
    public void play()
    {
        if (clip != null && loop)
        {
            isLooping = true;
            _ = startLoop(clip);
        }
        else
        {
            playOneShot(clip);
        }
    }

    public void stop()
    {
        isLooping = false;
        SoundDevice.mixer.stop(this);
    }

    /// <summary>Plays a clip over whatever the source plays already; twice the speed is an octave higher.</summary>
    public void playOneShot(SoundClip? sound, float volumeScale = 1, float speed = 1)
    {
        if (sound != null && !muted)
        {
            _ = startEffect(sound, Math.Clamp(volumeScale, 0, 1), speed, pan());
        }
    }

    protected internal override void destroyed()
    {
        if (isLooping)
        {
            stop();
        }
    }

    private async Task startLoop(SoundClip music)
    {
        if (await SoundDevice.isThere && await music.next() is { } samples && isLooping)
        {
            SoundDevice.mixer.startLoop(new Voice(this, music, samples) { loops = true });
        }
    }

    private async Task startEffect(SoundClip sound, float volumeScale, float speed, float pan)
    {
        long asked = Stopwatch.GetTimestamp();
        if (!await SoundDevice.isThere || await sound.next() is not { } samples || Stopwatch.GetElapsedTime(asked) > LATEST)
        {
            return;
        }
        if (sound.role.variations > 1 || sound.role.isVoice)
        {
            speed *= 1 + SPEED_DIFFERENCE * either();
            volumeScale *= MathF.Pow(10, DECIBELS_DIFFERENCE * either() / 20);
        }
        SoundDevice.mixer.startEffect(new Voice(this, sound, samples) { volume = volumeScale, speed = speed, pan = pan });
    }

    /// <summary>Where the source stands as the camera sees it; menus sound from the middle.</summary>
    private float pan()
    {
        if (isPlaceless || owner.area != null || Camera.main is not { } camera)
        {
            return 0;
        }
        Vector3 seen = camera.worldToScreen(owner.position);
        return MOST_PAN * Math.Clamp(2 * seen.X / Screen.width - 1, -1, 1);
    }

    private static float either() => 2 * Random.Shared.NextSingle() - 1;
}
