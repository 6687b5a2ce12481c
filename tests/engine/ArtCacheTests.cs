/*
 * Checks that ArtCache keeps made art in files, makes it again when a file is unusable, and still
 * delivers when nothing can be written. Each test opens the static cache on a temporary folder of
 * its own and counts how often the maker is called: an unchanged count means that the art came
 * from the cache. The art "icons/lion" of version "1" lies in the file 1/icons-lion.
 */
using engine;
using SkiaSharp;
using Xunit;

namespace tests;

[Collection("scene")]
public sealed class ArtCacheTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("art-cache-").FullName;

    public void Dispose()
    {
        // a file is no folder: nothing is kept from now on
        ArtCache.open(Path.Combine(folder, "1", "icons-lion"), "");
        Directory.Delete(folder, true);
    }

    public static TheoryData<string, Action<string>> damages => new()
    {
        { "one byte", file => overwrite(file, bytes => bytes[5] ^= 1) },
        { "cut off", file => File.WriteAllBytes(file, File.ReadAllBytes(file)[..^3]) },
        { "empty", file => File.WriteAllBytes(file, []) },
    };

    [Theory]
    [MemberData(nameof(damages), DisableDiscoveryEnumeration = true)]
    public void damagedArtIsMadeAnewAndKept(string what, Action<string> damage)
    {
        ArtCache.open(folder, "1");
        short[] art = [.. Enumerable.Range(0, 50).Select(each => (short)each)];
        int made = 0;
        short[] get() => ArtCache.get("icons/lion", () =>
        {
            made++;
            return art;
        });
        get();
        Assert.Equal(art, get());
        Assert.True(made == 1, what);

        damage(Path.Combine(folder, "1", "icons-lion"));
        // The first call finds the damage and makes the art a second time; the next one must read
        // the renewed file, so the count stays at 2.
        Assert.Equal(art, get());
        Assert.Equal(art, get());
        Assert.True(made == 2, what);
    }

    [Fact]
    public void whatCantBeKeptTakesNoRoom()
    {
        ArtCache.open(folder, "1");
        // nothing can be put under a name that a folder has
        Directory.CreateDirectory(Path.Combine(folder, "1", "icons-lion"));
        Assert.Equal([8], ArtCache.get<short>("icons/lion", () => [8]));
        // The search goes through subfolders too, so a half-written file left anywhere would be
        // found.
        Assert.Empty(Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void aPictureOfAnotherSizeIsPaintedAnew()
    {
        ArtCache.open(folder, "1");
        int made = 0;
        Assert.Equal(SKColors.Red, get(8));
        Assert.Equal(SKColors.Red, get(8));
        Assert.Equal(1, made);
        Assert.Equal(SKColors.Red, get(5));
        Assert.Equal(2, made);

        SKColor get(int side)
        {
            using SKBitmap picture = ArtCache.get("icons/fox", new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul), () =>
            {
                made++;
                var painted = new SKBitmap(side, side, SKColorType.Rgba8888, SKAlphaType.Premul);
                painted.Erase(SKColors.Red);
                return painted;
            });
            // The last pixel is right only if the picture was filled to its end in the size asked
            // for.
            return picture.GetPixel(side - 1, side - 1);
        }
    }

    private static void overwrite(string file, Action<byte[]> change)
    {
        byte[] bytes = File.ReadAllBytes(file);
        change(bytes);
        File.WriteAllBytes(file, bytes);
    }
}
