using SkiaSharp;

namespace art;

/// <summary>All flat pictures by resource path.</summary>
internal static class Pictures
{
    private static readonly Dictionary<string, Func<SKBitmap>> BY_PATH = table(
        CardPictures.all(), PortraitPictures.all(), FramePictures.all(), CoinPicture.all(), PetPictures.all(), RoomPictures.all(),
        TabletopPictures.all(), ItemPictures.all(), ProgressPictures.all(), SplashPicture.all(), TitlePicture.all(), ModePictures.all());

    public static IReadOnlyCollection<string> paths => BY_PATH.Keys;

    public static Func<SKBitmap>? find(string path) => BY_PATH.GetValueOrDefault(path);

    private static Dictionary<string, Func<SKBitmap>> table(params IEnumerable<(string path, Func<SKBitmap> paint)>[] shares) =>
        shares.SelectMany(share => share).ToDictionary(entry => entry.path, entry => entry.paint);
}
