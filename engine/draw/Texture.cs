namespace engine;

/// <summary>A picture by name. Its pixels may still be on their way; until then nothing is shown in its place.</summary>
public sealed class Texture(string name)
{
    /// <summary>The resource path it came from, or the name its maker gave it.</summary>
    public string name { get; } = name;

    public int width { get; internal set; }
    public int height { get; internal set; }

    /// <summary>The graphics card's number of a picture that a camera drew, upper row first; 0 for all others.</summary>
    internal uint cameraPicture { get; set; }
}
