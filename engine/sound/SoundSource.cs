namespace engine;

/// <summary>A place that sounds come from. Without a sound device every call does nothing.</summary>
public sealed class SoundSource : Component
{
    public SoundClip? clip { get; set; }

    /// <summary>From 0 to 1; more counts as 1.</summary>
    public float volume { get; set; } = 1;

    public bool muted { get; set; }
    public bool loop { get; set; }
}
