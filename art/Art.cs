/*
 * Answers requests for pictures, sounds, models and materials by path, asking the games first or
 * last depending on the kind. Tables of the games' pictures and models are filled at construction;
 * they hold makers, so nothing is painted or built by the lookup itself. A path below "edition/"
 * is first turned into one of the played game's folder.
 */
using engine;
using SkiaSharp;

namespace art;

/// <summary>Everything the program shows and plays, by resource path. Below "edition/" lies the folder of the game that is played.</summary>
public sealed class Art(GameArt edition, IEnumerable<GameArt> games) : ResourceSource
{
    private const string EDITION = "edition/";

    /// <summary>
    /// A path used twice stops the construction: picturesOf names both games, while a clash with a
    /// room or way picture fails in ToDictionary.
    /// </summary>
    private readonly Dictionary<string, Func<SKBitmap>> gamePictures =
        picturesOf(games).Concat(RoomPictures.all(edition.shownCards)).Concat(WayPictures.withCards(edition.shownCards)).ToDictionary();
    private readonly Dictionary<string, Func<SceneObject>> gameModels = games.SelectMany(game => game.models()).ToDictionary();

    /// <summary>The paths of all flat pictures.</summary>
    public IEnumerable<string> pictures => gamePictures.Keys.Concat(Pictures.paths);

    public Func<SKBitmap>? picture(string path)
    {
        // The first source that knows the path wins, so a game's picture hides a common one of the
        // same path.
        string found = resolve(path);
        return gamePictures.GetValueOrDefault(found) ?? Pictures.find(found) ?? SurfacePictures.find(found) ?? Rooms.picture(found) ?? Roads.picture(found);
    }

    public Func<float[]>? sound(string path) => Sounds.find(path);
    public SoundRole soundRole(string path) => Sounds.role(path);
    public Func<SceneObject>? blueprint(string path) => gameModels.GetValueOrDefault(resolve(path)) ?? Models.find(path);
    /// <summary>
    /// The path is not resolved here, so games are asked with it exactly as given.
    /// </summary>
    public Material? material(string path) => StandPictures.material(path) ?? games.Select(game => game.material(path)).FirstOrDefault(found => found != null);

    private static IEnumerable<(string path, Func<SKBitmap> paint)> picturesOf(IEnumerable<GameArt> games)
    {
        Dictionary<string, GameArt> owners = [];
        foreach (GameArt game in games)
        {
            foreach ((string path, Func<SKBitmap> paint) in game.pictures())
            {
                if (!owners.TryAdd(path, game))
                {
                    throw new InvalidOperationException($"Duplicate picture: {path}, used by {owners[path]} and {game}");
                }
                yield return (path, paint);
            }
        }
    }

    /// <summary>
    /// The folder replaces the prefix together with its slash, so it must end in its own: with the
    /// folder "x/", "edition/title" becomes "x/title".
    /// </summary>
    private string resolve(string path) => path.StartsWith(EDITION) ? edition.folder + path[EDITION.Length..] : path;
}
