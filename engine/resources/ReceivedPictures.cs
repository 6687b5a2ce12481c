using SkiaSharp;

namespace engine;

/// <summary>
/// Pictures that came from elsewhere while the program runs; each is a resource by its name from then on. When they are too
/// many, those that nobody asked for the longest are forgotten. Any thread.
/// </summary>
public static class ReceivedPictures
{
    /// <summary>Of the files, not of their pixels.</summary>
    public const int MOST_BYTES = 16 << 20;

    private const int LARGEST_SIDE = 2048;

    /// <summary>Nobody's face is shown larger.</summary>
    private const int LARGEST_KEPT_SIDE = 512;

    private static readonly Lock CHANGES = new();

    /// <summary>Those asked for last stand at the end.</summary>
    private static readonly OrderedDictionary<string, byte[]> CONTENTS = [];

    private static long bytes;

    public static bool has(string name) => find(name) != null;

    /// <summary>False, and nothing is kept, when the content is no picture or a huge one.</summary>
    public static bool add(string name, byte[] content)
    {
        using var data = SKData.CreateCopy(content);
        using SKCodec? codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > LARGEST_SIDE)
        {
            return false;
        }
        using SKBitmap? picture = SKBitmap.Decode(codec);
        if (picture == null)
        {
            return false;
        }
        keep(name, shrink(picture) ?? content);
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

    internal static Func<SKBitmap>? maker(string name) => find(name) is { } content ? () => SKBitmap.Decode(content) : null;

    private static byte[]? find(string name)
    {
        lock (CHANGES)
        {
            if (CONTENTS.Remove(name, out byte[]? content))
            {
                CONTENTS.Add(name, content);
            }
            return content;
        }
    }

    private static void keep(string name, byte[] content)
    {
        lock (CHANGES)
        {
            bytes += content.Length - (CONTENTS.Remove(name, out byte[]? old) ? old.Length : 0);
            CONTENTS.Add(name, content);
            while (bytes > MOST_BYTES && CONTENTS.Count > 1)
            {
                bytes -= CONTENTS.GetAt(0).Value.Length;
                CONTENTS.RemoveAt(0);
            }
        }
    }
}
