/*
 * Checks which received pictures are kept, by size, by use and by memory. The collection is static
 * and outlives each test, so each uses names of its own. `file` makes real PNG data, as the size
 * has to be read from an encoded picture.
 */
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
    public void picturesThatNobodyAsksForAreForgottenBeforeThereAreTooMany()
    {
        // Zeros after the PNG data make each picture slightly larger than a quarter of MOST_BYTES,
        // so no more than three fit.
        byte[] picture = [.. file(1, 1), .. new byte[ReceivedPictures.MOST_BYTES / 4]];
        Assert.True(ReceivedPictures.add("received/own", picture));

        for (int i = 0; i < 5; i++)
        {
            Assert.True(ReceivedPictures.add("received/other" + i, picture));
            // Asking also keeps "own" in use. That is why it outlasts newer pictures and leaves
            // room for just the last two others.
            Assert.True(ReceivedPictures.has("received/own"));
        }

        Assert.Equal([false, false, false, true, true], Enumerable.Range(0, 5).Select(i => ReceivedPictures.has("received/other" + i)));
    }

    [Fact]
    public void aLargePictureIsKeptSmall()
    {
        ReceivedPictures.add("received/large", file(2000, 1000));
        using SKBitmap kept = ReceivedPictures.maker("received/large")!();
        // The longer side shrinks to 512 and the ratio stays: 1000 * 512 / 2000 = 256.
        Assert.Equal((512, 256), (kept.Width, kept.Height));
    }

    private static byte[] file(int width, int height)
    {
        using var picture = new SKBitmap(width, height);
        using SKData data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
