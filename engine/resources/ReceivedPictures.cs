using System.Collections.Concurrent;
using SkiaSharp;

namespace engine;

/// <summary>Pictures that came from elsewhere while the program runs; each is a resource by its name from then on. Any thread.</summary>
public static class ReceivedPictures
{
    private const int LARGEST_SIDE = 2048;

    /// <summary>Nobody's face is shown larger.</summary>
    private const int LARGEST_KEPT_SIDE = 512;
    private const int MOST_PICTURES = 500;

    private static readonly ConcurrentDictionary<string, byte[]> CONTENTS = [];

    public static bool has(string name) => CONTENTS.ContainsKey(name);

    /// <summary>False, and nothing is kept, when the content is no picture or a huge one, or there are too many already.</summary>
    public static bool add(string name, byte[] content)
    {
        using var data = SKData.CreateCopy(content);
        using SKCodec? codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > LARGEST_SIDE)
        {
            return false;
        }
        using SKBitmap? picture = SKBitmap.Decode(codec);
        if (picture == null || CONTENTS.Count >= MOST_PICTURES)
        {
            return false;
        }
        CONTENTS[name] = shrink(picture) ?? content;
        return true;
    }

    /// <summary>Null when it is small enough.</summary>
    private static byte[]? shrink(SKBitmap picture)
    {
        float scale = (float)LARGEST_KEPT_SIDE / Math.Max(picture.Width, picture.Height);
        if (scale >= 1)
        {
            return null;
        }
        var size = new SKSizeI(Math.Max(1, (int)(picture.Width * scale)), Math.Max(1, (int)(picture.Height * scale)));
        using SKBitmap small = picture.Resize(size, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using SKData data = small.Encode(SKEncodedImageFormat.Png, quality: 100);
        return data.ToArray();
    }

    internal static Func<SKBitmap>? maker(string name) =>
        CONTENTS.TryGetValue(name, out byte[]? content) ? () => SKBitmap.Decode(content) : null;
}
