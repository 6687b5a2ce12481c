namespace engine;

/// <summary>A sound or a piece of music by name; it is rendered on a worker thread when first asked for.</summary>
public sealed class SoundClip(string name)
{
    public string name { get; } = name;
}
