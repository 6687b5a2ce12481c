using engine;
using SkiaSharp;

namespace art;

/// <summary>What one game adds to the art, by resource path.</summary>
public abstract class GameArt
{
    /// <summary>Where its own pictures and models lie.</summary>
    public abstract string folder { get; }

    public virtual IEnumerable<(string path, Func<SKBitmap> paint)> pictures() => [];
    public virtual IEnumerable<(string path, Func<SceneObject> build)> models() => [];
}
