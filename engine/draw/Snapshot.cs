namespace engine;

/// <summary>What a camera saw at one moment.</summary>
public sealed class Snapshot
{
    /// <summary>Draws into the old texture when there is one. Main thread.</summary>
    public static Snapshot take(Camera camera, int width, int height, Texture? old) => throw new NotImplementedException();

    public required Texture texture { get; init; }

    /// <summary>Writes a PNG file; any thread.</summary>
    public bool save(string file) => throw new NotImplementedException();
}
