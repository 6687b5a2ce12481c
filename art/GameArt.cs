using engine;
using SkiaSharp;

namespace art;

/// <summary>What one game adds to the art. Its paths begin at its own folder.</summary>
public abstract class GameArt
{
    private const string SPLASH = "splash_screen_landscape";
    private const int SPLASH_WIDTH = 1920;
    private const int SPLASH_HEIGHT = 1080;

    /// <summary>Where its own pictures and models lie.</summary>
    public abstract string folder { get; }

    /// <summary>Three of its cards, the uppermost last: they lie on the tables in the pictures of rooms and stand for ways to play.</summary>
    public abstract Func<SKBitmap>[] shownCards { get; }

    /// <summary>The splash is kept: the next start has it at once.</summary>
    public IEnumerable<(string path, Func<SKBitmap> paint)> pictures() => ownPictures().Select(own => own.path == SPLASH
        ? Photograph.kept(folder + own.path, SPLASH_WIDTH, SPLASH_HEIGHT, own.paint)
        : (folder + own.path, own.paint)).Concat(missionIcons());

    public IEnumerable<(string path, Func<SceneObject> build)> models() => ownModels().Select(own => (folder + own.path, own.build));

    /// <summary>What the game's own objects change between, by its whole path.</summary>
    public virtual Material? material(string path) => null;

    /// <summary>Among them its "title", its "mascot", its "sticker" and its "splash_screen_landscape".</summary>
    protected abstract IEnumerable<(string path, Func<SKBitmap> paint)> ownPictures();

    protected virtual IEnumerable<(string path, Func<SceneObject> build)> ownModels() => [];

    /// <summary>What its missions ask for. They lie beside those of the other games, so these are whole paths.</summary>
    protected virtual IEnumerable<(string path, Func<SKBitmap> paint)> missionIcons() => [];
}
