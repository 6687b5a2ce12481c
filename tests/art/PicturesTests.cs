using art;
using SkiaSharp;
using Xunit;

namespace tests;

public class PicturesTests
{
    private const int SMALLEST = 48;
    private const int LARGEST = 2048;

    private static readonly Art ART = app.Games.artOf(app.Games.names.First());

    [Fact]
    public void everyPictureShowsSomethingOfASensibleSize() => Parallel.ForEach(ART.pictures, path =>
    {
        using SKBitmap picture = ART.picture(path)!();

        Assert.True(picture.Width is >= SMALLEST and <= LARGEST && picture.Height is >= SMALLEST and <= LARGEST, $"{path}: {picture.Info.Size}");
        Assert.True(picture.Bytes.AsSpan().ContainsAnyExcept((byte)0), path + " is empty");
    });
}
