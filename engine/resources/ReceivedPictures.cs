using System.Collections.Concurrent;
using SkiaSharp;

namespace engine;

/// <summary>Pictures that came from elsewhere while the program runs; each is a resource by its name from then on. Any thread.</summary>
public static class ReceivedPictures
{
    private const int LARGEST_SIDE = 2048;

    private static readonly ConcurrentDictionary<string, byte[]> CONTENTS = [];

    public static bool has(string name) => CONTENTS.ContainsKey(name);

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
        return picture != null && (CONTENTS[name] = content) != null;
    }

    internal static Func<SKBitmap>? maker(string name) =>
        CONTENTS.TryGetValue(name, out byte[]? content) ? () => SKBitmap.Decode(content) : null;
}
