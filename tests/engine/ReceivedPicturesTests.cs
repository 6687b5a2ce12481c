using engine;
using SkiaSharp;
using Xunit;

namespace tests;

public class ReceivedPicturesTests
{
    [Theory]
    [InlineData(2048, 1, true)]
    [InlineData(2049, 1, false)]
    [InlineData(1, 2049, false)]
    [InlineData(0, 0, false)]
    public void onlyPicturesOfABearableSizeAreKept(int width, int height, bool isKept)
    {
        string name = $"received/{width}x{height}";

        Assert.Equal(isKept, ReceivedPictures.add(name, width == 0 ? [1, 2, 3] : file(width, height)));
        Assert.Equal(isKept, ReceivedPictures.has(name));
    }

    [Fact]
    public void aLargePictureIsKeptSmall()
    {
        ReceivedPictures.add("received/large", file(2000, 1000));
        using SKBitmap kept = ReceivedPictures.maker("received/large")!();
        Assert.Equal((512, 256), (kept.Width, kept.Height));
    }

    private static byte[] file(int width, int height)
    {
        using var picture = new SKBitmap(width, height);
        using SKData data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
