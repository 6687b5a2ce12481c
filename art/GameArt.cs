using engine;
using SkiaSharp;

namespace art;

/// <summary>What one game adds to the art. Its paths begin at its own folder.</summary>
public abstract class GameArt
{
    /// <summary>Where its own pictures and models lie.</summary>
    public abstract string folder { get; }

    /// <summary>Three of its cards, the uppermost last: they lie on the tables in the pictures of rooms.</summary>
    public abstract Func<SKBitmap>[] shownCards { get; }

    public IEnumerable<(string path, Func<SKBitmap> paint)> pictures() => ownPictures().Select(own => (folder + own.path, own.paint));
    public IEnumerable<(string path, Func<SceneObject> build)> models() => ownModels().Select(own => (folder + own.path, own.build));

    /// <summary>Among them its "title" and its "splash_screen_landscape".</summary>
    protected abstract IEnumerable<(string path, Func<SKBitmap> paint)> ownPictures();

    protected virtual IEnumerable<(string path, Func<SceneObject> build)> ownModels() => [];
}
