/*
 * Gathers the path and paint pairs of the picture classes into one dictionary, built when the
 * class is first used. It stores functions, so a caller of find must run the result to get a
 * bitmap.
 */
using SkiaSharp;

namespace art;

/// <summary>The flat pictures of every edition by resource path.</summary>
internal static class Pictures
{
    private static readonly Dictionary<string, Func<SKBitmap>> BY_PATH = table(
        PortraitPictures.all(), FramePictures.all(), CoinPicture.all(), PetPictures.all(),
        TabletopPictures.all(), ItemPictures.all(), ProgressPictures.all(), ModePictures.all(), WayPictures.all(), HonourPictures.all(),
        StandPictures.all(), ObjectiveIcons.all(), MissionPictures.all(), SceneryPictures.all(), HintPictures.all());

    public static IReadOnlyCollection<string> paths => BY_PATH.Keys;

    /// <summary>
    /// Null for an unknown path.
    /// </summary>
    public static Func<SKBitmap>? find(string path) => BY_PATH.GetValueOrDefault(path);

    /// <summary>
    /// Paths must be unique across the shares: ToDictionary throws on a duplicate.
    /// </summary>
    private static Dictionary<string, Func<SKBitmap>> table(params IEnumerable<(string path, Func<SKBitmap> paint)>[] shares) =>
        shares.SelectMany(share => share).ToDictionary(entry => entry.path, entry => entry.paint);
}
